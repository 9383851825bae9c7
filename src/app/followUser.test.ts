import { createAuthorizationCode, isLocked } from "@/core/session/localSettings";
import { checkAuthorizationSuccess, logout, unlock } from "@/core/session/session";
import { alert } from "@/platform/alert";
import { phone } from "@/platform/phone.web";
import { followUser } from "./followUser";
import { createStore } from "./store";
import { doWaiting } from "./whenUnlocked";

jest.mock("@/platform/notices", () => jest.requireActual("@/platform/notices.web"));
jest.mock("@/platform/links", () => jest.requireActual("@/platform/links.web"));
jest.mock("@/platform/appState", () => jest.requireActual("@/platform/appState.web"));
jest.mock("@/platform/alert", () => ({ alert: jest.fn() }));
jest.useFakeTimers();

function signedIn() {
  Object.assign(globalThis, { document: { addEventListener: jest.fn(), removeEventListener: jest.fn() } });
  const store = createStore();
  store.dispatch(logout({ currentAccountId: 1, currentUserId: 1 }));
  store.dispatch(checkAuthorizationSuccess());
  const stop = store.dispatch(followUser());
  store.dispatch(createAuthorizationCode("1234"));
  return { ...store, stop };
}

test.each([
  ["link", () => phone.link("tarvelo://login/strange", "running")],
  ["notification", () => phone.push({ id: "a", data: { user_id: 1, one_time_code: "55555" } }, "opened")],
])("a %s that brings the user back after ten minutes locks the app before it shows anything", (_, arrive) => {
  const { getState, stop } = signedIn();
  phone.leave();
  jest.advanceTimersByTime(601_000);
  // The app state changes to "active" only after that.
  arrive();
  jest.advanceTimersByTime(300);
  expect(isLocked(getState())).toBe(true);
  expect(alert).not.toHaveBeenCalled();
  stop();
});

test.each([100, 300])("a link's question that the lock interrupts after %s ms comes again after the code", (time) => {
  const { dispatch, stop } = signedIn();
  jest.mocked(alert).mockClear();
  phone.link("tarvelo://login/strange", "running");
  jest.advanceTimersByTime(time);
  const before = jest.mocked(alert).mock.calls.length;
  phone.leave();
  phone.enter(601);
  jest.advanceTimersByTime(300);
  expect(alert).toHaveBeenCalledTimes(before);
  dispatch(unlock());
  dispatch(doWaiting());
  jest.advanceTimersByTime(300);
  expect(alert).toHaveBeenCalledTimes(before + 1);
  stop();
});
