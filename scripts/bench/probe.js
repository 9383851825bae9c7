// Runs in the measured page before the app does. React tells its developer tools of every picture, so it tells us.
let root;
let redrawn;

window.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
  supportsFiber: true,
  renderers: new Map(),
  checkDCE() {},
  inject: () => 1,
  onCommitFiberUnmount() {},
  onPostCommitFiberRoot() {},
  onCommitFiberRoot(_id, { current }) {
    root = current;
    if (redrawn) noteRedrawn(current);
  },
};

window.probe = {
  /** When the first row of either app's list was on screen. */
  firstRow: new Promise((resolve) => {
    const look = () => {
      const { singleNodeValue: row } = document.evaluate(
        '//div[starts-with(text(), "№") or text() = "Order 3"]',
        document,
        null,
        XPathResult.FIRST_ORDERED_NODE_TYPE,
      );
      if (row?.checkVisibility({ opacityProperty: true })) resolve(thisPicture().then(() => performance.now()));
      else requestAnimationFrame(look);
    };
    requestAnimationFrame(look);
  }),

  fillOrders: (count) => answer(orders, 1, count),

  fillProducts: (count) => answer(products, 1, count),

  /** Gives the opened chat so many messages. */
  fillChat(count) {
    const store = findStore();
    const { lists, records } = store.getState().messages.messages;
    const [{ ids, asked }] = Object.values(lists);
    store.dispatch({
      type: "index/messages/fulfilled",
      payload: Array.from({ length: count }, (_, index) => ({
        ...records[ids[index % ids.length]],
        id: 1e9 - index,
      })),
      meta: { arg: { ...JSON.parse(asked), page: 1 } },
    });
  },

  /** Puts so many categories and products into the first level of the catalogue. */
  fillCatalogue: (categories, count) => answer(collections, 1, categories) + answer(catalogue, 1, count),

  /** Gives the first product of the catalogue so many variants and pictures, and gives its title. */
  fillProduct(variants, pictures) {
    const store = findStore();
    const { records, lists } = store.getState().products;
    const product = records[lists[catalogue.list].ids[0]];
    const many = (samples, count) =>
      Array.from({ length: count }, (_, index) => ({ ...samples[index % samples.length], id: 1e9 + index }));
    store.dispatch({
      type: "show/products/fulfilled",
      payload: { ...product, variants: many(product.variants, variants), images: many(product.images, pictures) },
      meta: { arg: product.id },
    });
    return product.title;
  },

  /** Gives the charts so many days. */
  async fillCharts(count) {
    const store = findStore();
    const { asked, charts } = store.getState().dashboard;
    const type = "index/dashboard/dynamic";
    const days = Array.from({ length: count }, (_, day) => [
      new Date(day * 86_400_000).toISOString(),
      (day % 7) * 1000,
    ]);
    const lines = { current_period: days, previous_period: days };
    store.dispatch({
      type: `${type}/fulfilled`,
      payload: { charts: Object.fromEntries(Object.keys(charts).map((name) => [name, lines])) },
      meta: { arg: JSON.parse(asked[`${type}/pending`]) },
    });
    await nextPicture();
  },

  /** Adds pages of 20 orders to the list, and gives how long each takes, in ms. */
  async addPages(count) {
    const times = [];
    for (let page = 2; page < count + 2; page++) {
      await nextPicture();
      times.push(answer(orders, page, 20));
    }
    return times;
  },

  /** Changes the first order, and gives how many rows and components were drawn anew. */
  changeOrder: () =>
    countRedrawn(
      { type: "update/orders/fulfilled", payload: { id: 1, number: 7654321 }, meta: { arg: { id: 1 } } },
      "7654321",
    ),

  /** The same for a message that arrives in the opened chat. */
  receiveMessage() {
    const { records, messages } = findStore().getState().messages;
    const [latest] = Object.values(messages.lists)[0].ids;
    const message = { ...messages.records[latest], id: 2e9, message_body: "Just arrived" };
    const payload = { ...records[message.chat_id], messages: [message] };
    return countRedrawn({ type: "messages/addMessage", payload }, "Just arrived");
  },

  /** Scrolls the list, and gives the length of each frame. */
  async scroll(step = 200) {
    const list = [...document.querySelectorAll("div")].find(
      (element) =>
        element.scrollHeight > element.clientHeight + 5000 &&
        getComputedStyle(element).overflowY !== "visible" &&
        isInSight(element),
    );
    const times = [];
    // What the list has just been given is drawn first.
    await new Promise((resolve) => setTimeout(resolve, 1000));
    let last = performance.now();
    for (let frame = 0; frame < 100; frame++) {
      list.scrollTop += step;
      await new Promise(requestAnimationFrame);
      const now = performance.now();
      times.push(now - last);
      last = now;
    }
    return times;
  },

  /** The length of each frame from now until the finger is lifted. */
  async framesOfMove() {
    const times = [];
    let isMoving = true;
    addEventListener("mouseup", () => (isMoving = false), { capture: true, once: true });
    let last = performance.now();
    while (isMoving) {
      await new Promise(requestAnimationFrame);
      const now = performance.now();
      times.push(now - last);
      last = now;
    }
    return times;
  },

  /** Types into the focused field, and gives how long the app is busy with each key. */
  async timeKeys() {
    const field = document.activeElement;
    const { set } = Object.getOwnPropertyDescriptor(Object.getPrototypeOf(field), "value");
    const times = [];
    for (let key = 0; key < 20; key++) {
      await nextPicture();
      const start = performance.now();
      set.call(field, `${field.value}a`);
      field.dispatchEvent(new InputEvent("input", { bubbles: true }));
      times.push(performance.now() - start);
    }
    return times;
  },

  /** From the next answer to such a request until a button that it allows is seen. */
  async timeAnswer(path, name) {
    performance.clearResourceTimings();
    const isAllowed = (button) => button.ariaLabel?.startsWith(name) && isInSight(button);
    while (![...document.querySelectorAll("button")].some(isAllowed)) await new Promise(requestAnimationFrame);
    await thisPicture();
    const answer = performance.getEntriesByType("resource").findLast((entry) => entry.name.includes(path));
    return performance.now() - answer.responseEnd;
  },

  /** From the next tap until a screen with this title is seen, and what it is opened for. */
  async timeTap(title, content) {
    const tappedAt = await new Promise((resolve) => {
      addEventListener("pointerup", ({ timeStamp }) => resolve(timeStamp), { capture: true, once: true });
    });
    while (!isSeen(title) || !isShown(content)) await new Promise(requestAnimationFrame);
    await thisPicture();
    return performance.now() - tappedAt;
  },
};

/** What an action draws anew until its text is on screen. */
async function countRedrawn(action, text) {
  redrawn = { rows: 0, all: 0 };
  findStore().dispatch(action);
  await nextPicture();
  const result = redrawn;
  redrawn = undefined;
  if (!document.body.textContent.includes(text)) throw new Error(`"${text}" is not on screen`);
  return result;
}

const orders = { slice: "orders", request: "index/orders", id: "id" };
const products = { slice: "productAnalytics", request: "index/productAnalyticsList", id: "product_group_id" };
const collections = { slice: "collections", request: "index/collections", id: "id", list: "below 1", first: 1001 };
const catalogue = { slice: "products", request: "index/products", id: "id", list: "collection 1" };

/** Hands an answer with new records to the store, and gives how long that takes, in ms. */
function answer({ slice, request, id, list = "browsed", first = 1 }, page, length) {
  const store = findStore();
  const { records, lists } = store.getState()[slice];
  const { ids, asked } = lists[list];
  const samples = ids.slice(0, 20).map((key) => records[key]);
  const next = page === 1 ? first : ids.length + first;
  const action = {
    type: `${request}/fulfilled`,
    payload: Array.from({ length }, (_, index) => ({ ...structuredClone(samples[index % 20]), [id]: next + index })),
    meta: { arg: { ...JSON.parse(asked), page } },
  };
  const start = performance.now();
  store.dispatch(action);
  return performance.now() - start;
}

const nextPicture = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));

/** Until the frame that has just begun is drawn. After a touch, browsers let timers wait for several frames. */
const thisPicture = () =>
  new Promise((resolve) => {
    requestAnimationFrame(resolve);
    setTimeout(resolve);
  });

const isSeen = (title) =>
  [...document.querySelectorAll("h1, h2, [role=heading], [role=tab][aria-selected=true]")].some(
    (element) => element.textContent === title && isInSight(element),
  );

/** A text stands in the front screen. */
function isShown(text) {
  if (!text) return true;
  const found = document.evaluate(`//*[text() = "${text}"]`, document, null, XPathResult.ORDERED_NODE_ITERATOR_TYPE);
  for (let one = found.iterateNext(); one; one = found.iterateNext()) {
    if (one.checkVisibility({ opacityProperty: true }) && isInSight(one)) return true;
  }
  return false;
}

const isInSight = (element) => element.checkVisibility() && !element.closest("[inert], [aria-hidden=true]");

function findStore(fiber = root) {
  for (let one = fiber; one; one = one.sibling) {
    const store = one.memoizedProps?.store ?? (one.child && findStore(one.child));
    if (store) return store;
  }
}

/** A component has been drawn anew when React has marked it so; below one that is unchanged nothing is. */
function noteRedrawn(fiber) {
  const PERFORMED_WORK = 1;
  if (fiber.child === fiber.alternate?.child) return;
  for (let one = fiber.child; one; one = one.sibling) {
    const isComponent = typeof one.type === "function" || typeof one.type === "object";
    if (isComponent && one.type && one.flags & PERFORMED_WORK) {
      redrawn.all += 1;
      const { item, message, onPress, onRepliedPress } = one.memoizedProps;
      if ((item?.number && onPress) || (message && onRepliedPress)) redrawn.rows += 1;
    }
    noteRedrawn(one);
  }
}
