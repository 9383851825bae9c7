import { logout, setLoginData } from "@/core/session/session";
import { getClientThunk } from "@/data/clients/clients";
import { setOrdersFilter } from "@/data/filters/filters";
import { setUnreadTicket } from "@/data/messages/tickets";
import { createStore } from "./store";

jest.mock("@/platform/notices", () => jest.requireActual("@/platform/notices.web"));

test("no data of a store is left for the next session", () => {
  const { dispatch, getState } = createStore();
  const before = getState();
  dispatch(setLoginData({ currentAccountId: 1, isAuthenticated: true }));
  dispatch(getClientThunk.fulfilled({ id: 1 }, 1));
  dispatch(setOrdersFilter({ status: "open" }));
  dispatch(setUnreadTicket({ accountId: 1, ticketId: 1 }));

  dispatch(logout({ currentAccountId: 2 }));
  const { loginData, ...after } = getState();
  expect(after).toEqual({ ...before, loginData: undefined });
  expect(loginData).toMatchObject({ isAuthenticated: false, sessionNumber: 1 });
});
