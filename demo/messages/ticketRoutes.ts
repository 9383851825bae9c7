/*
 * Serves support tickets: new tickets and later messages both go through write, which opens the
 * ticket and plans the support team's reply. A ticket moves from open to waiting once that reply
 * is added, and a further message brings it back to open. Closing leaves it writable, while rating
 * archives it, and an archived ticket takes no messages. Files come first: an upload returns a
 * record whose id is then passed in file_ids.
 */
import { readToken } from "../accounts/tokens";
import { fieldErrors } from "../base/failures";
import { hostOf } from "../base/hosts";
import { later } from "../base/later";
import { pageOf } from "../base/paging";
import type { User } from "../base/people";
import { refusals } from "../base/refusals";
import type { Store } from "../base/store";
import { addFile, filesOf } from "../base/storedFiles";
import { keepUpload, uploadRoutes } from "../site/uploads";
import { sampleRoutes } from "./samples";
import { findStoreOfToken, messageRoutes } from "./session";
import { firstAnswer } from "./supportTexts";
import { supporterOf, type Ticket, type TicketMessage, ticketCategories, tickets, ticketTags } from "./tickets";

const pageSize = 20;

/** The platform's ticket service. */
export const ticketApi = messageRoutes().use(findStoreOfToken("tickets"));

ticketApi.get("/tickets.json", (context) => {
  const latestFirst = tickets.all(context.var.store).reverse();
  const current = Number(context.req.query("page") ?? 1);
  // 41 tickets make 3 pages, none make 0. pageOf has to get the same pageSize, or total wouldn't
  // fit the pages.
  const total = Math.ceil(latestFirst.length / pageSize);
  return context.json({ tickets: pageOf(context, latestFirst, pageSize).map(shown), pagination: { current, total } });
});

ticketApi.get("/tickets/:id{\\d+}", ({ var: { store }, req, json }) =>
  json(shown(tickets.get(store, req.param("id")))),
);

const shown = ({ messages: _, ...ticket }: Ticket) => ticket;

ticketApi.post("/tickets.json", async ({ var: { store, user }, req, json }) => {
  const { message, subject, file_ids } = await req.json();
  const { empty } = refusals[store.language];
  if (!subject?.trim()) throw fieldErrors({ subject: [empty] });
  if (!message) throw fieldErrors({ message: [empty] });
  const ticket = tickets.add(store, {
    status: "open",
    subject: subject.trim(),
    user_attended_at: new Date().toISOString(),
    opinion: null,
    opinion_text: null,
    messages: [],
  });
  // Runs after the ticket is stored, since the message's id is built from the ticket's.
  write(store, ticket, user, message, file_ids);
  return json({ ticket: shown(ticket) });
});

ticketApi.put("/tickets/:id{\\d+}/close.json", ({ var: { store }, req, json }) =>
  json(shown(tickets.update(store, req.param("id"), { status: "closed" }))),
);

/** A rated ticket is archived. */
ticketApi.put("/tickets/:id{\\d+}/rate.json", async ({ var: { store }, req, json }) => {
  const { opinion, text } = await req.json();
  return json(shown(tickets.update(store, req.param("id"), { status: "archived", opinion, opinion_text: text })));
});

ticketApi.get("/tickets/:id{\\d+}/messages.json", ({ var: { store }, req, json }) =>
  json(tickets.get(store, req.param("id")).messages),
);

ticketApi.post("/tickets/:id{\\d+}/add_message.json", async ({ var: { store, user }, req, json }) => {
  const ticket = tickets.get(store, req.param("id"));
  const { message, file_ids } = await req.json();
  if (!message) throw fieldErrors({ message: [refusals[store.language].empty] });
  // A closed ticket passes and is reopened by write; only an archived one is refused.
  if (ticket.status === "archived") throw fieldErrors({ ticket: [refusals[store.language].chatClosed] });
  write(store, ticket, user, message, file_ids);
  return json({});
});

ticketApi.post("/attachments.json", async ({ var: { store }, req, json }) => {
  const { file } = await req.parseBody();
  if (!(file instanceof File)) throw fieldErrors({ file: [refusals[store.language].empty] });
  // Only the path is kept, without the host.
  const path = new URL(keepUpload(hostOf("tickets"), file.name, file)).pathname;
  return json(addFile({ filename: file.name, content_type: file.type, byte_size: file.size, path }));
});

ticketApi.get("/categories.json", ({ var: { store }, json }) => json(ticketCategories.all(store)));

// Without a group_id the comparison is with NaN, and the list is empty.
ticketApi.get("/tags.json", ({ var: { store }, req, json }) =>
  json(ticketTags.all(store).filter(({ group_id }) => group_id === Number(req.query("group_id")))),
);

/** Attachments require the token in the address. */
export const ticketFiles = messageRoutes()
  .use(async ({ req }, next) => {
    // Called for its exception alone: a wrong token stops the request before next.
    readToken("tickets", req.query("d"));
    await next();
  })
  .route("/", uploadRoutes)
  .route("/", sampleRoutes);

/** Adds a user's message, which reopens the ticket. The support team answers a moment later. */
function write(store: Store, ticket: Ticket, user: User, message: string, fileIds: unknown) {
  const files = filesOf(fileIds);
  add(ticket, {
    message,
    user: { id: user.id, name: user.name },
    manager: null,
    attachments: files.map(({ id, path, filename, byte_size }) => ({ id, url: path, name: filename, size: byte_size })),
  });
  Object.assign(ticket, { status: "open", user_attended_at: new Date().toISOString() });

  later(store, 3000, () => {
    // The status may have changed in three seconds. A ticket closed meanwhile gets no reply. After
    // two quick messages the first timer replies and sets waiting, so the second finds nothing to
    // do.
    if (ticket.status !== "open") return;
    const manager = { full_name: supporterOf(store, ticket.id) };
    add(ticket, { message: firstAnswer[store.language], user: null, manager, attachments: [] });
    ticket.status = "waiting";
  });
}

/**
 * Message ids are the ticket's id times 1000 plus the position: the third message of ticket 7 is
 * 7002. Messages may only be appended, as removing one could give the same id out twice.
 */
function add({ id, messages }: Ticket, message: Omit<TicketMessage, "id" | "created_at">) {
  messages.push({ id: id * 1000 + messages.length, created_at: new Date().toISOString(), ...message });
}
