import { selectCurrentAccount } from "@/core/accounts";
import { selectCurrentUser } from "@/core/credentials";
import { removeTappedNotice } from "@/core/shownNotices";
import type { CompoundAction } from "@/core/state";
import { initJivo } from "@/core/supportChat";
import { Toast } from "@/core/toast";
import { setInitialized, setMessagesUnread } from "@/data/messages/jivo";
import { attemptLater } from "@/platform/attempt";
import { crashes } from "@/platform/crashes";
import { device } from "@/platform/device";
import { notices } from "@/platform/notices";
import { push } from "@/platform/push";
import { supportChat } from "@/platform/supportChat";
import { usage } from "@/platform/usage";
import { strings } from "@/texts/strings";
import { watchAbsence } from "./absence";
import { checkDisplayedTicketNotifications, createNoticeChannel, showPush } from "./arrivedPushes";
import { disconnect } from "./liveMessages";
import { startLoading } from "./minorPartsLoader";
import { makeOffers } from "./Offers";
import { registerForPushes } from "./pushRegistration";
import { openNotice, openStartingNotice, openWaitingNotice } from "./tappedNotices";

/** Loads what the screens need, then starts what runs beside them until the session ends. Gives what ends it. */
export const runSessionServices = (): CompoundAction<() => void> => (dispatch, getState) => {
  let isOver = false;
  const endings = [disconnect];

  startLoading(dispatch).then(() => {
    const account = selectCurrentAccount(getState());
    const user = selectCurrentUser(getState());
    // Another store has been entered meanwhile: that sign-in starts its own.
    if (isOver && account) return;
    if (!account?.owner || !user) {
      Toast.showError(strings.restartApp);
      return;
    }
    dispatch(setInitialized(initJivo({ ...account.owner, accountId: account.id })));
    endings.push(...dispatch(startPushes()));
    crashes.setUser(user.id);
    usage.setUser(user.id);
    usage.setStore(account.id);
    dispatch(makeOffers());
  });
  // Who has tapped a notice or left the app does not wait for the loads.
  endings.push(...dispatch(followUser()));

  return () => {
    isOver = true;
    for (const end of endings) end();
  };
};

/** Gives what ends each of the services, as the next one does. */
const followUser = (): CompoundAction<(() => void)[]> => (dispatch) => {
  const absence = dispatch(watchAbsence());
  const endings = [
    absence.stop,
    notices.onPress(({ id, data }) => {
      // The tap comes before the phone says that the app is in front again.
      absence.comeBack();
      dispatch(openNotice(data));
      removeTappedNotice(id);
    }),
  ];
  dispatch(openWaitingNotice());
  const starter = notices.takeInitial();
  if (starter) dispatch(openStartingNotice(starter.data));
  return endings;
};

const startPushes = (): CompoundAction<(() => void)[]> => (dispatch) => {
  const channel = attemptLater(createNoticeChannel);
  if (device.os === "ios") attemptLater(() => notices.setBadge(0));
  attemptLater(() => dispatch(checkDisplayedTicketNotifications()));
  return [
    dispatch(registerForPushes()),
    push.onMessage(async (message) => {
      await channel;
      attemptLater(() => dispatch(showPush(message)));
    }),
    supportChat.onUnread((isUnread) => dispatch(setMessagesUnread(isUnread))),
  ];
};
