// Runs in the measured page before the app. The hook for React's developer tools gives access to the component tree.
let root;

window.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
  supportsFiber: true,
  renderers: new Map(),
  checkDCE() {},
  inject: () => 1,
  onCommitFiberUnmount() {},
  onPostCommitFiberRoot() {},
  onCommitFiberRoot(_id, { current }) {
    root = current;
  },
};

window.probe = {
  /** The time when the first row of the list was painted, in either app. */
  firstRow: new Promise((resolve) => {
    const look = () => {
      const { singleNodeValue: row } = document.evaluate(
        '//div[starts-with(text(), "№") or text() = "Order 3"]',
        document,
        null,
        XPathResult.FIRST_ORDERED_NODE_TYPE,
      );
      if (row?.checkVisibility({ opacityProperty: true })) setTimeout(() => resolve(performance.now()));
      else requestAnimationFrame(look);
    };
    requestAnimationFrame(look);
  }),

  /** Fills the list with `count` orders. The empty app has its rows from the start. */
  fillOrders(count) {
    const store = findStore();
    const { records, lists } = store.getState().orders ?? {};
    if (!records) return;
    const { ids, asked } = lists.browsed;
    const samples = ids.slice(0, 20).map((id) => records[id]);
    store.dispatch({
      type: "index/orders/fulfilled",
      payload: Array.from({ length: count }, (_, index) => ({ ...samples[index % samples.length], id: index + 1 })),
      meta: { arg: { ...JSON.parse(asked), page: 1 } },
    });
  },

  /** Scrolls the list and returns the duration of each frame in milliseconds. */
  async scroll() {
    const list = [...document.querySelectorAll("div")].find(
      (element) =>
        element.scrollHeight > element.clientHeight + 5000 && getComputedStyle(element).overflowY !== "visible",
    );
    const times = [];
    // Wait until the new rows are rendered.
    await new Promise((resolve) => setTimeout(resolve, 1000));
    let last = performance.now();
    for (let frame = 0; frame < 100; frame++) {
      list.scrollTop += 200;
      await new Promise(requestAnimationFrame);
      const now = performance.now();
      times.push(now - last);
      last = now;
    }
    return times;
  },
};

function findStore(fiber = root) {
  for (let one = fiber; one; one = one.sibling) {
    const store = one.memoizedProps?.store ?? (one.child && findStore(one.child));
    if (store) return store;
  }
}
