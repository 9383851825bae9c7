import { getCurrentRoute } from "@/core/navigation";
import { isForStore } from "@/core/notices/isForStore";
import { noteOutdated } from "@/core/requests/outdated";
import type { CompoundAction } from "@/core/state";
import { catchUp } from "@/data/messages/chats";
import { setUnreadTicket } from "@/data/messages/tickets";
import { type Notice, notices } from "@/platform/notices";
import { presence } from "@/platform/presence";
import type { PushMessage } from "@/platform/push";
import { supportChat } from "@/platform/supportChat";

const channel = "tarvelo_channel";

export const createNoticeChannel = () => notices.createChannel(channel, "Tarvelo Channel");

/** Shows a push that arrives in the foreground, unless it is about the open chat. */
export const showPush =
  ({ id, data, notification }: PushMessage): CompoundAction<Promise<void>> =>
  async (dispatch, getState) => {
    if (!notification) return;
    dispatch(markTicketUnread(data));
    const isForHere = isForStore(data, getState());
    // Chats are updated by the web socket.
    if (isForHere && !data.chat_id) noteOutdated();
    if (isForHere && isOpenChat(data.chat_id)) await dispatch(catchUp(Number(data.chat_id))).catch(() => undefined);
    else await notices.show({ id, data, ...notification, channel });
  };

/** Handles a push in the background. The support chat's SDK gets only its own pushes: ours may contain a sign-in code. */
export async function receiveInBackground(message: PushMessage) {
  const { data, notification } = message;
  if (notification) notices.keepPush({ ...notification, data });
  await notices.changeBadge(1);
  presence.wait().then(noteOutdated);
  const { account_id, user_id, one_time_code } = data;
  if (!account_id && !user_id && !one_time_code) supportChat.passPush(message);
}

/** Marks the tickets as unread whose answers were pushed while the app was in the background. */
export const checkDisplayedTicketNotifications = (): CompoundAction<Promise<void>> => async (dispatch) => {
  for (const { data } of await notices.list()) dispatch(markTicketUnread(data));
};

const markTicketUnread =
  ({ ticket_id, account_id }: Notice["data"]): CompoundAction =>
  (dispatch) => {
    if (ticket_id) dispatch(setUnreadTicket({ ticketId: Number(ticket_id), accountId: Number(account_id) }));
  };

function isOpenChat(id?: string) {
  const { name, params = {} } = getCurrentRoute() ?? {};
  return Boolean(id) && name === "Dialog" && "id" in params && params.id === Number(id);
}
