/*
 * Counts unread chats and new reviews afresh on each call and sends them over the socket: to a new
 * subscriber as a greeting, and through tellCounts to the given store's subscribers.
 */
import type { Store } from "../base/store";
import { isUnread } from "./chat";
import { chats } from "./chats";
import { feedbacks } from "./feedbacks";
import { greet, sendFrame } from "./socket";

const channel = "NewMessagesNotificationChannel";

/** The numbers of the store's unread chats and new reviews. */
const countsOf = (store: Store) => ({
  new_messages: {
    total_dialogs: chats.all(store).filter(isUnread).length,
    total_feedbacks: feedbacks.all(store).filter(({ state }) => state === "new").length,
  },
});

greet(channel, countsOf);

export const tellCounts = (store: Store) => sendFrame(channel, countsOf(store), store);
