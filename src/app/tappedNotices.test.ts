import { waitFor } from "@testing-library/react-native";
import { getAccountsThunk } from "@/core/accountRequests";
import { knowRoutes, navigationRef } from "@/core/navigation";
import { checkAuthorizationSuccess, logout, setLoginData } from "@/core/session";
import { confirmOneTimeCodeThunk } from "@/core/signIn";
import { alert } from "@/platform/alert";
import { playService } from "../../scripts/playedService";
import { createStore } from "./store";
import { openNotice, openStartingNotice, openWaitingNotice } from "./tappedNotices";

jest.mock("@/platform/notices", () => jest.requireActual("@/platform/notices.web"));
jest.mock("@/platform/alert", () => ({ alert: jest.fn() }));
jest.useFakeTimers();
beforeEach(() => jest.clearAllMocks());
knowRoutes(() => ({ OrdersStack: { Supply: {}, Tasks: {} } }));
jest.spyOn(navigationRef, "isReady").mockReturnValue(true);
const opened = jest.spyOn(navigationRef, "dispatch").mockReturnValue();

/** Works as user 1 in store 1, and could work in store 2. */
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

describe("a notice of another store", () => {
  test("changes the store only when the user says so", () => {
    const store = signedIn();
    store.dispatch(openNotice({ ...elsewhere, order_id: "7" }));
    jest.advanceTimersByTime(200);
    expect(store.getState().loginData.currentAccountId).toBe(1);
    jest.mocked(alert).mock.lastCall?.[2]?.[1]?.onPress?.();
    expect(store.getState().loginData).toMatchObject({ currentAccountId: 2, shopName: "2.example", token: "one" });
  });

  test("that started the app changes at once, and opens after the sign-in there", () => {
    const store = signedIn();
    store.dispatch(openStartingNotice({ ...elsewhere, order_id: "7" }));
    expect(store.getState().loginData).toMatchObject({ currentAccountId: 2, isAuthenticated: false });
    expect(opened).not.toHaveBeenCalled();
    store.dispatch(checkAuthorizationSuccess());
    store.dispatch(openWaitingNotice());
    store.dispatch(openWaitingNotice());
    expect(opened).toHaveBeenCalledTimes(1);
  });

  test("does not undo the user's own choice", () => {
    const store = signedIn();
    store.dispatch(openStartingNotice({ ...elsewhere, order_id: "7" }));
    store.dispatch(logout({ currentAccountId: 1, currentUserId: 1 }));
    store.dispatch(checkAuthorizationSuccess());
    store.dispatch(openWaitingNotice());
    store.dispatch(openStartingNotice({ ...elsewhere, order_id: "7" }));
    expect(store.getState().loginData.currentAccountId).toBe(1);
    expect(opened).not.toHaveBeenCalled();
  });

  test.each<Record<string, string>>([
    { account_id: "3", user_id: "1" },
    { account_id: "2", user_id: "5" },
    { user_id: "1" },
  ])("leaves the session alone where it cannot sign in: %j", (data) => {
    const store = signedIn();
    store.dispatch(openStartingNotice({ ...data, order_id: "7" }));
    jest.advanceTimersByTime(200);
    expect(store.getState().loginData).toMatchObject({ currentAccountId: 1, isAuthenticated: true });
    expect(alert).not.toHaveBeenCalled();
  });
});
