import { createEntityAdapter, createSelector, createSlice, type EntityState, isAnyOf } from "@reduxjs/toolkit";
import dayjs from "dayjs";
import { getSymbol } from "@/texts/currency";
import { entitySelectors } from "../entitySelectors";
import { buildUrl, hostOf, STORE_HOST_SUFFIX } from "../requests/addresses";
import type { RootState } from "../state";
import {
  type Account,
  acceptUserInviteThunk,
  activateAccountThunk,
  createAccountThunk,
  getAccountsThunk,
  getAccountThunk,
  updateAccountThunk,
} from "./accountRequests";
import { cleanAllUsersCredentials, selectCurrentUserUserAccounts } from "./credentials";

declare module "@/core/state" {
  interface RootState {
    accounts: EntityState<Account, number>;
  }
}

const adapter = createEntityAdapter<Account>();
const initialState = () => adapter.getInitialState();

/** The stores of all users saved on this device. */
export const { reducer: accounts } = createSlice({
  name: "accounts",
  initialState,
  reducers: {},
  extraReducers: (builder) => {
    builder
      .addCase(getAccountsThunk.fulfilled, (state, { payload }) => adapter.setMany(state, payload.accounts.accepted))
      .addCase(cleanAllUsersCredentials, initialState)
      .addMatcher(
        isAnyOf(createAccountThunk.fulfilled, getAccountThunk.fulfilled, acceptUserInviteThunk.fulfilled),
        (state, { payload }) => adapter.setOne(state, payload.account),
      )
      .addMatcher(isAnyOf(updateAccountThunk.fulfilled, activateAccountThunk.fulfilled), (state, { payload }) =>
        adapter.setOne(state, payload),
      );
  },
});

export const accountsSelectors = entitySelectors((state) => state.accounts);

export const selectCurrentAccount = (state: RootState) =>
  accountsSelectors.selectById(state, state.loginData.currentAccountId);

/** Not activated, and not older than 30 whole days. */
export function isNewStore(account?: { account_activated?: boolean; created_at?: string | null }): boolean {
  if (account?.account_activated) return false;
  const age = account?.created_at === undefined ? 0 : dayjs().diff(dayjs(account.created_at), "day");
  return !(age > 30);
}

/** The sign of the store's currency. */
export const selectCurrencySymbol = (state: RootState) => getSymbol(selectCurrentAccount(state)?.currency_unit);

/** The address of the store's site, on which its texts name pictures and pages without a host. */
export function selectSiteUrl(state: RootState): string {
  const account = selectCurrentAccount(state);
  return account ? buildUrl(account.shop_host_protocol, account.shop_host) : "";
}

/** Whether an address belongs to a store. Only the host counts: a foreign address may contain a store's in its path. */
export function isStoreAddress(address: string, state: RootState): boolean {
  const host = hostOf(address);
  if (!host || !address.startsWith("http")) return false;
  const { main_host, shop_host } = selectCurrentAccount(state) ?? {};
  return (
    host === main_host?.toLowerCase() || host === shop_host?.toLowerCase() || host.endsWith(`.${STORE_HOST_SUFFIX}`)
  );
}

/** The stores of the current user, or of the given one. */
export const selectCurrentUserAccounts = createSelector(
  [accountsSelectors.selectEntities, selectCurrentUserUserAccounts],
  (stores, userAccounts) => userAccounts.flatMap(({ account_id }) => stores[account_id] ?? []),
);
