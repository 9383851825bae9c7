import { createEntityAdapter, createSelector, createSlice, type EntityState, isAnyOf } from "@reduxjs/toolkit";
import { getSymbol } from "@/texts/currency";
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
import type { RootState } from "./state";

declare module "@/core/state" {
  interface RootState {
    accounts: EntityState<Account, number>;
  }
}

const adapter = createEntityAdapter<Account>();
const initialState = () => adapter.getInitialState();

/** The stores of the people who signed in on this device. */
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

export const accountsSelectors = adapter.getSelectors((state: RootState) => state.accounts);

export const selectCurrentAccount = createSelector(
  [accountsSelectors.selectEntities, (state: RootState) => state.loginData.currentAccountId],
  (stores, currentAccountId): Account | undefined =>
    currentAccountId === undefined ? undefined : stores[currentAccountId],
);

/** What the store's money is written with. */
export const selectCurrencySymbol = (state: RootState) => getSymbol(selectCurrentAccount(state)?.currency_unit);

/** The stores of the current user, or of the given one. */
export const selectCurrentUserAccounts = createSelector(
  [accountsSelectors.selectEntities, selectCurrentUserUserAccounts],
  (stores, userAccounts) => userAccounts.flatMap(({ account_id }) => stores[account_id] ?? []),
);
