import { accountsSelectors } from "./accounts";
import { cleanAllUsersCredentials, cleanUserCredential, usersSelectors } from "./credentials";
import { resetAuthorizationCode } from "./localSettings";
import { logout } from "./session";
import { logoutInBackend } from "./signIn";
import type { CompoundAction, RootState } from "./state";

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

/** Forgets a user whom the service no longer accepts, by default the current one, and ends the session if it is theirs. */
export const startAutoLogout =
  (refusedId?: number): CompoundAction =>
  (dispatch, getState) => {
    const state = getState();
    const { currentUserId } = state.loginData;
    const userId = refusedId ?? currentUserId;
    if (userId === currentUserId) dispatch(logout());
    if (userId === undefined || !usersSelectors.selectById(state, userId)) return;
    dispatch(cleanUserCredential(userId));
    if (usersSelectors.selectTotal(state) === 1) dispatch(resetAuthorizationCode());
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
