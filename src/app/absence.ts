import { noteReturn } from "@/core/returns";
import { setAppMovedToBackgroundAt } from "@/core/session";
import { startLogout } from "@/core/signOut";
import type { CompoundAction } from "@/core/state";
import { appState } from "@/platform/appState";
import { attemptLater } from "@/platform/attempt";
import { checkDisplayedTicketNotifications } from "./arrivedPushes";
import { startLoading } from "./minorPartsLoader";

const SECONDS_TO_LOCK = 600;
const SECONDS_TO_RELOAD = 30;

/** Asks for the entry code, or loads anew, when the user comes back to the app after a while. */
export const watchAbsence = (): CompoundAction<{ comeBack: () => void; stop: () => void }> => (dispatch, getState) => {
  // A dialog of the phone covers the app without its user having left.
  let isAway = false;

  const comeBack = () => {
    if (!isAway) return;
    isAway = false;
    const { loginData, localSettings } = getState();
    const seconds = Math.trunc((Date.now() - loginData.appMovedToBackgroundAt) / 1000);
    if (localSettings.entranceByCode && seconds > SECONDS_TO_LOCK) {
      dispatch(startLogout(loginData.currentAccountId, loginData.currentUserId));
    } else if (seconds > SECONDS_TO_RELOAD) {
      startLoading(dispatch);
      noteReturn();
      attemptLater(() => dispatch(checkDisplayedTicketNotifications()));
    }
  };

  const stop = appState.onChange((state) => {
    if (state === "active") comeBack();
    if (state === "background") {
      isAway = true;
      dispatch(setAppMovedToBackgroundAt(Date.now()));
    }
  });
  return { comeBack, stop };
};
