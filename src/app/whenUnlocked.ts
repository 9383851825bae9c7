import { isLocked } from "@/core/session/localSettings";
import type { CompoundAction } from "@/core/state";

/** What a link or a notification does, until the app can do it. Only the last one waits. */
let waiting: CompoundAction | undefined;

/** Runs the action of a link or a notification, on a locked app after the entry code. */
export const whenUnlocked =
  (action: CompoundAction): CompoundAction =>
  (dispatch, getState) => {
    if (isLocked(getState())) postpone(action);
    else dispatch(action);
  };

/** For an action that finds that it can't run before the session has been checked, begun or changed. */
export const postpone = (action: CompoundAction) => {
  waiting = action;
};

/** Called whenever the app is unlocked, and whenever a session has been checked, has begun or has ended. */
export const doWaiting = (): CompoundAction => (dispatch) => {
  const action = waiting;
  waiting = undefined;
  if (action) dispatch(whenUnlocked(action));
};
