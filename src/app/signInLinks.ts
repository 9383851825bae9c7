import { getCurrentRoute } from "@/core/navigation";
import { enterWithToken, isChangingSession } from "@/core/session/enterStore";
import { SIGN_IN_LINK } from "@/core/session/signIn";
import type { CompoundAction, RootState } from "@/core/state";
import { getInitialLink, onLink } from "@/platform/links";
import { storage } from "@/platform/storage";
import { strings } from "@/texts/strings";
import { askToChange } from "./askToChange";
import { postpone, whenUnlocked } from "./whenUnlocked";

const LAST_LINK = "lastSignInLink";

/** Signs in with links like "tarvelo://login/token". Returns what stops this. */
export const followSignInLinks = (): CompoundAction<() => void> => (dispatch, getState) => {
  const follow = (link: string) => {
    const oneTimeToken = SIGN_IN_LINK.exec(link)?.[1];
    if (oneTimeToken) dispatch(whenUnlocked(followLink(link, oneTimeToken)));
  };

  getInitialLink()
    .then((link) => {
      // Android reports the same link again when the app is restarted from the list of recent apps.
      const isRepeated = isSignedIn(getState()) && link === storage.read(LAST_LINK);
      if (link && !isRepeated) follow(link);
    })
    .catch(() => undefined);
  return onLink(follow);
};

/** Asks signed-in users first, since anybody can send them a link. */
const followLink =
  (link: string, oneTimeToken: string): CompoundAction =>
  (dispatch, getState) => {
    const state = getState();
    // The saved session may turn out to have ended, and only one change of store can run at a time.
    if (state.loginData.isPresumed || isChangingSession(state)) return postpone(followLink(link, oneTimeToken));
    storage.write(LAST_LINK, link);
    const enter = () => dispatch(enterWithToken(oneTimeToken));
    if (isSignedIn(state) || isAtStores()) dispatch(askToChange(strings.authorization.followLinkAlert, enter));
    else enter();
  };

/** The list of stores may be that of a saved user who isn't signed in yet. */
const isAtStores = () => getCurrentRoute()?.name === "Accounts";

const isSignedIn = ({ loginData }: RootState) => loginData.currentUserId !== undefined;
