import { accountsSelectors } from "@/core/accounts";
import { navigate, navigateByText } from "@/core/navigation";
import { getTicketsToken } from "@/core/signIn";
import { startLogout } from "@/core/signOut";
import type { CompoundAction, RootState } from "@/core/state";
import { alert } from "@/platform/alert";
import { attempt } from "@/platform/attempt";
import type { Notice } from "@/platform/notices";
import { strings } from "@/texts/strings";

type Data = Notice["data"];

/** Where notices lead, by the field that names the target. The first one present counts. */
const targets = {
  order_id: (id: number) => navigate("OrdersStack", { screen: "Order", initial: false, params: { id } }),
  ticket_id: (id: number) => navigate("MessagesStack", { screen: "Ticket", initial: false, params: { id } }),
  chat_id: (id: number) => navigate("MessagesStack", { screen: "Dialog", initial: false, params: { id } }),
  supply_id: (id: number) => navigate("OrdersStack", { screen: "Supply", initial: false, params: { id } }),
  advertising_campaign_id: (advertisingCampaignId: number) =>
    navigate("AnalyticsStack", { screen: "AdvertsCampaigns", initial: false, params: { advertisingCampaignId } }),
};

/** The notice whose store is still being signed in to. */
let waiting: Data | undefined;

/** Opens what a tapped notice leads to. If that is in another store, a running app asks before it changes there. */
export const openNotice =
  (data: Data, hasStartedApp = false): CompoundAction =>
  (dispatch, getState) => {
    const { account_id, user_id, one_time_code } = data;
    if (!Object.keys(data).length) return;
    if (user_id && !account_id) {
      if (one_time_code) showAuthCode(one_time_code);
    } else if (isForSession(data, getState())) {
      dispatch(openHere(data));
    } else if (canSignIn(data, getState())) {
      const changeAccount = () => dispatch(startLogout(Number(account_id), Number(user_id)));
      if (hasStartedApp) {
        changeAccount();
        dispatch(openHere(data));
      } else askToChange(changeAccount);
    }
  };

/** Opens what the notice leads to that started the app; in another store only while the user hasn't chosen one. */
export const openStartingNotice =
  (data: Data): CompoundAction =>
  (dispatch, getState) => {
    const state = getState();
    if (state.loginData.sessionNumber === 0 || isForSession(data, state)) dispatch(openNotice(data, true));
  };

/** After a sign-in: opens the notice that led there, or forgets it if the user has gone elsewhere. */
export const openWaitingNotice = (): CompoundAction => (dispatch, getState) => {
  const data = waiting;
  waiting = undefined;
  if (data && isForSession(data, getState())) dispatch(openHere(data));
};

const openHere =
  (data: Data): CompoundAction =>
  (dispatch, getState) => {
    // The user may have to enter the code first.
    if (!getState().loginData.isAuthenticated) waiting = data;
    // What fails has been told to the user.
    else dispatch(goToScreen(data)).catch(() => undefined);
  };

const goToScreen =
  (data: Data): CompoundAction<Promise<void>> =>
  async (dispatch) => {
    const field = (Object.keys(targets) as (keyof typeof targets)[]).find((name) => data[name]);
    if (field === "ticket_id") await dispatch(getTicketsToken());
    if (field) targets[field](Number(data[field]));
    // Home is better than nothing.
    else if (!openPath(data.path)) navigate("HomeStack", { screen: "Home", initial: false });
  };

/** Gives false for what can't be read or names no screen of ours. */
function openPath(text = "") {
  const { stack, screen, params } = attempt(() => JSON.parse(text)) ?? {};
  return navigateByText(stack, screen, params);
}

/** What names neither a store nor a user is for everybody. */
function isForSession({ account_id, user_id }: Data, { loginData }: RootState) {
  const isSame = (text: string | undefined, id?: number) => !text || Number(text) === id;
  return isSame(account_id, loginData.currentAccountId) && isSame(user_id, loginData.currentUserId);
}

const canSignIn = ({ account_id, user_id }: Data, state: RootState) =>
  Boolean(accountsSelectors.selectById(state, Number(account_id)) && state.credentials.tokens[Number(user_id)]);

// On an iPhone an alert gets lost while the app is still coming to the front.
const alertSoon = (...content: Parameters<typeof alert>) => setTimeout(() => alert(...content), 200);

const askToChange = (changeAccount: () => void) =>
  alertSoon(strings.attention, strings.authorization.changeAccountAlert, [
    { text: strings.noLabel, style: "cancel" },
    { text: strings.yesLabel, onPress: changeAccount },
  ]);

const showAuthCode = (code: string) =>
  alertSoon("", code + strings.authorization.codeForAccept, [{ text: strings.buttons.ok }]);
