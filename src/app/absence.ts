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

/** Asks for the entry code, or loads anew, when the user comes back to the app after a while. */
export const watchAbsence = (): CompoundAction<{ comeBack: () => void; stop: () => void }> => (dispatch, getState) => {
  // A dialog of the phone covers the app without its user having left.
  let isAway = false;

  const comeBack = () => {
    if (!isAway) return;
    isAway = false;
    const state = getState();
    // After the code it goes on.
    if (isLocked(state)) return;
    if (state.localSettings.entranceByCode && secondsAway(state) > SECONDS_TO_LOCK) {
      forgetQuestions();
      dispatch(lock());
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
      // Nobody has been in the app since it was locked.
      if (!isLocked(getState())) dispatch(setAppMovedToBackgroundAt(Date.now()));
    }
  });
  return { comeBack, stop };
};

/** What is shown may be old: the session is checked with it, and the user works on meanwhile. */
export const reloadAfterAbsence = (): CompoundAction => (dispatch, getState) => {
  if (!getState().loginData.isAuthenticated || secondsAway(getState()) <= SECONDS_TO_RELOAD) return;
  dispatch(startLoading());
  noteOutdated();
  attemptLater(() => dispatch(checkDisplayedTicketNotifications()));
};

/** Nobody knows how long it was when the clock was set back meanwhile. */
function secondsAway({ loginData }: RootState) {
  const seconds = Math.trunc((Date.now() - loginData.appMovedToBackgroundAt) / 1000);
  return seconds < 0 ? Number.POSITIVE_INFINITY : seconds;
}
