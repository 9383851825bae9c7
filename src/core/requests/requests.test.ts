import { configureStore, createSlice } from "@reduxjs/toolkit";
import { act, renderHook } from "@testing-library/react-native";
import axios, { CanceledError } from "axios";
import { playService } from "../../../scripts/playedService";
import { loginData } from "../session/loginData";
import { logout, setLoginData } from "../session/session";
import { type AppDispatch, type CompoundAction, dispatchInSession, type RootState } from "../state";
import { connection } from "./connection";
import { useOutdated } from "./outdated";
import {
  asList,
  createMessengersThunk,
  createThunk,
  type RequestDescription,
  type RequestFailure,
  withFields,
} from "./requests";

const session = { currentAccountId: 1, shopName: "mugs.stores.localhost:4010", token: "secret" };

function createStore() {
  const { getState, dispatch } = configureStore({
    reducer: { loginData },
    middleware: (getDefault) => getDefault({ serializableCheck: false }),
  });
  return { getState: getState as () => RootState, dispatch: dispatch as unknown as AppDispatch };
}

function signedIn() {
  const store = createStore();
  store.dispatch(setLoginData(session));
  return store;
}

describe("URLs and tokens", () => {
  const cases: [url: string, address: string, authorization: string | undefined][] = [
    ["~mobile/orders.json", "http://mugs.stores.localhost:4010/admin/mobile/orders.json", "Bearer secret"],
    ["+accounts.json", "http://accounts.localhost:4010/mobile/accounts.json", "Bearer secret"],
    ["http://outside.localhost:4010/price", "http://outside.localhost:4010/price", undefined],
    ["http://mugs.stores.localhost:4010.evil.example/", "http://mugs.stores.localhost:4010.evil.example/", undefined],
  ];
  test.each(cases)("%s", async (url, address, authorization) => {
    const [ask] = createThunk("show/thing", () => ({ url }));
    const sent = playService({ status: 200 });
    await signedIn().dispatch(ask());
    expect(sent).toMatchObject([{ method: "GET", url: address }]);
    expect(sent[0]?.headers.Authorization).toBe(authorization);
  });

  test("nothing is sent if no store is chosen", async () => {
    const [ask] = createThunk("show/thing", () => ({ url: "~mobile/orders.json" }));
    const sent = playService({ status: 200 });
    await expect(createStore().dispatch(ask())).rejects.toMatchObject({ message: "No store is chosen" });
    expect(sent).toEqual([]);
  });

  test("the messaging service has two versions and a token without a scheme", async () => {
    const [ask] = createMessengersThunk("index/chats", () => ({ url: "+chats/messages", params: { id: 5 } }));
    const sent = playService({ status: 200 });
    const store = signedIn();
    store.dispatch(setLoginData({ messengersToken: "chat-token" }));
    await store.dispatch(ask());
    expect(sent).toMatchObject([
      {
        url: "http://messages.localhost:4010/api/messengers/dialog/v3/chats/messages?id=5",
        headers: { Authorization: "chat-token" },
      },
    ]);
  });
});

test("a query leaves out what is absent, repeats lists and keeps empty texts", async () => {
  const [ask] = createThunk("index/things", () => ({
    url: "~things.json",
    params: { page: 1, q: "", none: null, empty: [], status: ["new", "a&b"], deleted: false },
  }));
  const sent = playService({ status: 200 });
  await signedIn().dispatch(ask());
  expect(sent[0]?.url.split("?")[1]).toBe("page=1&q=&status%5B%5D=new&status%5B%5D=a%26b&deleted=false");
});

describe("a request that only reads is retried once, any other is never sent twice", () => {
  const cases = [
    ["GET", { status: 500 }, false, 2],
    ["GET", { status: 403 }, false, 1],
    ["GET", { status: 401 }, false, 1],
    ["GET", "lost", false, 2],
    ["GET", "lost", true, 1],
    ["POST", { status: 504 }, false, 1],
    ["DELETE", "lost", false, 1],
  ] as const;
  test.each(cases)("%s answered %j, skipRetry %s: %i", async (method, answer, skipRetry, attempts) => {
    const [ask] = createThunk("create/things", () => ({ url: "~things.json", method, meta: { skipRetry } }));
    const sent = playService(answer);
    await expect(signedIn().dispatch(ask())).rejects.toMatchObject({ skipRetry });
    expect(sent).toHaveLength(attempts);
  });

  test.each([{}, { method: "POST", onlyAsks: true }] as const)("the answer to the retry counts: %j", async (kind) => {
    const [ask] = createThunk("index/things", () => ({ url: "~things.json", ...kind }));
    playService({ status: 502 }, { status: 200, data: ["thing"] });
    await expect(signedIn().dispatch(ask())).resolves.toEqual(["thing"]);
  });
});

test.each<[unknown, (answer: { thing: { id: number } }) => unknown]>([
  [null, (answer) => answer],
  [{}, ({ thing }) => thing.id],
  [{ thing: null }, withFields("thing")],
  [{ thing: null }, (answer) => asList(answer as never)],
])("the answer %j counts as a server error, and isn't retried", async (data, transform) => {
  const [ask, { rejected }] = createThunk("show/thing", () => ({ url: "~thing.json" }), transform);
  const sent = playService({ status: 200, data });
  await expect(signedIn().dispatch(ask())).rejects.toMatchObject({ response: { status: 500 } });
  expect(sent).toHaveLength(1);
  expect(rejected.type).toBe("show/thing/rejected");
});

test("null in place of a record's list becomes an empty list, among records it is dropped, any other null stays", async () => {
  const [ask] = createThunk("index/things", () => ({ url: "~things.json" }));
  const sales = [["2026-12-24", null], null];
  playService({
    status: 200,
    data: [null, { images: null, video_links: [null], sales, variants: [{ option_values: null }, null] }],
  });
  const filled = [{ images: [], video_links: [], sales, variants: [{ option_values: [] }] }];
  await expect(signedIn().dispatch(ask())).resolves.toEqual(filled);
});

test("an answer that breaks a reducer rejects, too, and leaves the slice as it was", async () => {
  const [ask, outcomes] = createThunk<void, { name: string }[]>("index/things", () => ({ url: "~things.json" }));
  const things = createSlice({
    name: "things",
    initialState: { fetching: false, names: ["old"] },
    reducers: {},
    extraReducers: (builder) => {
      builder
        .addCase(outcomes.pending, (state) => ({ ...state, fetching: true }))
        .addCase(outcomes.fulfilled, (_, { payload }) => ({ fetching: false, names: payload.map(({ name }) => name) }))
        .addCase(outcomes.rejected, (state) => ({ ...state, fetching: false }));
    },
  }).reducer;
  const { dispatch, getState } = configureStore({
    reducer: { loginData, things },
    preloadedState: { loginData: signedIn().getState().loginData },
    middleware: (getDefault) => getDefault({ serializableCheck: false }),
  });
  playService({ status: 200, data: { error: "busy" } });
  await expect((dispatch as unknown as AppDispatch)(ask())).rejects.toBeDefined();
  expect(getState().things).toEqual({ fetching: false, names: ["old"] });
});

test.each<[string, Parameters<typeof playService>[0], boolean]>([
  ["POST", "lost", true],
  ["PUT", { status: 504 }, true],
  ["POST", { status: 200, data: "<html>We are back soon</html>" }, true],
  ["POST", { status: 200, data: "" }, true],
  ["POST", { status: 422 }, false],
  ["GET", "lost", false],
])("whether a %s answered %j may have been carried out: %j", async (method, answer, isInDoubt) => {
  const description = { url: "~things.json", method } as RequestDescription;
  const [add] = createThunk<void, { id: number }>("create/things", () => description, withFields("id"));
  playService(answer);
  const failure = await signedIn()
    .dispatch(add())
    .catch((reason: RequestFailure) => reason as RequestFailure);
  expect("isInDoubt" in failure && failure.isInDoubt).toBe(isInDoubt);
});

test.each<[Parameters<typeof playService>[0], boolean]>([
  ["lost", true],
  [{ status: 404 }, true],
  [{ status: 422 }, false],
  [{ status: 200 }, false],
])("after a change answered %j, visible data is loaded again: %j", async (answer, isOutdated) => {
  const [save] = createThunk("update/things", () => ({ url: "~things/1.json", about: "things/1", method: "PUT" }));
  const { result } = renderHook(useOutdated);
  const before = result.current;
  playService(answer);
  await act(() =>
    signedIn()
      .dispatch(save())
      .catch(() => undefined),
  );
  expect(result.current > before).toBe(isOutdated);
});

/** Waits until all running requests have ended. */
const rest = () => new Promise((resolve) => setTimeout(resolve, 10));

describe("after the end of a session", () => {
  const [ask] = createThunk("index/orders", () => ({ url: "~mobile/orders.json" }));
  const other = { ...session, currentAccountId: 2 };

  test.each([200, 401])("an answer with status %i is ignored", async (status) => {
    playService({ status });
    const { dispatch, getState } = signedIn();
    const hear = jest.fn();
    dispatch(ask()).then(hear, hear);
    dispatch(logout(other));
    await rest();
    expect(hear).not.toHaveBeenCalled();
    expect(getState().loginData).toMatchObject({ currentAccountId: 2, token: "secret" });
  });

  test("a screen's later requests are not sent to the next store", async () => {
    const sent = playService({ status: 200 });
    const store = signedIn();
    const dispatch = dispatchInSession(store);
    const hear = jest.fn();
    const goOn: CompoundAction<Promise<void>> = async (dispatch) => {
      await rest();
      dispatch(ask()).finally(hear);
    };
    dispatch(goOn).finally(hear);
    dispatch(() => rest()).finally(hear);
    // Actions that end a session still run after its end.
    dispatch((dispatch) => {
      dispatch(logout(other));
      dispatch(setLoginData({ isAuthenticated: true }));
    });
    await rest();
    await rest();
    expect(sent).toEqual([]);
    expect(hear).not.toHaveBeenCalled();
    expect(store.getState().loginData).toMatchObject({ currentAccountId: 2, isAuthenticated: true });
  });
});

test("an upload has no time limit, but fails after a minute without progress", async () => {
  const [upload] = createThunk("create/images", () => ({ url: "~images.json", method: "POST", isFormData: true }));
  let move = () => {};
  axios.defaults.adapter = ({ signal, onUploadProgress }) =>
    new Promise((_, reject) => {
      move = onUploadProgress as typeof move;
      signal?.addEventListener?.("abort", () => reject(new CanceledError()));
    });
  jest.useFakeTimers();
  const failed = jest.fn();
  signedIn().dispatch(upload()).catch(failed);
  for (const _ of "123") {
    await jest.advanceTimersByTimeAsync(59_000);
    move();
  }
  expect(failed).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(failed).toHaveBeenCalledWith(expect.objectContaining({ isInDoubt: true }));
  jest.useRealTimers();
});

test("a change in the queue is not sent to another store", async () => {
  const [save] = createThunk<number>("update/things", (size) => ({
    url: "~things/1.json",
    about: "things/1",
    method: "PUT",
    data: { size },
  }));
  const sent = playService({ status: 200 });
  const store = signedIn();
  for (const size of [1, 2]) store.dispatch(save(size));
  store.dispatch(logout({ ...session, currentAccountId: 2 }));
  await rest();
  expect(sent.map(({ data }) => data)).toEqual([{ size: 1 }]);
});

test.each([200, 404, 500])(
  "after a lost answer, one with status %i shows that the connection is back",
  async (status) => {
    const [send] = createThunk("create/thing", () => ({ url: "~things.json", method: "POST" }));
    const store = signedIn();
    const listener = jest.fn();
    const stop = connection.onReturn(listener);
    playService("lost", { status });
    await store.dispatch(send()).catch(() => undefined);
    expect(listener).not.toHaveBeenCalled();
    await store.dispatch(send()).catch(() => undefined);
    expect(listener).toHaveBeenCalledTimes(1);
    stop();
  },
);
