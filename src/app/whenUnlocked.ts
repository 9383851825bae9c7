import { isLocked } from "@/core/session/localSettings";
import type { CompoundAction } from "@/core/state";

let waiting: CompoundAction | undefined;

/** Does what a link or a notice asks for, on a locked app after the entry code has been typed. The last of them counts. */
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
