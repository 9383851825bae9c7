import { strings } from "@/texts/strings";
import { mayEndSession } from "../navigation/askToLeave";
import { Toast } from "../notices/toast";
import { UNAUTHORIZED } from "../requests/httpStatus";
import type { RequestFailure } from "../requests/requests";
import type { CompoundAction, RootState } from "../state";
import { isInStep, takeStep } from "../work";
import { getAccount } from "./accountRequests";
import { accountsSelectors } from "./accounts";
import { checkAuthorizationSuccess, type SessionTarget, setLoginData } from "./session";
import { loginByQrCode } from "./signIn";
import { startLogout } from "./signOut";

/** The data of a new session, as far as the store and the user are saved on this phone. */
export const targetOf = (state: RootState, accountId: number, userId: number): SessionTarget => ({
  currentAccountId: accountId,
  currentUserId: userId,
  shopName: accountsSelectors.selectById(state, accountId)?.main_host,
  token: state.credentials.tokens[userId],
});

/** Changes to another store. The current session ends only after the new store has answered. Failures show a toast. */
export const enterStore = (accountId: number, userId: number) =>
  whileEntering(async (dispatch, getState) => {
    const target = targetOf(getState(), accountId, userId);
    await dispatch(getAccount({ userId, shopName: target.shopName }));
    dispatch(startLogout(target));
    dispatch(checkAuthorizationSuccess());
  });

/** Signs in with the token of a link or a QR code. The current session ends only once the service has accepted it. */
export const enterWithToken = (one_time_token: string) =>
  whileEntering(async (dispatch) => {
    try {
      const { user, token, account_id, main_host } = await dispatch(loginByQrCode({ one_time_token }));
      dispatch(startLogout({ currentAccountId: account_id, currentUserId: user.id, shopName: main_host, token }));
    } catch (error) {
      const { response } = error as RequestFailure;
      // Without an answer, the connection error has been shown already.
      if (!response) return;
      Toast.showError(response.status === UNAUTHORIZED ? strings.showTempUrlNoAccess : strings.errors.unknownError);
    }
  });

const CHANGE = "next session";

/** Whether another store is being entered, or the user is being asked about what would be lost by that. */
export const isChangingSession = (state: RootState) => isInStep(state, CHANGE);

/** Asks about what would be lost, then covers the app until the next store has answered. */
const whileEntering = (enter: CompoundAction<Promise<void>>) =>
  takeStep([CHANGE], async (dispatch) => {
    if (!(await dispatch(mayEndSession()))) return;
    dispatch(setLoginData({ isEntering: true }));
    try {
      await dispatch(enter);
    } finally {
      dispatch(setLoginData({ isEntering: false }));
    }
  });
