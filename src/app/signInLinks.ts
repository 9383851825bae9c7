import { CommonActions } from "@react-navigation/native";
import { navigationRef } from "@/core/navigation";
import { startLogout } from "@/core/signOut";
import type { CompoundAction } from "@/core/state";
import { getInitialLink, onLink } from "@/platform/links";
import { storage } from "@/platform/storage";

const SIGN_IN_LINK = /^tarvelo:\/\/login\/([\w.-]+)$/;
const LAST_LINK = "lastSignInLink";

/** Signs in with links like "tarvelo://login/token", instead of whoever is signed in. Gives what stops it. */
export const followSignInLinks = (): CompoundAction<() => void> => (dispatch, getState) => {
  const follow = (link: string) => {
    const oneTimeToken = SIGN_IN_LINK.exec(link)?.[1];
    if (!oneTimeToken) return;
    storage.write(LAST_LINK, link);
    dispatch(startLogout());
    // The sign-in screens have to be there first.
    setTimeout(() => openAuth(oneTimeToken), 100);
  };

  getInitialLink()
    .then((link) => {
      // Android repeats the link when the app is started anew from the list of recent apps.
      const isRepeated = link === storage.read(LAST_LINK) && getState().loginData.currentAccountId !== undefined;
      if (link && !isRepeated) follow(link);
    })
    .catch(() => undefined);
  return onLink(follow);
};

/** Begins the sign-in afresh: a check of the former session may still be running on the same screen. */
const openAuth = (oneTimeToken: string) =>
  navigationRef.dispatch(
    CommonActions.reset({
      index: 0,
      routes: [{ name: "LoginNavigation", state: { routes: [{ name: "Auth", params: { oneTimeToken } }] } }],
    }),
  );
