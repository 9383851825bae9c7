import { records } from "../base/collection";
import type { Store } from "../base/store";
import { orders } from "../stores/orders";
import type { Chat, Message } from "./chat";
import { seedChats } from "./chatSeeds";
import { sendFrame } from "./socket";

export const chats = records<Chat>("chats", seedChats);

/** As the app gets them: with the latest message only, and the customer's last order. */
export function shown(store: Store, list: Chat[]) {
  const lastOrders = new Map(orders.all(store).map((order) => [order.client_id, order]));
  return list.map(({ archived: _, ...chat }) => {
    const order = lastOrders.get(chat.client_ids[0] ?? 0);
    return {
      ...chat,
      messages: chat.messages.slice(0, 1),
      last_order_id: order?.id ?? null,
      last_order_number: order?.number ?? null,
    };
  });
}

/** Adds a message and tells the app. */
export function say(
  store: Store,
  chat: Chat,
  message: Pick<Message, "owner_type" | "owner_id" | "message_body" | "attachments" | "status">,
): Message {
  const said = {
    id: (chat.messages[0]?.id ?? chat.id * 100_000) + 1,
    chat_id: chat.id,
    channel_handle: chat.handle,
    created_at: new Date().toISOString(),
    ...message,
  };
  chat.messages.unshift(said);
  chat.archived = false;
  tellMessage(store, chat, said);
  return said;
}

/** A new or changed message comes first in its chat. */
export function tellMessage(store: Store, chat: Chat, message: Message) {
  for (const told of shown(store, [chat])) sendFrame("ChatChannel", { ...told, messages: [message] }, store);
}
