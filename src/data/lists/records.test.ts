import { configureStore, type UnknownAction } from "@reduxjs/toolkit";
import type { RootState } from "@/core/state";
import type { Order } from "../orders/order";
import {
  deleteOrderThunk,
  getOrdersThunk,
  getOrderThunk,
  orderRecord,
  orders,
  ordersList,
  updateOrderThunk,
} from "../orders/orders";

type Query = Parameters<typeof getOrdersThunk.pending>[0];

const order = (id: number, total_price = 1) => ({ id, total_price, external_service: null }) as Order;
const { pending, fulfilled, rejected } = getOrdersThunk;
const startOver = ordersList.browsed.startOver as () => UnknownAction;
const answer = (query: Query, ...ids: number[]) =>
  fulfilled(
    ids.map((id) => order(id)),
    query,
  );

function open(...actions: UnknownAction[]) {
  const { dispatch, getState } = configureStore({ reducer: { orders } });
  const state = () => getState() as unknown as RootState;
  const idsOf = (rows: Order[]) => rows.map(({ id }) => id);
  for (const action of actions) dispatch(action);
  return {
    run: (...more: UnknownAction[]) => {
      for (const action of more) dispatch(action);
    },
    state,
    browsed: () => idsOf(ordersList.browsed.rows(state())),
    found: () => idsOf(ordersList.found.rows(state())),
    foundBy: () => ordersList.found.text(state()),
    nextPage: () => ordersList.browsed.nextPage(state()),
  };
}

describe("the browsed list", () => {
  const first = { page: 1 };
  const loaded = [pending(first), answer(first, 1, 2)];

  test("keeps its rows while it reloads and if that fails; another filter empties it at once", () => {
    const { run, browsed } = open(...loaded, pending(first), rejected({}, first));
    expect(browsed()).toEqual([1, 2]);
    run(pending({ page: 1, status: "open" }));
    expect(browsed()).toEqual([]);
  });

  test("ignores answers to all but the last query", () => {
    const other = { page: 1, status: "open" };
    const { run, browsed } = open(pending(first), pending(other), answer(other, 3), answer(first, 1));
    run(answer({ page: 2 }, 2));
    expect(browsed()).toEqual([3]);
  });

  test("ignores a later page that was requested before the list started again", () => {
    const { browsed, nextPage } = open(
      ...loaded,
      answer({ page: 2 }, 3, 4),
      pending({ page: 3 }),
      startOver(),
      pending(first),
      answer(first, 1, 2),
      answer({ page: 3 }, 5, 6),
    );
    expect([browsed(), nextPage()]).toEqual([[1, 2], 2]);
  });

  test("is emptied when the user may no longer see it", () => {
    const { browsed, state } = open(...loaded, rejected({ response: { status: 403 } }, first));
    expect([browsed(), ordersList.noAccess(state())]).toEqual([[], true]);
  });

  test.each([
    ["deleted", deleteOrderThunk.fulfilled(undefined, { id: 2 }), [1, 3, 4, 5, 6]],
    [
      "removed from the filter by a change",
      updateOrderThunk.fulfilled(order(2), { id: 2, data: {} }),
      [1, 2, 3, 4, 5, 6],
    ],
  ])("skips nothing after a record was %s here", (_, change, expected) => {
    const { run, browsed, nextPage } = open(...loaded, answer({ page: 2 }, 3, 4), change);
    const onServer = [1, 3, 4, 5, 6];
    while (nextPage()) {
      const page = nextPage() ?? 0;
      run(answer({ page }, ...onServer.slice(page * 2 - 2, page * 2)));
    }
    expect(browsed()).toEqual(expected);
  });

  test("skips nothing after a second change either, while the first record is still listed", () => {
    const change = (id: number) => updateOrderThunk.fulfilled(order(id), { id, data: {} });
    const { browsed, nextPage } = open(
      ...loaded,
      answer({ page: 2 }, 3, 4),
      change(2),
      answer({ page: 2 }, 4, 5),
      change(3),
    );
    expect([browsed(), nextPage()]).toEqual([[1, 2, 3, 4, 5], 2]);
  });
});

describe("a record that was changed here and may no longer match the filter", () => {
  const first = { page: 1 };
  const change = (id: number) => updateOrderThunk.fulfilled(order(id), { id, data: {} });
  const loaded = [pending(first), answer(first, 1, 2, 3), answer({ page: 2 }, 4, 5, 6), answer({ page: 3 }, 7, 8, 9)];
  const doubted = (state: RootState) => ordersList.browsed.doubtedPage(state);

  test.each([
    ["on the first page", 3, 1, [1, 2, 4], [1, 2, 4, 5, 6, 7, 8, 9]],
    ["further down", 5, 2, [4, 6, 7], [1, 2, 3, 4, 6, 7, 8, 9]],
    ["that still fits", 5, 2, [4, 5, 6], [1, 2, 3, 4, 5, 6, 7, 8, 9]],
    ["pushed to the next page by new rows", 6, 2, [3, 4, 5], [1, 2, 3, 4, 5, 6, 7, 8, 9]],
    ["at the end of the list", 9, 3, [7, 8], [1, 2, 3, 4, 5, 6, 7, 8]],
    ["at the end of the loaded pages", 9, 3, [7, 8, 10], [1, 2, 3, 4, 5, 6, 7, 8, 10]],
  ])("%s: only its page is reloaded, and all other rows stay", (_, id, page, onServer, expected) => {
    const { run, browsed, state } = open(...loaded);
    expect(doubted(state())).toBeUndefined();
    run(change(id));
    expect(doubted(state())).toBe(page);
    run(pending({ page }), answer({ page }, ...onServer));
    expect([browsed(), doubted(state())]).toEqual([expected, undefined]);
  });

  test("after several changes each of their pages is reloaded, unless the change has moved the record elsewhere", () => {
    const { run, state } = open(...loaded, change(8), change(2));
    run(answer({ page: 3 }, 7, 9));
    expect(doubted(state())).toBe(1);
    run(answer(first, 1, 3, 4));
    expect(doubted(state())).toBeUndefined();

    const dearest = { page: 1, sort: "total_price" };
    run(pending(dearest), answer(dearest, 1, 2, 3), updateOrderThunk.fulfilled(order(2, 50), { id: 2, data: {} }));
    expect(doubted(state())).toBeUndefined();
  });

  test("its page is reloaded, too, if it is unknown whether the change was made", () => {
    const { run, state } = open(...loaded);
    run(updateOrderThunk.rejected({ response: { status: 422 } }, { id: 5, data: {} }));
    expect(doubted(state())).toBeUndefined();
    run(updateOrderThunk.rejected({ isInDoubt: true }, { id: 5, data: {} }));
    expect(doubted(state())).toBe(2);
    run(pending({ page: 2 }), fulfilled([order(4), order(5, 2), order(6)], { page: 2 }));
    expect(ordersList.browsed.rows(state()).map(({ total_price }) => total_price)).toEqual([1, 1, 1, 1, 2, 1, 1, 1, 1]);
  });
});

describe("a search", () => {
  const mug = { page: 1, q: "mug" };
  const lamp = { page: 1, q: "lamp" };

  test("shows the results of the previous text until there is an answer, and which text they belong to", () => {
    const { run, found, foundBy } = open(pending(mug), answer(mug, 1), pending(lamp));
    expect([found(), foundBy()]).toEqual([[1], undefined]);
    run(answer(lamp, 2), answer(mug, 3));
    expect([found(), foundBy()]).toEqual([[2], "lamp"]);
  });

  test("removes the results of the previous text once it has failed", () => {
    const { run, found } = open(pending(mug), answer(mug, 1), pending(lamp), rejected({}, lamp));
    expect(found()).toEqual([]);
    run(pending(lamp), answer(lamp, 2), pending(lamp), rejected({}, lamp));
    expect(found()).toEqual([2]);
  });

  test("ignores answers after it was closed", () => {
    const { found } = open(pending(mug), ordersList.found.forget(), answer(mug, 1));
    expect(found()).toEqual([]);
  });
});

test("all lists share a record; opening one adds it to no list, and reloading a list leaves opened records alone", () => {
  const first = { page: 1 };
  const search = { page: 1, q: "mug" };
  const { run, browsed, found, state } = open(
    ...[pending(first), answer(first, 1, 2), pending(search), answer(search, 1)],
    getOrderThunk.fulfilled(order(7), { id: 7 }),
  );
  expect(browsed()).toEqual([1, 2]);
  run(
    updateOrderThunk.fulfilled(order(1, 50), { id: 1, data: {} }),
    updateOrderThunk.fulfilled(order(7, 70), { id: 7, data: {} }),
  );
  expect([ordersList.browsed.rows(state())[0], ordersList.found.rows(state())[0]]).toEqual([
    order(1, 50),
    order(1, 50),
  ]);

  run(pending(first), answer(first, 2));
  expect([browsed(), found()]).toEqual([[2], [1]]);
  expect([orderRecord.select(state(), 1), orderRecord.select(state(), 7)]).toMatchObject([
    { id: 1 },
    { total_price: 70 },
  ]);
  run(getOrderThunk.rejected({ response: { status: 404 } }, { id: 7 }));
  expect(orderRecord.select(state(), 7)).toBeUndefined();
});

test("rows stay the same array while other records change", () => {
  const { run, state } = open(pending({ page: 1 }), answer({ page: 1 }, 1));
  const before = ordersList.browsed.rows(state());
  run(getOrderThunk.fulfilled(order(7), { id: 7 }));
  expect(ordersList.browsed.rows(state())).toBe(before);
});

test("a further page keeps the unchanged rows and shows changed ones", () => {
  const { run, state } = open(pending({ page: 1 }), answer({ page: 1 }, 1, 2));
  const [first] = ordersList.browsed.rows(state());
  run(answer({ page: 2 }, 3));
  expect(ordersList.browsed.rows(state())[0]).toBe(first);
  run(updateOrderThunk.fulfilled(order(2, 50), { id: 2, data: {} }), answer({ page: 2 }, 4));
  expect(ordersList.browsed.rows(state())).toEqual([order(1), order(2, 50), order(3), order(4)]);
});

test("a row that changes right after a further page was loaded is up to date", () => {
  const first = { page: 1 };
  const { run, state } = open(pending(first), answer(first, 1, 2));
  expect(ordersList.browsed.rows(state())).toEqual([order(1), order(2)]);
  // No selector runs in between.
  run(answer({ page: 2 }, 3), updateOrderThunk.fulfilled(order(1, 50), { id: 1, data: {} }));
  expect(ordersList.browsed.rows(state())).toEqual([order(1, 50), order(2), order(3)]);
});

test("an equal answer keeps rows and records as they are, and another one replaces only what differs", () => {
  const line = (id: number, quantity: number) => ({ id, quantity });
  const whole = (total_price: number, ...quantities: number[]) =>
    ({ ...order(1, total_price), order_lines: quantities.map((quantity, id) => line(id, quantity)) }) as Order;
  const first = { page: 1 };
  const loaded = () => [pending(first), fulfilled([whole(1, 5, 6), order(2)], first)];
  const { run, state } = open(...loaded());
  const rows = ordersList.browsed.rows(state());
  run(...loaded(), getOrderThunk.fulfilled(whole(1, 5, 6), { id: 1 }));
  expect(ordersList.browsed.rows(state())).toBe(rows);

  run(updateOrderThunk.fulfilled(whole(2, 5, 7), { id: 1, data: {} }));
  const [changed, other] = ordersList.browsed.rows(state());
  expect(changed).toEqual(whole(2, 5, 7));
  expect(changed?.order_lines?.[0]).toBe(rows[0]?.order_lines?.[0]);
  expect(other).toBe(rows[1]);
  run(updateOrderThunk.fulfilled(whole(2, 5), { id: 1, data: {} }));
  expect(ordersList.browsed.rows(state())[0]).toEqual(whole(2, 5));
});

test("a further page repeats no row, whether or not its record was known", () => {
  const first = { page: 1 };
  const { run, browsed } = open(
    getOrderThunk.fulfilled(order(4), { id: 4 }),
    ...[pending(first), answer(first, 1, 2), answer({ page: 2 }, 2, 3, 4), answer({ page: 3 }, 4, 5, 1)],
  );
  expect(browsed()).toEqual([1, 2, 3, 4, 5]);
  run(startOver(), pending(first), answer(first, 5, 1), answer({ page: 2 }, 2, 3));
  expect(browsed()).toEqual([5, 1, 2, 3]);
});

test("a record that is not found is removed from its lists", () => {
  const first = { page: 1 };
  const { browsed, run } = open(pending(first), answer(first, 1, 2));
  run(getOrderThunk.rejected({ response: { status: 404 } }, { id: 1 }));
  expect(browsed()).toEqual([2]);
});
