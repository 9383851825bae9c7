import { accountsSelectors } from "./accounts";
import { cleanAllUsersCredentials, cleanUserCredential, usersSelectors } from "./credentials";
import { resetAuthorizationCode } from "./localSettings";
import { logout, setLoginData } from "./session";
import { logoutInBackend } from "./signIn";
import type { CompoundAction, RootState } from "./state";

/** Makes a saved user current; the store stays. */
export const setCurrentUser =
  (userId?: number): CompoundAction =>
  (dispatch, getState) => {
    dispatch(setLoginData({ currentUserId: userId, token: tokenOf(userId, getState()) }));
  };

/** Ends the session; with a store and a user, the next one begins there. Saved users and the entry code stay. */
export const startLogout =
  (accountId?: number, userId?: number): CompoundAction =>
  (dispatch, getState) => {
    const state = getState();
    dispatch(
      logout({
        currentAccountId: accountId,
        currentUserId: userId,
        shopName: accountId === undefined ? undefined : accountsSelectors.selectById(state, accountId)?.main_host,
        token: tokenOf(userId, state),
      }),
    );
  };

/** Ends a session that the service no longer accepts, and forgets its user. */
export const startAutoLogout = (): CompoundAction => (dispatch, getState) => {
  const state = getState();
  const { currentUserId } = state.loginData;
  const isLastUser = usersSelectors.selectTotal(state) <= 1;
  dispatch(logout());
  if (currentUserId === undefined) return;
  dispatch(cleanUserCredential(currentUserId));
  if (isLastUser) dispatch(resetAuthorizationCode());
};

/** Signs the current user out at the service and then here; with `all`, every saved user is forgotten. */
export const startLogoutWithBackend =
  (all = false): CompoundAction<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const { currentUserId } = state.loginData;
    const isLastUser = usersSelectors.selectTotal(state) <= 1;
    if (currentUserId === undefined) return;
    await dispatch(logoutInBackend());
    dispatch(logout());
    dispatch(all ? cleanAllUsersCredentials() : cleanUserCredential(currentUserId));
    if (all || isLastUser) dispatch(resetAuthorizationCode());
  };

const tokenOf = (userId: number | undefined, state: RootState) =>
  userId === undefined ? undefined : state.credentials.tokens[userId];
