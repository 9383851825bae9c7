import { removeTappedNotice } from "@/core/notices/shownNotices";
import { lock } from "@/core/session/session";
import type { CompoundAction } from "@/core/state";
import { notices } from "@/platform/notices";
import { watchAbsence } from "./absence";
import { followSignInLinks } from "./signInLinks";
import { openNotice, openStartingNotice } from "./tappedNotices";
import { whenUnlocked } from "./whenUnlocked";

/** Answers to what the user does outside the app: leaving it, coming back, tapping notices and links. Gives what stops it. */
export const followUser = (): CompoundAction<() => void> => (dispatch) => {
  // On Android the app may begin anew while its former self still lives.
  dispatch(lock());
  const absence = dispatch(watchAbsence());
  const starter = notices.takeInitial();
  if (starter) dispatch(openStartingNotice(starter.data));
  const endings = [
    absence.stop,
    dispatch(followSignInLinks()),
    notices.onPress(({ id, data }) => {
      // The tap comes before the phone says that the app is in front again.
      absence.comeBack();
      dispatch(whenUnlocked(openNotice(data)));
      removeTappedNotice(id);
    }),
  ];
  return () => {
    for (const end of endings) end();
  };
};
