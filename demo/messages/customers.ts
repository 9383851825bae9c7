import { later } from "../base/later";
import { createRandom } from "../base/random";
import type { Store } from "../base/store";
import type { Chat, Message } from "./chat";
import { say, tellMessage } from "./chats";
import { answers } from "./conversations";
import { tellCounts } from "./newMessages";

/** The channel takes a moment to deliver. */
export function deliver(store: Store, chat: Chat, message: Message) {
  later(store, 700, () => {
    Object.assign(message, { status: "complete", error_description: null });
    tellMessage(store, chat, message);
  });
}

/** The customer reads and writes back. */
export function awaitAnswer(store: Store, chat: Chat) {
  later(store, 2500, () => {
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
