/*
 * Generates the 500 sample chats of a store. `seedChats` chooses a customer, a channel and an end
 * time for each id, `talk` fills the chat backwards from that time, and `addOddities` then alters
 * a few messages. Rare cases depend on remainders of the id, so they stay at known chats. The
 * other choices draw from one shared random generator, where an added or moved draw changes all
 * data generated after it.
 */
import { many, type Seeding } from "../base/collection";
import type { Random } from "../base/random";
import { pictureUrl } from "../site/pictures";
import { clients } from "../stores/clients";
import { staffOf } from "../stores/dictionaries";
import type { Attachment, Chat, Message } from "./chat";
import { conversations } from "./conversations";
import { sampleFile } from "./samples";

/**
 * Telegram and WhatsApp are listed twice, so each is picked in two of eight cases on average.
 */
const handles = ["telegram", "whats_app", "online", "telegram", "whats_app", "email", "instagram", "avito"] as const;

const day = 86_400_000;

/** The higher a chat's id, the older its latest message. */
export function seedChats(seeding: Seeding): Chat[] {
  const { store, random, text } = seeding;
  const customers = clients.all(store);
  return many(500, (id) => {
    // Without any clients the index is NaN, `client` is undefined and the chat gets a stranger.
    const client = customers[(id * 7) % customers.length];
    // These two channels no longer work, see `channels`.
    const handle = id % 12 === 8 ? "vk" : id % 50 === 21 ? "viber" : random.pick(handles);
    // Some customers aren't clients of the store yet.
    const isStranger = !client || id % 25 === 6;
    const name = isStranger ? text("Guest", "Гость") : `${client.name} ${client.surname}`;
    // The first nine have messages of the last hours.
    const end = id < 10 ? Date.now() - id * id * 400_000 : Date.parse(random.since(1)) - ((id - 1) / 5) * day;
    // `end` becomes the time of the latest message. For chat 1 that is 400 seconds ago, for chat 9
    // it is 81 × 400 seconds, or nine hours.
    const chat: Chat = {
      id,
      handle,
      client_ids: isStranger ? [] : [client.id],
      avatar: id % 4 === 1 ? pictureUrl(store, "face", id) : null,
      readed: true,
      active: id % 40 !== 13,
      messages: talk(seeding, id, handle, end),
      user_info: infoOf(handle, name, isStranger ? null : client.phone),
      archived: false,
      created_at: new Date(end - 200 * day).toISOString(),
    };
    // Set last, as it needs the finished messages. Only the first 12 chats can be unread, and only
    // if the customer wrote last.
    chat.readed = id > 12 || chat.messages[0]?.owner_type !== "client";
    return chat;
  });
}

/** The customer's profile. Each channel fills other fields. */
function infoOf(handle: string, name: string, phone: string | null): Record<string, string | null> {
  // "Guest" has no second word, so its last name is empty.
  const [first_name = "", last_name = ""] = name.split(" ");
  if (handle === "instagram") return { full_name: name, username: name.toLowerCase().replace(" ", ".") };
  if (handle === "vk" || handle === "avito") return { first_name, last_name };
  if (handle === "whats_app") return { first_name, last_name, phone };
  return { full_name: name };
}

/** Several conversations, weeks apart, newest message first. Chat 3 has many more, for paging. */
function talk({ store, random, text }: Seeding, chatId: number, handle: string, end: number): Message[] {
  const staff = staffOf(store);
  const talks = conversations[store.language];
  const count = chatId === 3 ? 40 : random.integer(1, 5);
  const messages: Message[] = [];
  // Moves back in time with each message, which is why pushing gives the order newest first.
  let moment = end;

  for (let number = 0; number < count; number += 1) {
    // The first chats each get another conversation as their latest.
    const isLatest = number === 0;
    // Chat 1 gets the first conversation as its latest, chat 2 the second, and so on, so that each
    // one is easy to find.
    const lines = talks[isLatest && chatId <= talks.length ? chatId - 1 : random.integer(0, talks.length - 1)] ?? [];
    // The latest conversation may break off early, but not before its last attachment.
    const told = lines.findLastIndex((line) => line.startsWith("[")) + 1;
    // With six lines and the last attachment in the third, `told` is 3 and three to six lines
    // remain. Without attachments `told` is 0, and at least one line is kept.
    const said = isLatest ? lines.slice(0, random.integer(Math.max(1, told), lines.length)) : lines;
    // Reversed together with their indexes, so that even lines still belong to the customer.
    for (const [index, line] of [...said.entries()].reverse()) {
      const isClient = index % 2 === 0;
      // "[a b]Hello" gives the attachments "a" and "b" and the body "Hello". The `s` flag lets a
      // body span several lines.
      const [, attached = "", body = ""] = /^(?:\[(.+?)\])?(.*)$/s.exec(line) ?? [];
      messages.push({
        id: messages.length,
        chat_id: chatId,
        owner_type: isClient ? "client" : "user",
        owner_id: isClient ? null : (staff[random.integer(0, staff.length - 1)]?.id ?? null),
        channel_handle: handle,
        message_body: body,
        status: "complete",
        attachments: attached.split(" ").flatMap((name) => (name ? attachmentOf(name, random) : [])),
        created_at: new Date(moment).toISOString(),
      });
      moment -= random.integer(20, 3000) * 1000;
    }
    moment -= random.integer(5, 40) * day;
  }

  // Until here an id is the position from the newest. With 50 messages in chat 3, the newest
  // becomes 300050 and the oldest 300001, so `say` can continue by adding 1.
  for (const message of messages) message.id = chatId * 100_000 + messages.length - message.id;
  addOddities(messages, chatId, text);
  return messages;
}

const attachmentOf = (name: string, random: Random): Attachment => ({
  id: random.integer(1, 1_000_000_000),
  ...sampleFile(name),
});

/** Adds rare cases: failures, automatic messages, links, replies. */
function addOddities(messages: Message[], chatId: number, text: Seeding["text"]) {
  // The newest message from the staff. It is near the top, where the oddity is soon seen.
  const own = messages.find(({ owner_type }) => owner_type === "user");
  if (!own) return;
  if (chatId % 10 === 2) {
    // Chats 2 and 22 get "to_resend", chats 12 and 32 "error".
    own.status = chatId % 20 === 2 ? "to_resend" : "error";
    own.error_description = text("The customer has blocked the store", "Клиент заблокировал магазин");
  }
  // Only a later message can be the reply, so the chat is skipped if the staff wrote last.
  if (chatId % 10 === 4 && messages[0] !== own) {
    const { id, message_body, attachments } = own;
    Object.assign(messages[0] ?? {}, { reply_message: { id, message_body, attachments } });
  }
  // Just this message moves to "sms"; the chat keeps its own channel.
  if (chatId % 10 === 5) Object.assign(own, { owner_type: "automatic", owner_id: null, channel_handle: "sms" });
  if (chatId % 10 === 6) Object.assign(own, { owner_type: "application", owner_id: null });
  if (chatId % 10 === 7) Object.assign(own, { owner_type: "order_action", owner_id: null });
  if (chatId % 10 === 8) own.link_attachment = '<a href="https://outside.localhost/">outside.localhost</a>';
}
