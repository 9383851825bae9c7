import { waitFor } from "@testing-library/react-native";
import { knowRoutes, navigationRef } from "@/core/navigation";
import { noteForm } from "@/core/navigation/askToLeave";
import { getAccountsThunk } from "@/core/session/accountRequests";
import { enterStore } from "@/core/session/enterStore";
import { createAuthorizationCode } from "@/core/session/localSettings";
import { checkAuthorizationSuccess, lock, setLoginData, unlock } from "@/core/session/session";
import { confirmOneTimeCodeThunk } from "@/core/session/signIn";
import { startAutoLogout } from "@/core/session/signOut";
import { alert } from "@/platform/alert";
import { playService } from "../../scripts/playedService";
import { createStore } from "./store";
import { openNotice, openStartingNotice } from "./tappedNotices";
import { doWaiting, whenUnlocked } from "./whenUnlocked";

jest.mock("@/platform/notices", () => jest.requireActual("@/platform/notices.web"));
jest.mock("@/platform/alert", () => ({ alert: jest.fn() }));
jest.useFakeTimers();
beforeEach(() => jest.clearAllMocks());
knowRoutes(() => ({ OrdersStack: { Supply: {}, Tasks: {} } }));
jest.spyOn(navigationRef, "isReady").mockReturnValue(true);
jest.spyOn(navigationRef, "getRootState").mockReturnValue({ routes: [] } as never);
const opened = jest.spyOn(navigationRef, "dispatch").mockReturnValue();

/** Signed in as user 1 in store 1, with access to store 2. */
function signedIn() {
  const store = createStore();
  const account = (id: number) => ({
    id,
    title: "",
    main_host: `${id}.example`,
    main_host_protocol: "https",
    shop_host: "",
    shop_host_protocol: "",
  });
  store.dispatch(
    getAccountsThunk.fulfilled(
      { accounts: { accepted: [account(1), account(2)], denied: [] }, user_accounts: [], user_invites: [] },
      {},
    ),
  );
  store.dispatch(
    confirmOneTimeCodeThunk.fulfilled({ user: { id: 1, name: "Ann" }, token: "one" }, { identifier: "", code: "" }),
  );
  store.dispatch(setLoginData({ currentAccountId: 1, shopName: "1.example" }));
  store.dispatch(checkAuthorizationSuccess());
  return store;
}

const here = { account_id: "1", user_id: "1" };
const elsewhere = { account_id: "2", user_id: "1" };
const path = (value: unknown) => ({ ...here, path: JSON.stringify(value) });

test.each([
  [{ ...here, order_id: "7", ticket_id: "8" }, "OrdersStack", "Order", { id: 7 }],
  [{ ...here, ticket_id: "8", chat_id: "9" }, "MessagesStack", "Ticket", { id: 8 }],
  [{ chat_id: "9" }, "MessagesStack", "Dialog", { id: 9 }],
  [{ ...here, advertising_campaign_id: "3" }, "AnalyticsStack", "AdvertsCampaigns", { advertisingCampaignId: 3 }],
  [path({ stack: "OrdersStack", screen: "Supply", params: { id: 12 } }), "OrdersStack", "Supply", { id: 12 }],
  [path({ stack: "OrdersStack", screen: "Tasks" }), "OrdersStack", "Tasks", undefined],
  [path({ stack: "OrdersStack", screen: "Dialog", params: { id: 1 } }), "HomeStack", "Home", undefined],
  [path(null), "HomeStack", "Home", undefined],
  [{ ...here, path: "{" }, "HomeStack", "Home", undefined],
])("%j leads to %s, %s", async (data, stack, screen, params) => {
  playService({ status: 200, data: { token: "tickets" } });
  signedIn().dispatch(openNotice(data));
  await waitFor(() => expect(opened).toHaveBeenCalled());
  expect(opened.mock.lastCall).toEqual([
    { type: "NAVIGATE", payload: { name: stack, params: { screen, initial: false, params } } },
  ]);
});

test("a ticket whose token comes late doesn't cover what a later notification has opened", async () => {
  const store = signedIn();
  playService({ status: 200, data: { token: "tickets" } });
  store.dispatch(openNotice({ ticket_id: "8" }));
  store.dispatch(openNotice({ order_id: "7" }));
  await waitFor(() => expect(store.getState().loginData.ticketsToken).toBe("tickets"));
  await jest.advanceTimersByTimeAsync(10);
  expect(opened.mock.calls.map(([action]) => (action as { payload: { name: string } }).payload.name)).toEqual([
    "OrdersStack",
  ]);
});

test("a ticket whose token comes late asks about what was typed in a sheet meanwhile", async () => {
  playService({ status: 200, data: { token: "tickets" } });
  signedIn().dispatch(openNotice({ ticket_id: "8" }));
  const forget = noteForm({ hasTyping: () => true, isInSheet: true });
  await jest.advanceTimersByTimeAsync(1000);
  forget();
  expect(alert).toHaveBeenCalledTimes(1);
  expect(opened).not.toHaveBeenCalled();
});

describe("a notification of another store", () => {
  const account = { id: 2, main_host: "2.example" };
  const user_account = { id: 5, user_id: 1, account_id: 2, role: "owner" };
  const answerNo = () => jest.mocked(alert).mock.lastCall?.[2]?.[0]?.onPress?.();
  const answerYes = () => jest.mocked(alert).mock.lastCall?.[2]?.[1]?.onPress?.();

  test("changes the store only after the user has agreed and the store has answered", async () => {
    const store = signedIn();
    const sent = playService("lost", { status: 200, data: { account, user_account } });
    store.dispatch(openNotice({ ...elsewhere, order_id: "7" }));
    jest.advanceTimersByTime(200);
    answerNo();
    expect(sent).toEqual([]);
    playService({ status: 503 });
    answerYes();
    await jest.advanceTimersByTimeAsync(10);
    expect(store.getState().loginData).toMatchObject({ currentAccountId: 1, isAuthenticated: true, isEntering: false });

    const asked = playService({ status: 200, data: { account, user_account } });
    answerYes();
    expect(store.getState().loginData.currentAccountId).toBe(1);
    await jest.advanceTimersByTimeAsync(10);
    expect(store.getState().loginData).toMatchObject({
      currentAccountId: 2,
      shopName: "2.example",
      token: "one",
      isAuthenticated: true,
    });
    expect(asked).toMatchObject([{ url: "http://2.example/admin/mobile/accounts.json" }]);
  });

  test("that starts the app starts it in that store, and opens after the sign-in", () => {
    const store = signedIn();
    store.dispatch(openStartingNotice({ ...elsewhere, order_id: "7" }));
    expect(store.getState().loginData).toMatchObject({ currentAccountId: 2, isAuthenticated: false });
    expect(opened).not.toHaveBeenCalled();
    store.dispatch(checkAuthorizationSuccess());
    store.dispatch(doWaiting());
    store.dispatch(doWaiting());
    expect(opened).toHaveBeenCalledTimes(1);
  });

  test("that is tapped while that store is being entered opens afterwards, without a question", async () => {
    const store = signedIn();
    playService({ status: 200, data: { account, user_account } });
    store.dispatch(enterStore(2, 1));
    store.dispatch(openNotice({ ...elsewhere, order_id: "7" }));
    await jest.advanceTimersByTimeAsync(300);
    expect(opened).not.toHaveBeenCalled();
    store.dispatch(doWaiting());
    expect(opened).toHaveBeenCalledTimes(1);
    expect(alert).not.toHaveBeenCalled();
  });

  test("whose question is interrupted by the end of the session opens after the next sign-in", () => {
    const store = signedIn();
    store.dispatch(openNotice({ ...elsewhere, order_id: "7" }));
    jest.advanceTimersByTime(200);
    store.dispatch(startAutoLogout());
    store.dispatch(doWaiting());
    jest.advanceTimersByTime(200);
    expect(alert).toHaveBeenCalledTimes(1);
    store.dispatch(setLoginData({ currentAccountId: 2, currentUserId: 1 }));
    store.dispatch(checkAuthorizationSuccess());
    store.dispatch(doWaiting());
    expect(opened).toHaveBeenCalledTimes(1);
  });

  test.each<Record<string, string>>([
    { account_id: "3", user_id: "1" },
    { account_id: "2", user_id: "5" },
    { user_id: "1" },
  ])("doesn't end the session if it has no saved store and user: %j", (data) => {
    const store = signedIn();
    store.dispatch(openStartingNotice({ ...data, order_id: "7" }));
    jest.advanceTimersByTime(200);
    expect(store.getState().loginData).toMatchObject({ currentAccountId: 1, isAuthenticated: true });
    expect(alert).not.toHaveBeenCalled();
  });
});

test("on a locked app nothing shows before the entry code, not even a sign-in code", () => {
  const store = signedIn();
  store.dispatch(createAuthorizationCode("1234"));
  store.dispatch(lock());
  store.dispatch(whenUnlocked(openNotice({ ...here, order_id: "7" })));
  store.dispatch(whenUnlocked(openNotice({ user_id: "1", one_time_code: "55555" })));
  jest.advanceTimersByTime(1000);
  expect(alert).not.toHaveBeenCalled();
  store.dispatch(unlock());
  store.dispatch(doWaiting());
  store.dispatch(doWaiting());
  jest.advanceTimersByTime(1000);
  // Only the last of the waiting ones is handled.
  expect(jest.mocked(alert).mock.calls.map(([, message]) => message)).toEqual([expect.stringContaining("55555")]);
  expect(opened).not.toHaveBeenCalled();
});
