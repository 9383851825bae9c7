import { combineReducers, configureStore, type Middleware } from "@reduxjs/toolkit";
import { renderHook, waitFor } from "@testing-library/react-native";
import { strings } from "@/texts/strings";
import { playService } from "../../../scripts/playedService";
import { useReconnection } from "../hooks/useReconnection";
import { drawToastsOn } from "../notices/toast";
import { getAccounts } from "../session/accountRequests";
import { accounts } from "../session/accounts";
import { credentials } from "../session/credentials";
import { createAuthorizationCode, localSettings } from "../session/localSettings";
import { loginData } from "../session/loginData";
import { checkAuthorizationSuccess, logout, setLoginData } from "../session/session";
import { confirmOneTimeCode, getMessengersToken } from "../session/signIn";
import type { AppDispatch } from "../state";
import { connection } from "./connection";
import { ErrorCatcherMiddleware } from "./errorCatcher";
import { createThunk, createTicketsThunk } from "./requests";

const toasts: unknown[] = [];
drawToastsOn({
  show: ({ title }) => toasts.push(title),
  showAgain: () => {},
  close: () => {},
  closeAll: () => {},
  clear: () => {},
  isActive: () => false,
});

async function signedIn() {
  const store = configureStore({
    reducer: combineReducers({ accounts, credentials, localSettings, loginData }),
    middleware: (getDefault) => getDefault({ serializableCheck: false }).concat(ErrorCatcherMiddleware as Middleware),
  });
  const dispatch = store.dispatch as unknown as AppDispatch;
  playService({ status: 200, data: { user: { id: 1, name: "Anna" }, token: "secret" } });
  await dispatch(confirmOneTimeCode({ identifier: "anna@mail.example", code: "12345" }));
  dispatch(setLoginData({ currentAccountId: 7, shopName: "mugs.example" }));
  dispatch(createAuthorizationCode("1234"));
  dispatch(checkAuthorizationSuccess());
  toasts.length = 0;
  return { getState: store.getState, dispatch };
}

const [updateOrder] = createThunk("update/orders", () => ({ url: "~orders/1.json", method: "PUT" }));
const [getPrice] = createThunk("show/price", () => ({ url: "https://delivery.example/price" }));
const [getTickets] = createTicketsThunk("index/tickets", () => ({ url: "~tickets.json" }));

test.each([
  ["lost", [strings.connectionError]],
  [{ status: 403 }, [strings.updateOrdersNoAccess]],
  [{ status: 500 }, [strings.serverError]],
  [{ status: 422, data: { errors: { phone: ["is wrong"] } } }, [`${strings.ticketFailure}: is wrong`]],
] as const)("%j shows one error", async (answer, expected) => {
  const { dispatch } = await signedIn();
  playService(answer);
  await expect(dispatch(updateOrder())).rejects.toBeDefined();
  expect(toasts).toEqual(expected);
});

test("a refused change loads the user's rights again", async () => {
  const { dispatch, getState } = await signedIn();
  dispatch(setLoginData({ currentUserPermissions: { orders_info_editing: true } }));
  playService({ status: 403 }, { status: 200, data: { orders_reading: true } });
  await expect(dispatch(updateOrder())).rejects.toBeDefined();
  await new Promise((resolve) => setTimeout(resolve, 10));
  expect(getState().loginData.currentUserPermissions).toEqual({ orders_reading: true });
});

test("what the app asks for by itself shows no error", async () => {
  const { dispatch } = await signedIn();
  playService("lost", "lost", { status: 403 }, { status: 500 });
  for (const _ of "abc") await expect(dispatch(getMessengersToken(true))).rejects.toBeDefined();
  expect(toasts).toEqual([]);
});

test("a load that is repeated by itself shows no error again", async () => {
  const { dispatch } = await signedIn();
  const sent = playService("lost", "lost", "lost", "lost");
  const load = () => dispatch(getPrice()).catch(() => undefined);
  await load();
  renderHook(() => useReconnection(true, load));
  connection.noteReached();
  await waitFor(() => expect(sent).toHaveLength(4));
  expect(toasts).toEqual([strings.connectionError]);
});

test("a 401 from the store ends the session and deletes its user, and the entry code if that was the last one", async () => {
  const { dispatch, getState } = await signedIn();
  playService({ status: 401 });
  // Promises of an ended session never settle.
  const hear = jest.fn();
  for (const _ of "ab") dispatch(updateOrder()).then(hear, hear);
  await new Promise((resolve) => setTimeout(resolve, 10));
  expect(hear).not.toHaveBeenCalled();
  expect(getState().loginData.isAuthenticated).toBe(false);
  expect(getState().loginData.token).toBeUndefined();
  expect(getState().credentials.users.ids).toEqual([]);
  expect(getState().localSettings.entranceByCode).toBe(false);
  expect(toasts).toEqual([strings.autoLogout]);
});

test("a 401 for another saved user deletes only that one", async () => {
  const { dispatch, getState } = await signedIn();
  playService({ status: 200, data: { user: { id: 2, name: "Ben" }, token: "refused" } });
  await dispatch(confirmOneTimeCode({ identifier: "ben@mail.example", code: "12345" }));
  dispatch(logout({ currentUserId: 1, currentAccountId: 7, shopName: "mugs.example", token: "secret" }));
  dispatch(checkAuthorizationSuccess());

  const sent = playService({ status: 401 });
  await Promise.allSettled([dispatch(getAccounts({ userId: 2 })), dispatch(getAccounts({ userId: 2 }))]);
  expect(sent.map(({ headers }) => headers.Authorization)).toEqual(["Bearer refused", "Bearer refused"]);
  expect(getState().credentials.users.ids).toEqual([1]);
  expect(getState().loginData).toMatchObject({ isAuthenticated: true, currentUserId: 1 });
  expect(getState().localSettings.entranceByCode).toBe(true);
});

test("a 401 from any other service doesn't end the session", async () => {
  const { dispatch, getState } = await signedIn();
  playService({ status: 401 });
  await Promise.allSettled([
    dispatch(getPrice()),
    dispatch(getTickets()),
    dispatch(confirmOneTimeCode({ identifier: "ben@mail.example", code: "00000" })),
  ]);
  expect(getState().loginData).toMatchObject({ isAuthenticated: true, token: "secret" });
  expect(toasts).toEqual([]);
});
