import { Toast } from "@/core/notices/toast";
import { selectCurrentAccount } from "@/core/session/accounts";
import { selectCurrentUser } from "@/core/session/credentials";
import type { CompoundAction } from "@/core/state";
import { initJivo } from "@/core/supportChat";
import { setInitialized, setMessagesUnread } from "@/data/messages/jivo";
import { attemptLater } from "@/platform/attempt";
import { crashes } from "@/platform/crashes";
import { device } from "@/platform/device";
import { notices } from "@/platform/notices";
import { push } from "@/platform/push";
import { supportChat } from "@/platform/supportChat";
import { usage } from "@/platform/usage";
import { strings } from "@/texts/strings";
import { checkDisplayedTicketNotifications, createNoticeChannel, showPush } from "./arrivedPushes";
import { disconnect } from "./liveMessages";
import { startLoading } from "./minorPartsLoader";
import { registerForPushes } from "./pushRegistration";

/** Loads the shared data, then starts the services that run until the end of the session. Returns what ends them. */
export const runSessionServices = (): CompoundAction<() => void> => (dispatch, getState) => {
  let isOver = false;
  const endings = [disconnect];

  dispatch(startLoading()).then(() => {
    if (isOver) return;
    const account = selectCurrentAccount(getState());
    const user = selectCurrentUser(getState());
    if (!account?.owner || !user) {
      Toast.showError(strings.restartApp);
      return;
    }
    dispatch(setInitialized(initJivo({ ...account.owner, accountId: account.id })));
    endings.push(...dispatch(startPushes()));
    crashes.setUser(user.id);
    usage.setUser(user.id);
    usage.setStore(account.id);
  });

  return () => {
    isOver = true;
    for (const end of endings) end();
  };
};

/** Returns what ends each of the services. */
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
