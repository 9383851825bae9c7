/*
 * Plays the other side of a chat on timers: deliver turns a sent message complete after 0.7
 * seconds, and awaitAnswer adds a client message after 2.5 seconds.
 */
import { later } from "../base/later";
import { createRandom } from "../base/random";
import type { Store } from "../base/store";
import type { Chat, Message } from "./chat";
import { say, tellMessage } from "./chats";
import { answers } from "./conversations";
import { tellCounts } from "./newMessages";

/** Marks a message as delivered after a moment. */
export function deliver(store: Store, chat: Chat, message: Message) {
  later(store, 700, () => {
    Object.assign(message, { status: "complete", error_description: null });
    tellMessage(store, chat, message);
  });
}

/** Adds the customer's answer after a moment. */
export function awaitAnswer(store: Store, chat: Chat) {
  later(store, 2500, () => {
    // Comes before say and tellCounts, so both run on a chat that is no longer marked as read.
    chat.readed = false;
    say(store, chat, {
      owner_type: "client",
      owner_id: null,
      message_body: createRandom(`${chat.id} ${chat.messages.length}`).pick(answers[store.language]),
      attachments: [],
      status: "complete",
    });
    tellCounts(store);
  });
}
