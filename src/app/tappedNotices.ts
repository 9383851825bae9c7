import { navigate, navigateByText } from "@/core/navigation";
import { askToLeave, isTyping, isTypingInSheet, sheetsLeft } from "@/core/navigation/askToLeave";
import { isForStore } from "@/core/notices/isForStore";
import { noteOutdated } from "@/core/requests/outdated";
import { accountsSelectors } from "@/core/session/accounts";
import { enterStore, isChangingSession, targetOf } from "@/core/session/enterStore";
import { getTicketsToken } from "@/core/session/signIn";
import { startLogout } from "@/core/session/signOut";
import type { CompoundAction, RootState } from "@/core/state";
import { attempt } from "@/platform/attempt";
import type { Notice } from "@/platform/notices";
import { strings } from "@/texts/strings";
import { alertSoon, soon } from "./alertSoon";
import { askToChange } from "./askToChange";
import { postpone, whenUnlocked } from "./whenUnlocked";

type Data = Notice["data"];

/** Opens the target of a notification, by the field with its id. The first field that is present counts. */
const targets = {
  order_id: (id: number) => navigate("OrdersStack", { screen: "Order", initial: false, params: { id } }),
  ticket_id: (id: number) => navigate("MessagesStack", { screen: "Ticket", initial: false, params: { id } }),
  chat_id: (id: number) => navigate("MessagesStack", { screen: "Dialog", initial: false, params: { id } }),
  supply_id: (id: number) => navigate("OrdersStack", { screen: "Supply", initial: false, params: { id } }),
  advertising_campaign_id: (advertisingCampaignId: number) =>
    navigate("AnalyticsStack", { screen: "AdvertsCampaigns", initial: false, params: { advertisingCampaignId } }),
};

/** Opens the target of a tapped notification. If that is in another store, the user is asked before the store changes. */
export const openNotice =
  (data: Data): CompoundAction =>
  (dispatch, getState) => {
    const { account_id, user_id, one_time_code } = data;
    const state = getState();
    if (!Object.keys(data).length) return;
    if (user_id && !account_id) {
      if (one_time_code) showAuthCode(one_time_code);
    } else if (!state.loginData.isAuthenticated || isChangingSession(state)) {
      postpone(openNotice(data));
    } else if (isForSession(data, state)) {
      // A failed request has shown its error already.
      dispatch(goToScreen(data)).catch(() => undefined);
    } else if (canSignIn(data, state)) {
      const change = () => dispatch(enterStore(Number(account_id), Number(user_id))).catch(() => undefined);
      // After a sign-out the saved user may be gone, or the next session may be the right one.
      dispatch(askToChange(strings.authorization.changeAccountAlert, change, openNotice(data)));
    }
  };

/** Opens the notification that started the app. The app starts in the store of the notification, without a question. */
export const openStartingNotice =
  (data: Data): CompoundAction =>
  (dispatch, getState) => {
    const state = getState();
    if (!isForSession(data, state) && canSignIn(data, state)) {
      dispatch(startLogout(targetOf(state, Number(data.account_id), Number(data.user_id))));
    }
    dispatch(whenUnlocked(openNotice(data)));
  };

/** The data of the notification that was tapped last. */
let lastTapped: Data | undefined;

const goToScreen =
  (data: Data): CompoundAction<Promise<void>> =>
  async (dispatch) => {
    lastTapped = data;
    const field = (Object.keys(targets) as (keyof typeof targets)[]).find((name) => data[name]);
    if (field === "ticket_id") {
      await dispatch(getTicketsToken());
      // On a slow line the ticket would cover what was opened since.
      if (lastTapped !== data) return;
    }
    // The screens that close ask about unsaved typing. iOS drops questions that come too early.
    if (isTyping()) await new Promise<void>((resolve) => soon(resolve));
    // Sheets don't ask by themselves.
    if (isTypingInSheet() && !(await askToLeave())) return;
    sheetsLeft.send();
    if (field) targets[field](Number(data[field]));
    // Fallback, so that a tap always opens something.
    else if (!openPath(data.path)) navigate("HomeStack", { screen: "Home", initial: false });
    // The record may already be open or in a list, with its old data.
    noteOutdated();
  };

/** Returns false if the text isn't valid or names no known screen. */
function openPath(text = "") {
  const { stack, screen, params } = attempt(() => JSON.parse(text)) ?? {};
  return navigateByText(stack, screen, params);
}

/** A notification without a store and a user is for everybody. */
const isForSession = (data: Data, state: RootState) =>
  isForStore(data, state) && (!data.user_id || Number(data.user_id) === state.loginData.currentUserId);

const canSignIn = ({ account_id, user_id }: Data, state: RootState) =>
  Boolean(accountsSelectors.selectById(state, Number(account_id)) && state.credentials.tokens[Number(user_id)]);

const showAuthCode = (code: string) =>
  alertSoon("", code + strings.authorization.codeForAccept, [{ text: strings.buttons.ok }]);
