import { enterWithToken } from "@/core/session/enterStore";
import type { CompoundAction } from "@/core/state";
import { getInitialLink, onLink } from "@/platform/links";
import { storage } from "@/platform/storage";
import { strings } from "@/texts/strings";
import { alertSoon } from "./alertSoon";
import { whenUnlocked } from "./whenUnlocked";

const SIGN_IN_LINK = /^tarvelo:\/\/login\/([\w.-]+)$/;
const LAST_LINK = "lastSignInLink";

/** Signs in with links like "tarvelo://login/token". Returns what stops this. */
export const followSignInLinks = (): CompoundAction<() => void> => (dispatch) => {
  const follow = (link: string, hasStartedApp = false) => {
    const oneTimeToken = SIGN_IN_LINK.exec(link)?.[1];
    if (oneTimeToken) dispatch(whenUnlocked(followLink(link, oneTimeToken, hasStartedApp)));
  };

  getInitialLink()
    .then((link) => link && follow(link, true))
    .catch(() => undefined);
  return onLink((link) => follow(link));
};

/** Asks signed-in users first, since anybody can send them a link. */
const followLink =
  (link: string, oneTimeToken: string, hasStartedApp: boolean): CompoundAction =>
  (dispatch, getState) => {
    const isSignedIn = getState().loginData.currentAccountId !== undefined;
    // Android reports the same link again when the app is restarted from the list of recent apps.
    if (hasStartedApp && isSignedIn && link === storage.read(LAST_LINK)) return;
    storage.write(LAST_LINK, link);
    const enter = () => dispatch(enterWithToken(oneTimeToken));
    if (!isSignedIn) enter();
    else {
      alertSoon(strings.attention, strings.authorization.followLinkAlert, [
        { text: strings.noLabel, style: "cancel" },
        { text: strings.yesLabel, onPress: enter },
      ]);
    }
  };
