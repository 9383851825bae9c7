import { createAuthorizationCode, isLocked } from "@/core/session/localSettings";
import { checkAuthorizationSuccess, logout } from "@/core/session/session";
import { alert } from "@/platform/alert";
import { phone } from "@/platform/phone.web";
import { followUser } from "./followUser";
import { createStore } from "./store";

jest.mock("@/platform/notices", () => jest.requireActual("@/platform/notices.web"));
jest.mock("@/platform/links", () => jest.requireActual("@/platform/links.web"));
jest.mock("@/platform/appState", () => jest.requireActual("@/platform/appState.web"));
jest.mock("@/platform/alert", () => ({ alert: jest.fn() }));
jest.useFakeTimers();

test.each([
  ["link", () => phone.link("tarvelo://login/strange", "running")],
  ["notification", () => phone.push({ id: "a", data: { user_id: 1, one_time_code: "55555" } }, "opened")],
])("a %s that brings the user back after ten minutes locks the app before it shows anything", (_, arrive) => {
  Object.assign(globalThis, { document: { addEventListener: jest.fn(), removeEventListener: jest.fn() } });
  const { dispatch, getState } = createStore();
  dispatch(logout({ currentAccountId: 1, currentUserId: 1 }));
  dispatch(checkAuthorizationSuccess());
  const stop = dispatch(followUser());
  dispatch(createAuthorizationCode("1234"));
  phone.leave();
  jest.advanceTimersByTime(601_000);
  // The app state changes to "active" only after that.
  arrive();
  jest.advanceTimersByTime(300);
  expect(isLocked(getState())).toBe(true);
  expect(alert).not.toHaveBeenCalled();
  stop();
});
