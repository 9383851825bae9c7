import { combineReducers, configureStore, type Reducer } from "@reduxjs/toolkit";
import { act, renderHook } from "@testing-library/react-native";
import axios, { AxiosError, type InternalAxiosRequestConfig } from "axios";
import { Provider } from "react-redux";
import { noteOutdated } from "@/core/requests/outdated";
import type { RootState } from "@/core/state";
import { filters, setOrdersFilter } from "@/data/filters/filters";
import type { Order } from "@/data/orders/order";
import { deleteOrderThunk, orders, ordersList, updateOrderThunk } from "@/data/orders/orders";
import type { usePagedList } from "./usePagedList";
import { useSearchableList } from "./useSearchableList";

interface Request {
  params: Record<string, unknown>;
  answer: (ids: number[]) => Promise<void>;
  fail: (status: number) => Promise<void>;
}

/** The list's requests, which the test answers. */
let requests: Request[] = [];
const asked = () => requests.map(({ params: { page, q, status } }) => `${page} ${q ?? status}`);
const last = () => requests[requests.length - 1] as Request;
/** Twice, because a failed request is retried once. */
const failAgain = async () => {
  await last().fail(500);
  await last().fail(500);
};

beforeEach(() => {
  requests = [];
  axios.defaults.adapter = (config: InternalAxiosRequestConfig) =>
    new Promise((resolve, reject) => {
      const response = { status: 200, statusText: "", headers: {}, config };
      requests.push({
        params: config.params,
        answer: (ids) => act(async () => resolve({ ...response, data: ids.map((id) => ({ id })) })),
        fail: (status) =>
          act(async () => reject(new AxiosError("", "", config, undefined, { ...response, data: {}, status }))),
      });
    });
});

async function openList(source = ordersList) {
  const reducer = combineReducers({ orders, filters, loginData: () => ({ shopName: "mugs.example" }) });
  const store = configureStore({
    reducer: reducer as unknown as Reducer<RootState>,
    middleware: (getDefault) => getDefault({ serializableCheck: false }),
  });
  const { result, unmount } = renderHook(() => useSearchableList(source), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  const run = (step: (list: typeof result.current) => void) => act(async () => step(result.current));
  await run(() => {});
  return {
    run,
    leave: unmount,
    found: () => ordersList.found.rows(store.getState()),
    list: () => result.current,
    change: (id: number) => run(() => store.dispatch(updateOrderThunk.fulfilled({ id } as Order, { id, data: {} }))),
    remove: (id: number) => run(() => store.dispatch(deleteOrderThunk.fulfilled(undefined, { id }))),
    choose: (status: "open" | "closed") => run(() => store.dispatch(setOrdersFilter({ status }))),
    ids: (side: "browsed" | "found" = "browsed") => result.current[side].rows.map(({ id }) => id),
  };
}

test("a filter that is chosen during a load starts another one, and the older answer is dropped", async () => {
  const { run, list, choose, ids } = await openList();
  const first = last();
  await choose("open");
  expect(asked()).toEqual(["1 all", "1 open"]);

  await first.answer([1]);
  expect([ids(), list().browsed.refreshing]).toEqual([[], true]);
  await last().answer([2]);
  expect([ids(), list().browsed.refreshing]).toEqual([[2], false]);

  await run(({ browsed }) => browsed.loadMore());
  const secondPage = last();
  await choose("closed");
  expect(ids()).toEqual([]);
  await last().answer([3]);
  await secondPage.answer([4]);
  expect(ids()).toEqual([3]);
});

test("reaching the end twice, or a pull during a load, doesn't start a second load", async () => {
  const { run, ids } = await openList();
  await run(({ browsed }) => {
    browsed.refresh();
    browsed.loadMore();
  });
  expect(asked()).toEqual(["1 all"]);
  await last().answer([1]);

  await run(({ browsed }) => {
    browsed.loadMore();
    browsed.loadMore();
    browsed.refresh();
  });
  expect(asked().slice(1)).toEqual(["2 all"]);
  await last().answer([2]);

  await run(({ browsed }) => browsed.loadMore());
  await last().answer([]);
  await run(({ browsed }) => browsed.loadMore());
  expect(asked().slice(2)).toEqual(["3 all"]);
  expect(ids()).toEqual([1, 2]);
});

test("the end of rows that are shown before their load has ended loads the next page", async () => {
  const { load } = ordersList.browsed;
  let finish = () => {};
  /** Like chats, whose clients are loaded after them. */
  const loadSlowly: typeof load = (page, filter) => async (dispatch) => {
    await dispatch(load(page, filter));
    if (page === 2) await new Promise<void>((resolve) => (finish = resolve));
  };
  const { run } = await openList({ ...ordersList, browsed: { ...ordersList.browsed, load: loadSlowly } });
  await last().answer([1]);
  await run(({ browsed }) => browsed.loadMore());
  await last().answer([2]);
  await run(({ browsed }) => browsed.loadMore());
  expect(asked()).toEqual(["1 all", "2 all"]);
  await run(() => finish());
  expect(asked()).toEqual(["1 all", "2 all", "3 all"]);
});

test("a pull replaces all rows; a single page that is loaded again keeps the others", async () => {
  const { run, ids } = await openList();
  await last().answer([1, 2]);
  await run(({ browsed }) => browsed.loadMore());
  await last().answer([3, 4]);
  await run(({ browsed }) => browsed.refreshPage(1));
  await last().answer([5, 1]);
  expect(ids()).toEqual([5, 1, 2, 3, 4]);
  await run(({ browsed }) => browsed.refresh());
  await last().answer([5, 1]);
  expect(ids()).toEqual([5, 1]);
});

test("after all loaded rows were removed here, the list loads again: the server may have more", async () => {
  const { ids, remove } = await openList();
  await last().answer([1]);
  await remove(1);
  await last().answer([2]);
  expect([ids(), asked()]).toEqual([[2], ["1 all", "1 all"]]);
  await remove(2);
  await last().answer([]);
  expect(asked()).toHaveLength(3);
});

test("after a load those asked for meanwhile follow: first news, if there are any, then the next page", async () => {
  const { run, ids } = await openList();
  await run(({ browsed }) => browsed.refreshQuietly());
  await last().answer([1, 2]);
  expect(asked()).toEqual(["1 all"]);

  await run(({ browsed }) => browsed.refresh());
  await run(({ browsed }) => {
    browsed.loadMore();
    noteOutdated();
    browsed.refreshQuietly();
  });
  await last().answer([1, 2]);
  await last().answer([3, 1]);
  await last().answer([2]);
  expect(asked().slice(1)).toEqual(["1 all", "1 all", "2 all"]);
  expect(ids()).toEqual([3, 1, 2]);
});

test("after the screen was left, no load follows the running one: it would be for an old filter", async () => {
  const { run, leave } = await openList();
  await last().answer([1]);
  await run(({ browsed }) => browsed.loadMore());
  await run(({ browsed }) => browsed.refreshQuietly());
  leave();
  await last().answer([2]);
  expect(asked()).toEqual(["1 all", "2 all"]);
});

test("a refresh keeps the rows, even if it fails", async () => {
  const { run, list, ids } = await openList();
  await last().answer([1]);
  await run(({ browsed }) => browsed.refresh());
  expect([ids(), list().browsed.refreshing]).toEqual([[1], true]);
  await failAgain();
  expect([ids(), list().browsed.failure]).toEqual([[1], "failed"]);
  await run(({ browsed }) => browsed.refreshQuietly());
  expect(list().browsed.refreshing).toBe(false);
  await last().answer([2]);
  expect([ids(), list().browsed.failure]).toEqual([[2], undefined]);
});

test("a page that has failed is tried again after the next refresh", async () => {
  const { run, ids } = await openList();
  await last().answer([1]);
  await run(({ browsed }) => browsed.loadMore());
  await failAgain();
  await run(({ browsed }) => browsed.refreshQuietly());
  await last().answer([1]);
  await last().answer([2]);
  expect(ids()).toEqual([1, 2]);
});

test("a new start drops the next page's load, but asks for that page again if the rows stay, as in a chat", async () => {
  const { browsed } = ordersList;
  const { run } = await openList({ ...ordersList, browsed: { ...browsed, startOver: undefined } });
  await last().answer([1, 2]);
  await run((list) => list.browsed.loadMore());
  const dropped = last();
  await run((list) => (list.browsed as ReturnType<typeof usePagedList>).restart());
  await last().answer([1, 2]);
  await dropped.fail(403);
  expect(asked()).toEqual(["1 all", "2 all", "1 all", "2 all"]);
});

test("after a change in the list its last page is loaded again, and more pages until there are new rows", async () => {
  const { run, ids, change } = await openList();
  await last().answer([1, 2]);
  await run(({ browsed }) => browsed.loadMore());
  await last().answer([3, 4]);
  await change(4);
  await run(({ browsed }) => browsed.loadMore());
  await last().answer([3, 4]);
  await last().answer([5, 6]);
  expect(asked().slice(1)).toEqual(["2 all", "2 all", "3 all"]);
  expect(ids()).toEqual([1, 2, 3, 4, 5, 6]);
});

test("`isAnswer` tells whether the found rows belong to the typed text, and an empty field has none", async () => {
  const { run, list, ids } = await openList();
  await last().answer([1]);
  const type = (text: string) => run(({ setText }) => setText(text));
  const search = (text: string) => run((list) => list.search(text));
  await type("mug");
  await search("mug");
  await last().answer([2]);
  expect([ids("found"), list().found.isAnswer]).toEqual([[2], true]);

  await type("mugs");
  expect([ids("found"), list().found.isAnswer]).toEqual([[2], false]);
  await search("mugs");
  expect([ids("found"), list().found.isAnswer]).toEqual([[2], false]);
  await failAgain();
  expect([ids("found"), list().found.failure]).toEqual([[], "failed"]);

  await type("mug");
  await search("mug");
  await last().answer([2]);
  await type("");
  expect([ids("found"), ids()]).toEqual([[], [1]]);
});

test("cancelling or leaving a search drops the found rows, and keeps the browsed ones", async () => {
  const { run, leave, found, list, ids } = await openList();
  await last().answer([1]);
  const searchLamp = () =>
    run(({ setText, search }) => {
      setText("lamp");
      search("lamp");
    });
  await searchLamp();
  const late = last();
  await run(({ clearSearch }) => clearSearch());
  await late.answer([3]);
  expect([ids("found"), ids(), list().found.refreshing]).toEqual([[], [1], false]);
  for (const ask of ["refresh", "refreshQuietly", "loadMore"] as const) await run(({ found }) => found[ask]());
  expect(requests).toHaveLength(2);

  await searchLamp();
  await last().answer([3]);
  expect(found()).toHaveLength(1);
  leave();
  expect(found()).toHaveLength(0);
});

test("tells why there are no rows; a refused list can't be searched, but refreshed", async () => {
  const { run, list } = await openList();
  await failAgain();
  expect(list().browsed).toMatchObject({ failure: "failed", refreshing: false });

  await run(({ browsed }) => browsed.refresh());
  await last().fail(403);
  expect(list()).toMatchObject({ noAccess: true, browsed: { failure: "noAccess" } });
  const count = requests.length;
  await run(({ search }) => search("mug"));
  expect(requests).toHaveLength(count);

  await run(({ browsed }) => browsed.refresh());
  await last().answer([1]);
  expect(list().noAccess).toBe(false);
});
