import { createAuthorizationCode, isLocked } from "@/core/session/localSettings";
import { checkAuthorizationSuccess, logout, unlock } from "@/core/session/session";
import { phone } from "@/platform/phone.web";
import { storage } from "@/platform/storage";
import { reloadAfterAbsence, watchAbsence } from "./absence";
import { startLoading } from "./minorPartsLoader";
import { createStore } from "./store";

jest.mock("./minorPartsLoader", () => ({ startLoading: jest.fn(() => () => {}) }));
jest.mock("@/platform/notices", () => jest.requireActual("@/platform/notices.web"));
jest.mock("@/platform/appState", () => {
  const { appStateChanged } = jest.requireActual("@/platform/phone.web");
  return { appState: { onChange: appStateChanged.on } };
});

const target = { currentAccountId: 7, currentUserId: 1, shopName: "mugs.example", token: "one" };

function start({ code, signedIn = true }: { code: boolean; signedIn?: boolean }) {
  jest.mocked(startLoading).mockClear();
  storage.remove("rootPersist");
  const store = createStore();
  if (signedIn) {
    store.dispatch(logout(target));
    store.dispatch(checkAuthorizationSuccess());
  }
  if (code) store.dispatch(createAuthorizationCode("1234"));
  const { stop } = store.dispatch(watchAbsence());
  return { ...store, stop };
}

test.each([
  [30, { code: true }, { reloads: false, locks: false }],
  [31, { code: true }, { reloads: true, locks: false }],
  [600, { code: true }, { reloads: true, locks: false }],
  [601, { code: true }, { reloads: false, locks: true }],
  [601, { code: false }, { reloads: true, locks: false }],
  [-60, { code: true }, { reloads: false, locks: true }],
  [601, { code: true, signedIn: false }, { reloads: false, locks: true }],
])("after %s seconds away with %j: %j", (seconds, setting, { reloads, locks }) => {
  const { getState, stop } = start(setting);
  const before = getState().loginData;
  phone.leave();
  phone.enter(seconds);
  // The app also becomes active when a dialog of the phone closes. That isn't a return from the background.
  phone.enter(1000);
  stop();
  expect(startLoading).toHaveBeenCalledTimes(reloads ? 1 : 0);
  expect(isLocked(getState())).toBe(locks);
  expect(getState().loginData).toMatchObject({ isAuthenticated: before.isAuthenticated, token: before.token });
});

test("after the entry code everything is loaded again, even if the lock screen was left for a moment only", () => {
  const { dispatch, stop } = start({ code: true });
  phone.leave();
  phone.enter(601);
  phone.leave();
  phone.enter(5);
  dispatch(unlock());
  dispatch(reloadAfterAbsence());
  stop();
  expect(startLoading).toHaveBeenCalledTimes(1);
});
