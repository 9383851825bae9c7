/*
 * Answers the app's requests to list, search, read, archive and mark chats, and to send messages
 * in them. Handlers take the store from the context, look up the chat there and change it, while
 * `shown` shapes the chats for the answer. Archiving and marking call `tellCounts` only after the
 * chat has changed. One route, for linking a client, belongs to the admin API and has its own
 * router.
 */
import type { Context } from "hono";
import { fieldErrors, noRights, notFound } from "../base/failures";
import { found, pageOf } from "../base/paging";
import { refusals } from "../base/refusals";
import { filesOf } from "../base/storedFiles";
import { clients } from "../stores/clients";
import { orders } from "../stores/orders";
import { adminRoutes, type StoreEnv } from "../stores/session";
import { type Chat, isUnread, latestOf } from "./chat";
import { chats, say, shown } from "./chats";
import { awaitAnswer, deliver } from "./customers";
import { tellCounts } from "./newMessages";
import { messageRoutes } from "./session";

export const chatRoutes = messageRoutes();

chatRoutes.get("/chats/last", (context) => {
  const { store } = context.var;
  const { q, unreaded, unanswered, type } = context.req.query();
  // Left empty without `q`, since `found` then returns all chats before asking for their texts.
  const names = new Map(q ? clients.all(store).map(({ id, name, surname }) => [id, `${name} ${surname}`]) : []);
  const matching = found(chats.all(store), q, (chat) => [
    ...Object.values(chat.user_info),
    ...chat.client_ids.map((id) => names.get(id)),
  ])
    .filter(({ archived }) => !archived)
    .filter((chat) => unreaded !== "true" || isUnread(chat))
    .filter(({ messages }) => unanswered !== "true" || messages[0]?.owner_type === "client")
    .filter(({ handle }) => !type || channelTypeOf(handle) === type.toLowerCase());
  // ISO dates can be compared as texts.
  const newestFirst = matching.sort((a, b) => (latestOf(a) < latestOf(b) ? 1 : -1));
  // The page is cut after filtering and sorting, so that pages before the last one are full.
  return context.json(shown(store, pageOf(context, newestFirst)));
});

/** The filter's name for a channel: "whats_app" is "Channel::WhatsAppChannel", compared in lower case. */
const channelTypeOf = (handle: string) => `channel::${handle.replace("_", "")}channel`;

// Contains only the latest message; the others come in pages from "/chats/messages".
chatRoutes.get("/chats", (context) => context.json(shown(context.var.store, [chatIn(context)])[0]));

// Unlike "/chats/last", this includes archived chats. An order without a client gives an empty
// list.
chatRoutes.get("/chats.json", ({ var: { store }, req, json }) => {
  const { client_id } = orders.get(store, req.query("order_id") ?? "");
  const ofClient = chats.all(store).filter(({ client_ids }) => client_id !== null && client_ids.includes(client_id));
  return json(shown(store, ofClient));
});

chatRoutes.post("/chats/archive", async ({ var: { store }, req, json }) => {
  // Any one of the three rights is enough.
  const { owner, shop_admin, backoffice_dialogs } = store.permissions;
  if (!owner && !shop_admin && backoffice_dialogs !== "full") throw noRights();
  const { id } = await req.json();
  chats.update(store, id, { archived: true });
  tellCounts(store);
  return json({});
});

chatRoutes.get("/chats/messages", (context) => context.json(pageOf(context, chatIn(context).messages)));

chatRoutes.post("/chats/send_message", async ({ var: { store, user }, req, json }) => {
  const { id, body = "", blob_ids } = await req.json();
  const chat = chats.get(store, id);
  // `signed_id` serves only to find the file and isn't part of an attachment.
  const attachments = filesOf(blob_ids).map(({ signed_id: _, ...file }) => file);
  // All checks come before `say`, which already stores the message and sends it to the app. A
  // refused message thus leaves no trace in the chat. Files without a text are accepted.
  if (!body.trim() && !attachments.length) throw fieldErrors({ body: [refusals[store.language].empty] });
  if (!chat.active) throw fieldErrors({ chat: [refusals[store.language].chatClosed] });
  const message = say(store, chat, {
    owner_type: "user",
    owner_id: user.id,
    message_body: body,
    attachments,
    status: "sent",
  });
  deliver(store, chat, message);
  awaitAnswer(store, chat);
  return json({});
});

chatRoutes.post("/chats/messages/resend", async ({ var: { store }, req, json }) => {
  const { id, message_id } = await req.json();
  const chat = chats.get(store, id);
  // Compared strictly, so an id sent as text finds nothing and gives a 404.
  const message = chat.messages.find((one) => one.id === message_id);
  if (!message) throw notFound();
  deliver(store, chat, message);
  return json({});
});

chatRoutes.post("/chats/mark_messages_as_readed", (context) => mark(context, true));

/** Fails for a chat without a message from the customer. */
chatRoutes.put("/chats/mark_unread", (context) =>
  chatIn(context).messages.some(({ owner_type }) => owner_type === "client")
    ? mark(context, false)
    : context.json({ result: false }),
);

/**
 * Shared by both marking routes, which differ only in the value of `readed`.
 */
function mark(context: Context<StoreEnv>, readed: boolean) {
  chatIn(context).readed = readed;
  tellCounts(context.var.store);
  return context.json({ result: true });
}

const chatIn = ({ var: { store }, req }: Context<StoreEnv>): Chat => chats.get(store, req.query("id") ?? "");

/** The routes for chats in the store's own admin API. */
export const chatClientRoutes = adminRoutes();

chatClientRoutes.post("/mobile_chats/attach_client.json", async ({ var: { store }, req, json }) => {
  const { chat_id, client_id } = await req.json();
  // Replaces the whole list, so the chat ends up with one client. `shown` takes the last order
  // from the first id here.
  chats.update(store, chat_id, { client_ids: [clients.get(store, client_id).id] });
  return json({});
});
