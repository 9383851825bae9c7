import { Toast } from "@/core/notices/toast";
import { checkAuthorizationSuccess, logout, type SessionTarget } from "@/core/session/session";
import { strings } from "@/texts/strings";
import { state } from "../../demo/base/state";
import { openDemoStore } from "../../scripts/demoStore";
import { playService } from "../../scripts/playedService";
import { startLoading } from "./minorPartsLoader";
import { createStore } from "./store";

jest.mock("@/platform/socket", () => ({ openSocket: () => ({ close: () => undefined }) }));
jest.mock("@/platform/notices", () => jest.requireActual("@/platform/notices.web"));
globalThis.requestIdleCallback ??= (run) => setTimeout(run) as unknown as number;

const signIn = (
  session: SessionTarget = { currentAccountId: 7, currentUserId: 1, shopName: "mugs.example", token: "one" },
) => {
  const store = createStore();
  store.dispatch(logout(session));
  store.dispatch(checkAuthorizationSuccess());
  return store;
};

afterEach(() => void jest.useRealTimers());

test("after a refused token nothing more is sent, and no other message covers the reason", async () => {
  jest.useFakeTimers();
  const told = jest.spyOn(Toast, "showError");
  const sent = playService({ status: 401 });
  signIn().dispatch(startLoading());
  await jest.advanceTimersByTimeAsync(5000);
  expect(told.mock.calls).toEqual([[strings.autoLogout]]);
  expect(sent).toHaveLength(1);
});

test("staff without any rights get no error at the start", async () => {
  const told = jest.spyOn(Toast, "showError").mockClear();
  const { currentAccountId, currentUserId, shopName, token } = openDemoStore({}).getState().loginData;
  if (state.stores.mugs) state.stores.mugs.permissions = {};
  const { dispatch, getState } = signIn({ currentAccountId, currentUserId, shopName, token });
  await dispatch(startLoading());
  expect(getState().collections.noAccess).toBe(true);
  expect(told).not.toHaveBeenCalled();
});

test("the messaging token and the channels are retried until they are loaded, without errors", async () => {
  jest.useFakeTimers();
  playService({ status: 500 });
  const { dispatch, getState } = signIn();
  dispatch(startLoading());
  await jest.advanceTimersByTimeAsync(500);
  const told = jest.spyOn(Toast, "showError").mockClear();
  await jest.advanceTimersByTimeAsync(5000);
  playService({ status: 200, data: { access_token: "new", channels: [{ handle: "vk" }] } });
  await jest.advanceTimersByTimeAsync(5000);
  expect(getState().messages.channels).toEqual([{ handle: "vk" }]);
  expect(told).not.toHaveBeenCalled();
});
