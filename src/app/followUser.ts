import { removeTappedNotice } from "@/core/notices/shownNotices";
import { lock } from "@/core/session/session";
import type { CompoundAction } from "@/core/state";
import { onLink } from "@/platform/links";
import { notices } from "@/platform/notices";
import { watchAbsence } from "./absence";
import { followSignInLinks } from "./signInLinks";
import { openNotice, openStartingNotice } from "./tappedNotices";
import { whenUnlocked } from "./whenUnlocked";

/** Handles what happens outside the app: leaving it, returning, taps on notifications and links. Returns what stops this. */
export const followUser = (): CompoundAction<() => void> => (dispatch) => {
  // Android may start the app again in the old process, whose state still counts as unlocked.
  dispatch(lock());
  const absence = dispatch(watchAbsence());
  const starter = notices.takeInitial();
  if (starter) dispatch(openStartingNotice(starter.data));
  const endings = [
    absence.stop,
    // Links and taps arrive before the app state changes to "active". This listener comes first, so that the app locks first.
    onLink(absence.comeBack),
    dispatch(followSignInLinks()),
    notices.onPress(({ id, data }) => {
      absence.comeBack();
      dispatch(whenUnlocked(openNotice(data)));
      removeTappedNotice(id);
    }),
  ];
  return () => {
    for (const end of endings) end();
  };
};
