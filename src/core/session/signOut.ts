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

/** Ends the session, its dialogs and its toasts. The next one begins at the target. Saved users and the entry code stay. */
export const startLogout =
  (target?: SessionTarget): CompoundAction =>
  (dispatch) => {
    presence.forgetWaiting();
    Toast.closeAll();
    dispatch(logout(target));
    forgetQuestions();
  };

/** Removes a saved user whose token was refused, by default the current one, whose session ends then. */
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

/** Signs the current user out, or all saved ones: first at the service, then on this device. */
export const startLogoutWithBackend =
  (all = false): CompoundAction<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const { currentUserId } = state.loginData;
    const savedIds = usersSelectors.selectIds(state);
    // The current user comes last, because the promises of an ended session never settle.
    const others = all ? savedIds.filter((id) => id !== currentUserId) : [];
    for (const userId of currentUserId === undefined ? others : [...others, currentUserId]) {
      await dispatch(logoutInBackend({ userId })).catch((failure: RequestFailure) => {
        // A 401 means that the user is signed out at the service already.
        if (failure.response?.status !== UNAUTHORIZED) throw failure;
      });
    }
    dispatch(startLogout());
    if (all) dispatch(cleanAllUsersCredentials());
    else if (currentUserId !== undefined) dispatch(cleanUserCredential(currentUserId));
    if (all || savedIds.length <= 1) dispatch(resetAuthorizationCode());
  };
