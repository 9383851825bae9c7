import { isLocked } from "@/core/session/localSettings";
import type { CompoundAction } from "@/core/state";

let waiting: CompoundAction | undefined;

/** Runs the action of a link or a notification. On a locked app only the last one runs, after the entry code. */
export const whenUnlocked =
  (action: CompoundAction): CompoundAction =>
  (dispatch, getState) => {
    if (isLocked(getState())) waiting = action;
    else dispatch(action);
  };

export const doWaiting = (): CompoundAction => (dispatch) => {
  const action = waiting;
  waiting = undefined;
  if (action) dispatch(action);
};
