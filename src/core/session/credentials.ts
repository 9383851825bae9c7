import {
  createAction,
  createEntityAdapter,
  createSelector,
  createSlice,
  type EntityState,
  isAnyOf,
} from "@reduxjs/toolkit";
import { getUsersThunk } from "../dictionaries";
import { entitySelectors } from "../entitySelectors";
import type { RootState } from "../state";
import {
  acceptUserInviteThunk,
  createAccountThunk,
  getAccountsThunk,
  getAccountThunk,
  type UserAccount,
} from "./accountRequests";
import { confirmOneTimeCodeThunk, confirmTwoFactorCodeThunk, loginByQrCodeThunk, type SavedUser } from "./signIn";

/** The users saved on this device, their roles in stores, and their tokens by user id. */
export interface Credentials {
  users: EntityState<SavedUser, number>;
  userAccounts: EntityState<UserAccount, number>;
  tokens: Record<number, string>;
}

declare module "@/core/state" {
  interface RootState {
    credentials: Credentials;
  }
}

export const cleanUserCredential = createAction<SavedUser["id"]>("credentials/cleanUserCredential");
export const cleanAllUsersCredentials = createAction("credentials/cleanAllUsersCredentials");

const usersAdapter = createEntityAdapter<SavedUser>();
const userAccountsAdapter = createEntityAdapter<UserAccount>();

const initialState = (): Credentials => ({
  users: usersAdapter.getInitialState(),
  userAccounts: userAccountsAdapter.getInitialState(),
  tokens: {},
});

export const { reducer: credentials } = createSlice({
  name: "credentials",
  initialState,
  reducers: {},
  extraReducers: (builder) => {
    builder
      .addCase(getUsersThunk.fulfilled, ({ users }, { payload: staff }) => {
        usersAdapter.setMany(
          users,
          staff.filter(({ id }) => id in users.entities),
        );
      })
      .addCase(getAccountsThunk.fulfilled, ({ userAccounts }, { payload: { accounts, user_accounts }, meta }) => {
        const accepted = new Set(accounts.accepted.map(({ id }) => id));
        // The answer lists all of the user's stores, so the user has lost access to any other.
        const former = Object.values(userAccounts.entities).filter(
          ({ user_id, account_id }) => user_id === meta.arg?.userId && !accepted.has(account_id),
        );
        userAccountsAdapter.removeMany(
          userAccounts,
          former.map(({ id }) => id),
        );
        userAccountsAdapter.setMany(
          userAccounts,
          user_accounts.filter(({ account_id }) => accepted.has(account_id)),
        );
      })
      .addCase(cleanUserCredential, ({ users, userAccounts, tokens }, { payload: userId }) => {
        const memberships = Object.values(userAccounts.entities).filter(({ user_id }) => user_id === userId);
        userAccountsAdapter.removeMany(
          userAccounts,
          memberships.map(({ id }) => id),
        );
        usersAdapter.removeOne(users, userId);
        delete tokens[userId];
      })
      .addCase(cleanAllUsersCredentials, initialState)
      .addMatcher(
        isAnyOf(confirmOneTimeCodeThunk.fulfilled, confirmTwoFactorCodeThunk.fulfilled, loginByQrCodeThunk.fulfilled),
        ({ users, tokens }, { payload: { user, token } }) => {
          if (!user || !token) return;
          usersAdapter.setOne(users, user);
          tokens[user.id] = token;
        },
      )
      .addMatcher(
        isAnyOf(createAccountThunk.fulfilled, getAccountThunk.fulfilled, acceptUserInviteThunk.fulfilled),
        ({ userAccounts }, { payload: { user_account } }) => {
          if (!(user_account.id in userAccounts.entities)) userAccounts.ids.unshift(user_account.id);
          userAccounts.entities[user_account.id] = user_account;
        },
      );
  },
});

export const usersSelectors = entitySelectors((state) => state.credentials.users);
export const userAccountsSelectors = entitySelectors((state) => state.credentials.userAccounts);

const selectCurrentUserId = (state: RootState) => state.loginData.currentUserId;

export const selectCurrentUser = (state: RootState) => usersSelectors.selectById(state, selectCurrentUserId(state));

/** The roles of the current user, or of the given one. */
export const selectCurrentUserUserAccounts = createSelector(
  [userAccountsSelectors.selectAll, (state: RootState, userId = selectCurrentUserId(state)) => userId],
  (userAccounts, userId) => userAccounts.filter(({ user_id }) => user_id === userId),
);
