import { navigate, navigateByText } from "@/core/navigation";
import { isTypingInSheet } from "@/core/navigation/askToLeave";
import { isForStore } from "@/core/notices/isForStore";
import { noteOutdated } from "@/core/requests/outdated";
import { accountsSelectors } from "@/core/session/accounts";
import { enterStore, targetOf } from "@/core/session/enterStore";
import { getTicketsToken } from "@/core/session/signIn";
import { startLogout } from "@/core/session/signOut";
import type { CompoundAction, RootState } from "@/core/state";
import { attempt } from "@/platform/attempt";
import type { Notice } from "@/platform/notices";
import { strings } from "@/texts/strings";
import { alertSoon, askToLeaveSoon } from "./alertSoon";
import { whenUnlocked } from "./whenUnlocked";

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

/** The notice that was tapped while nobody was signed in, or while another store was being entered. */
let waiting: Data | undefined;

/** Opens what a tapped notice leads to. If that is in another store, the user says whether the app goes there. */
export const openNotice =
  (data: Data): CompoundAction =>
  (dispatch, getState) => {
    const { account_id, user_id, one_time_code } = data;
    const state = getState();
    if (!Object.keys(data).length) return;
    if (user_id && !account_id) {
      if (one_time_code) showAuthCode(one_time_code);
    } else if (!state.loginData.isAuthenticated || state.loginData.isEntering) {
      waiting = data;
    } else if (isForSession(data, state)) {
      // What fails has been told to the user.
      dispatch(goToScreen(data)).catch(() => undefined);
    } else if (canSignIn(data, state)) {
      askToChange(() => dispatch(enterStore(Number(account_id), Number(user_id))).catch(() => undefined));
    }
  };

/** The notice that starts the app has it begin in its own store. */
export const openStartingNotice =
  (data: Data): CompoundAction =>
  (dispatch, getState) => {
    const state = getState();
    if (!isForSession(data, state) && canSignIn(data, state)) {
      dispatch(startLogout(targetOf(state, Number(data.account_id), Number(data.user_id))));
    }
    dispatch(whenUnlocked(openNotice(data)));
  };

/** To be called after a sign-in, and when another store has been entered or has refused. */
export const openWaitingNotice = (): CompoundAction => (dispatch) => {
  const data = waiting;
  waiting = undefined;
  if (data) dispatch(whenUnlocked(openNotice(data)));
};

const goToScreen =
  (data: Data): CompoundAction<Promise<void>> =>
  async (dispatch) => {
    // Screens keep their typing below the one that opens, but a sheet would be gone.
    if (isTypingInSheet() && !(await askToLeaveSoon())) return;
    const field = (Object.keys(targets) as (keyof typeof targets)[]).find((name) => data[name]);
    if (field === "ticket_id") await dispatch(getTicketsToken());
    if (field) targets[field](Number(data[field]));
    // Home is better than nothing.
    else if (!openPath(data.path)) navigate("HomeStack", { screen: "Home", initial: false });
    // What it tells of may have been open already, and lies in lists.
    noteOutdated();
  };

/** Gives false for what can't be read or names no screen of ours. */
function openPath(text = "") {
  const { stack, screen, params } = attempt(() => JSON.parse(text)) ?? {};
  return navigateByText(stack, screen, params);
}

/** What names neither a store nor a user is for everybody. */
const isForSession = (data: Data, state: RootState) =>
  isForStore(data, state) && (!data.user_id || Number(data.user_id) === state.loginData.currentUserId);

const canSignIn = ({ account_id, user_id }: Data, state: RootState) =>
  Boolean(accountsSelectors.selectById(state, Number(account_id)) && state.credentials.tokens[Number(user_id)]);

const askToChange = (changeAccount: () => void) =>
  alertSoon(strings.attention, strings.authorization.changeAccountAlert, [
    { text: strings.noLabel, style: "cancel" },
    { text: strings.yesLabel, onPress: changeAccount },
  ]);

const showAuthCode = (code: string) =>
  alertSoon("", code + strings.authorization.codeForAccept, [{ text: strings.buttons.ok }]);
