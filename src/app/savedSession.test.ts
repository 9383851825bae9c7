import axios, { type InternalAxiosRequestConfig } from "axios";
import { accounts } from "@/core/session/accounts";
import { askForSession, startPresumedSession } from "@/core/session/savedSession";
import { logout, setLoginData } from "@/core/session/session";
import { filters } from "@/data/filters/filters";
import { askForFirstOrders, orders, ordersList } from "@/data/orders/orders";
import { openDemoStore } from "../../scripts/demoStore";

/** Starts with a saved session. `end` answers its check with success or failure. */
function startApp() {
  const store = openDemoStore({ accounts, orders, filters });
  const { dispatch, getState } = store;
  dispatch(setLoginData({ isPresumed: true }));
  const answer = axios.defaults.adapter as (config: InternalAxiosRequestConfig) => Promise<never>;
  const asked: string[] = [];
  let end = (_isFine: boolean) => {};
  const checked = new Promise<void>((resolve, reject) => {
    end = (isFine) => (isFine ? resolve() : reject(new Error("Lost")));
  });
  axios.defaults.adapter = async (config) => {
    const path = config.url?.split("/").pop() ?? "";
    asked.push(path);
    if (path === "accounts.json") await checked;
    return answer(config);
  };
  const started = dispatch(startPresumedSession(askForFirstOrders));
  const state = () => getState() as never;
  return {
    dispatch,
    asked,
    end,
    started,
    rows: () => ordersList.browsed.rows(state()),
    loginData: () => getState().loginData,
  };
}

const aMoment = () => new Promise((resolve) => setTimeout(resolve, 50));

test("the first orders are loaded during the check, shown after it, and not loaded again by the list", async () => {
  const { dispatch, asked, end, started, rows, loginData } = startApp();
  await aMoment();
  expect(asked.sort()).toEqual(["accounts.json", "orders.json"]);
  expect([rows().length, loginData().isAuthenticated]).toEqual([0, false]);
  end(true);
  await started;
  expect([rows().length > 0, loginData().isAuthenticated, loginData().isPresumed]).toEqual([true, true, false]);
  const { browsed, filter } = ordersList;
  const load = () => dispatch((_, getState) => dispatch(browsed.load(1, filter(getState()))));
  await load();
  expect(asked).toHaveLength(2);
  await load();
  expect(asked).toHaveLength(3);
});

test("an invalid session shows none of its data, and the next screen gets the result of the check", async () => {
  const { dispatch, asked, end, started, rows, loginData } = startApp();
  end(false);
  await started;
  expect([rows().length, loginData().isAuthenticated, loginData().isPresumed]).toEqual([0, false, false]);
  const count = asked.length;
  await expect(dispatch(askForSession()).answer).rejects.toMatchObject({ message: "Lost" });
  expect(asked).toHaveLength(count);
  // The result is taken over only once: the next call sends a new check.
  await expect(dispatch(askForSession()).answer).rejects.toBeTruthy();
  expect(asked.length).toBeGreaterThan(count);
});

test("a session that begins during the check gets a check of its own", async () => {
  const { dispatch, asked, end, loginData } = startApp();
  const { currentAccountId, currentUserId, shopName, token } = loginData();
  dispatch(logout({ currentAccountId, currentUserId, shopName, token }));
  const { answer } = dispatch(askForSession());
  end(true);
  await aMoment();
  expect(loginData().isAuthenticated).toBe(false);
  await expect(answer).resolves.toBeTruthy();
  expect(asked.filter((path) => path === "accounts.json")).toHaveLength(2);
});
