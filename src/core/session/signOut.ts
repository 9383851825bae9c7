import { presence } from "@/platform/presence";
import { forgetQuestions } from "@/platform/questions";
import { Toast } from "../notices/toast";
import { UNAUTHORIZED } from "../requests/httpStatus";
import type { RequestFailure } from "../requests/requests";
import type { CompoundAction } from "../state";
import { cleanAllUsersCredentials, cleanUserCredential, usersSelectors } from "./credentials";
import { resetAuthorizationCode } from "./localSettings";
import { logout, type SessionTarget } from "./session";
import { logoutInBackend } from "./signIn";

/** Ends the session with all that it has asked and told. The next one begins at the target. Saved users and the entry code stay. */
export const startLogout =
  (target?: SessionTarget): CompoundAction =>
  (dispatch) => {
    forgetQuestions();
    presence.forgetWaiting();
    Toast.closeAll();
    dispatch(logout(target));
  };

/** Forgets a user whom the service no longer accepts, by default the current one, and ends the session if it is theirs. */
export const startAutoLogout =
  (refusedId?: number): CompoundAction =>
  (dispatch, getState) => {
    const state = getState();
    const { currentUserId } = state.loginData;
    const userId = refusedId ?? currentUserId;
    if (userId === currentUserId) dispatch(startLogout());
    if (userId === undefined || !usersSelectors.selectById(state, userId)) return;
    dispatch(cleanUserCredential(userId));
    if (usersSelectors.selectIds(state).length === 1) dispatch(resetAuthorizationCode());
  };

/** Signs the current user out at the service and then here; with `all`, every saved one. */
export const startLogoutWithBackend =
  (all = false): CompoundAction<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const { currentUserId } = state.loginData;
    const savedIds = usersSelectors.selectIds(state);
    // The current one last: a session that has ended answers no more.
    const others = all ? savedIds.filter((id) => id !== currentUserId) : [];
    for (const userId of currentUserId === undefined ? others : [...others, currentUserId]) {
      await dispatch(logoutInBackend({ userId })).catch((failure: RequestFailure) => {
        // Whom the service doesn't know any more is signed out already.
        if (failure.response?.status !== UNAUTHORIZED) throw failure;
      });
    }
    dispatch(startLogout());
    if (all) dispatch(cleanAllUsersCredentials());
    else if (currentUserId !== undefined) dispatch(cleanUserCredential(currentUserId));
    if (all || savedIds.length <= 1) dispatch(resetAuthorizationCode());
  };
