import { records } from "../base/collection";
import type { Store } from "../base/store";
import { orders } from "../stores/orders";
import type { Chat, Message } from "./chat";
import { seedChats } from "./chatSeeds";
import { sendFrame } from "./socket";

export const chats = records<Chat>("chats", seedChats);

/** Chats in the form that the app gets: with only the latest message, and with the customer's last order. */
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

/** Adds a message to a chat and sends it to the app. */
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

/** Sends a new or changed message to the app, as the only one of its chat. */
export function tellMessage(store: Store, chat: Chat, message: Message) {
  for (const told of shown(store, [chat])) sendFrame("ChatChannel", { ...told, messages: [message] }, store);
}
