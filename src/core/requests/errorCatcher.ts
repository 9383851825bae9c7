import type { Middleware } from "@reduxjs/toolkit";
import { localizeNoAccessError, strings } from "@/texts/strings";
import { Toast } from "../notices/toast";
import { getUserPermissions } from "../session/signIn";
import { startAutoLogout } from "../session/signOut";
import type { AppDispatch, RootState } from "../state";
import { logException } from "../tracking";
import { AUTH_DOMAIN, hostOf } from "./addresses";
import { createHttpErrorFromRejectedAction } from "./failureReport";
import { FORBIDDEN, SERVER_ERROR, UNAUTHORIZED } from "./httpStatus";
import { isFailedRequest, type RequestFailure } from "./requests";
import { buildTitle, parseHtml } from "./serverErrors";

/** Shows an error for every failed request, and ends a session whose token is no longer accepted. */
export const ErrorCatcherMiddleware: Middleware<object, RootState, AppDispatch> =
  ({ dispatch, getState }) =>
  (next) =>
  (action) => {
    if (isFailedRequest(action)) {
      const failure = action.payload ?? {};
      const { response, isBackground, skipToast = isBackground } = failure;
      if (!response) {
        logException(createHttpErrorFromRejectedAction(action));
        if (!isBackground) Toast.showError(strings.connectionError);
      } else if (response.status === UNAUTHORIZED) {
        catchUnauthorized(failure, dispatch, getState());
      } else if (response.status === FORBIDDEN) {
        const [verb, resource] = action.type.split("/");
        if (verb && resource && !skipToast) Toast.showError(localizeNoAccessError(verb, resource));
        // The user's rights may have changed since the start: controls for what is no longer allowed disappear.
        if (failure.config?.method !== "get" && getState().loginData.isAuthenticated)
          dispatch(getUserPermissions(true)).catch(() => undefined);
      } else if (response.status === SERVER_ERROR) {
        logException(createHttpErrorFromRejectedAction(action));
        if (!skipToast) Toast.showError(strings.serverError);
      } else if (!skipToast) {
        // Without any details in the answer, the title ends with a colon.
        Toast.showError(parseHtml(buildTitle(response.data)).replace(/:\s*$/, ""));
      }
    }
    return next(action);
  };

function catchUnauthorized(
  { config, signs, userId, shopName }: RequestFailure,
  dispatch: AppDispatch,
  { loginData }: RootState,
) {
  const host = hostOf(config?.url ?? "");
  if (!signs && (host === (shopName ?? loginData.shopName)?.toLowerCase() || host === hostOf(AUTH_DOMAIN))) {
    // Of a session's parallel requests only the first gets here: it ends the session.
    dispatch(startAutoLogout(userId));
    Toast.showError(strings.autoLogout);
  }
}
