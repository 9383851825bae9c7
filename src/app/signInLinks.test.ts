import { createAuthorizationCode } from "@/core/session/localSettings";
import { checkAuthorizationSuccess, lock, logout, setLoginData, unlock } from "@/core/session/session";
import { alert } from "@/platform/alert";
import { getInitialLink, onLink } from "@/platform/links";
import { storage } from "@/platform/storage";
import { strings } from "@/texts/strings";
import { playService } from "../../scripts/playedService";
import { followSignInLinks } from "./signInLinks";
import { createStore } from "./store";
import { doWaiting } from "./whenUnlocked";

jest.mock("@/platform/notices", () => jest.requireActual("@/platform/notices.web"));
jest.mock("@/platform/links", () => ({ getInitialLink: jest.fn(async () => undefined), onLink: jest.fn() }));
jest.mock("@/platform/alert", () => ({ alert: jest.fn() }));
jest.useFakeTimers();

const accepted = { user: { id: 2, name: "Ben" }, token: "two", account_id: 2, main_host: "2.example" };

beforeEach(() => {
  jest.clearAllMocks();
  for (const key of ["rootPersist", "loginData", "lastSignInLink"]) storage.remove(key);
});

function signedIn() {
  const store = createStore();
  store.dispatch(logout({ currentAccountId: 1, currentUserId: 1 }));
  store.dispatch(checkAuthorizationSuccess());
  return store;
}

const follow = async (store: ReturnType<typeof createStore>, link: string) => {
  store.dispatch(followSignInLinks());
  jest.mocked(onLink).mock.lastCall?.[0](link);
  await jest.advanceTimersByTimeAsync(300);
};
const answer = async (button: "No" | "Yes") => {
  const [, , buttons = []] = jest.mocked(alert).mock.lastCall ?? [];
  buttons.find(({ text }) => text === button)?.onPress?.();
  await jest.advanceTimersByTimeAsync(10);
};

test.each([
  ["tarvelo://login/a.b-c_9", "a.b-c_9"],
  ["tarvelo://login/abc/?from=mail", "abc"],
  ["tarvelo://login/", undefined],
  ["tarvelo://loginhelp/abc", undefined],
  ["tarvelo://OrdersStack/Order/15", undefined],
])("signed out, %s signs in with the token %s", async (link, token) => {
  const sent = playService({ status: 200, data: accepted });
  const store = createStore();
  await follow(store, link);
  expect(sent.map(({ data }) => data)).toEqual(token ? [{ one_time_token: token, lang: strings.currentLanguage }] : []);
  expect(store.getState().loginData.currentAccountId).toBe(token && 2);
});

test("a signed-in user stays signed in unless they agree and the service accepts the link", async () => {
  const store = signedIn();
  const session = () => store.getState().loginData;
  const before = session();
  let sent = playService({ status: 401 });
  await follow(store, "tarvelo://login/strange");
  await answer("No");
  expect(sent).toEqual([]);
  await answer("Yes");
  expect(sent).toHaveLength(1);
  expect(session()).toEqual(before);

  sent = playService({ status: 200, data: accepted });
  await answer("Yes");
  expect(session()).toMatchObject({ currentAccountId: 2, currentUserId: 2, token: "two", isAuthenticated: false });
});

test("a user who hasn't chosen a store yet is asked, too", async () => {
  const sent = playService({ status: 200, data: accepted });
  const store = createStore();
  store.dispatch(setLoginData({ currentUserId: 1, token: "one" }));
  await follow(store, "tarvelo://login/strange");
  expect(alert).toHaveBeenCalledTimes(1);
  expect(sent).toEqual([]);
});

test.each([
  ["holds", checkAuthorizationSuccess, { questions: 1, requests: 0 }],
  ["has ended", () => logout(), { questions: 0, requests: 1 }],
])("a link waits until it is known whether the saved session %s", async (_, end, expected) => {
  const sent = playService({ status: 200, data: accepted });
  const store = createStore();
  store.dispatch(setLoginData({ currentAccountId: 1, currentUserId: 1, isPresumed: true }));
  const counts = () => ({ questions: jest.mocked(alert).mock.calls.length, requests: sent.length });
  await follow(store, "tarvelo://login/abc");
  expect(counts()).toEqual({ questions: 0, requests: 0 });
  store.dispatch(end());
  store.dispatch(doWaiting());
  await jest.advanceTimersByTimeAsync(300);
  expect(counts()).toEqual(expected);
});

test("on a locked app the link's question waits for the entry code", async () => {
  const store = signedIn();
  store.dispatch(createAuthorizationCode("1234"));
  store.dispatch(lock());
  await follow(store, "tarvelo://login/strange");
  expect(alert).not.toHaveBeenCalled();
  store.dispatch(unlock());
  store.dispatch(doWaiting());
  await jest.advanceTimersByTimeAsync(300);
  expect(alert).toHaveBeenCalledTimes(1);
});

test("a link that Android repeats at a later start asks only once", async () => {
  jest.mocked(getInitialLink).mockResolvedValue("tarvelo://login/once");
  for (const _ of [1, 2]) {
    signedIn().dispatch(followSignInLinks());
    await jest.advanceTimersByTimeAsync(300);
  }
  expect(alert).toHaveBeenCalledTimes(1);
});
