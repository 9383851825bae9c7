import { createAuthorizationCode } from "@/core/localSettings";
import { checkAuthorizationSuccess, logout } from "@/core/session";
import { phone } from "@/platform/phone.web";
import { storage } from "@/platform/storage";
import { watchAbsence } from "./absence";
import { startLoading } from "./minorPartsLoader";
import { createStore } from "./store";

jest.mock("./minorPartsLoader", () => ({ startLoading: jest.fn() }));
jest.mock("@/platform/notices", () => jest.requireActual("@/platform/notices.web"));
jest.mock("@/platform/appState", () => {
  const { appStateChanged } = jest.requireActual("@/platform/phone.web");
  return { appState: { onChange: appStateChanged.on } };
});

const target = { currentAccountId: 7, currentUserId: 1, shopName: "mugs.example", token: "one" };

test.each([
  [30, { code: true, reloads: false, staysIn: true }],
  [31, { code: true, reloads: true, staysIn: true }],
  [600, { code: true, reloads: true, staysIn: true }],
  [601, { code: true, reloads: false, staysIn: false }],
  [601, { code: false, reloads: true, staysIn: true }],
])("after %s seconds away: %j", (seconds, { code, reloads, staysIn }) => {
  jest.mocked(startLoading).mockClear();
  storage.remove("rootPersist");
  const store = createStore();
  store.dispatch(logout(target));
  store.dispatch(checkAuthorizationSuccess());
  if (code) store.dispatch(createAuthorizationCode("1234"));
  const { stop } = store.dispatch(watchAbsence());
  phone.leave();
  phone.enter(seconds);
  // A dialog of the phone makes the app active again, too.
  phone.enter(1000);
  stop();
  expect(startLoading).toHaveBeenCalledTimes(reloads ? 1 : 0);
  expect(store.getState().loginData).toMatchObject({ currentAccountId: 7, currentUserId: 1, isAuthenticated: staysIn });
});
