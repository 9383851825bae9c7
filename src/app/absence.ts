import { noteOutdated } from "@/core/requests/outdated";
import { isLocked } from "@/core/session/localSettings";
import { lock, setAppMovedToBackgroundAt } from "@/core/session/session";
import type { CompoundAction, RootState } from "@/core/state";
import { appState } from "@/platform/appState";
import { attemptLater } from "@/platform/attempt";
import { presence } from "@/platform/presence";
import { forgetQuestions } from "@/platform/questions";
import { soon } from "./alertSoon";
import { checkDisplayedTicketNotifications } from "./arrivedPushes";
import { startLoading } from "./minorPartsLoader";

const SECONDS_TO_LOCK = 600;
const SECONDS_TO_RELOAD = 30;

/** Locks the app, or loads its data again, when the user returns after a while. */
export const watchAbsence = (): CompoundAction<{ comeBack: () => void; stop: () => void }> => (dispatch, getState) => {
  // The app also becomes active when a dialog of the phone closes, without having been in the background.
  let isAway = false;

  const comeBack = () => {
    if (!isAway) return;
    isAway = false;
    const state = getState();
    // `reloadAfterAbsence` runs again once the entry code has been typed.
    if (isLocked(state)) return;
    if (state.localSettings.entranceByCode && secondsAway(state) > SECONDS_TO_LOCK) {
      dispatch(lock());
      forgetQuestions();
      return;
    }
    dispatch(reloadAfterAbsence());
    soon(() => isAway || presence.begin());
  };

  const stop = appState.onChange((state) => {
    if (state === "active") comeBack();
    if (state === "background") {
      isAway = true;
      presence.end();
      // While the app is locked, the time at which it was last used stays.
      if (!isLocked(getState())) dispatch(setAppMovedToBackgroundAt(Date.now()));
    }
  });
  return { comeBack, stop };
};

/** Loads everything again, because what is shown may be outdated. This checks the session as well, in the background. */
export const reloadAfterAbsence = (): CompoundAction => (dispatch, getState) => {
  if (!getState().loginData.isAuthenticated || secondsAway(getState()) <= SECONDS_TO_RELOAD) return;
  dispatch(startLoading());
  noteOutdated();
  attemptLater(() => dispatch(checkDisplayedTicketNotifications()));
};

/** Infinite if the clock was set back meanwhile: the true time is unknown then. */
function secondsAway({ loginData }: RootState) {
  const seconds = Math.trunc((Date.now() - loginData.appMovedToBackgroundAt) / 1000);
  return seconds < 0 ? Number.POSITIVE_INFINITY : seconds;
}
