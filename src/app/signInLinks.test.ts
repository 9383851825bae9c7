import { checkAuthorizationSuccess, logout } from "@/core/session";
import { getInitialLink, onLink } from "@/platform/links";
import { followSignInLinks } from "./signInLinks";
import { createStore } from "./store";

jest.mock("@/platform/notices", () => jest.requireActual("@/platform/notices.web"));
jest.mock("@/platform/links", () => ({ getInitialLink: jest.fn(async () => undefined), onLink: jest.fn() }));
jest.useFakeTimers();

function signedIn() {
  const store = createStore();
  store.dispatch(logout({ currentAccountId: 1, currentUserId: 1 }));
  store.dispatch(checkAuthorizationSuccess());
  return store;
}

test.each([
  ["tarvelo://login/a.b-c_9", false],
  ["tarvelo://login/", true],
  ["tarvelo://login", true],
  ["tarvelo://loginhelp/abc", true],
  ["tarvelo://OrdersStack/Order/15", true],
])("%s leaves the session as it is: %s", (link, staysIn) => {
  const store = signedIn();
  store.dispatch(followSignInLinks());
  jest.mocked(onLink).mock.lastCall?.[0](link);
  expect(store.getState().loginData.isAuthenticated).toBe(staysIn);
});

test("a link that the phone repeats at a later start does not sign out whom it signed in", async () => {
  jest.mocked(getInitialLink).mockResolvedValue("tarvelo://login/once");
  const start = async () => {
    const store = signedIn();
    store.dispatch(followSignInLinks());
    await jest.advanceTimersByTimeAsync(0);
    return store.getState().loginData.isAuthenticated;
  };
  expect(await start()).toBe(false);
  expect(await start()).toBe(true);
});
