/** @jest-environment node */
import { setLoginData } from "@/core/session/session";
import { services } from "../../../demo/services";
import { openDemoStore } from "../../../scripts/demoStore";
import {
  addTicketMessage,
  closeTicket,
  createTicket,
  deleteUnreadTicket,
  getTicketCategories,
  getTicketMessages,
  getTickets,
  rateTicket,
  setUnreadTicket,
  ticketRecord,
  tickets,
  ticketsList,
  uploadTicketAttachment,
} from "./tickets";

jest.mock("@/platform/files", () => jest.requireActual("@/platform/files.web"));

test("a ticket is written with a file, answered, closed, rated and then takes no more messages", async () => {
  const { dispatch, getState } = openDemoStore({ tickets });
  jest.spyOn(global, "fetch").mockResolvedValue(new Response("picture"));
  const { signed_id = "" } = await dispatch(
    uploadTicketAttachment({ path: "file:///screen.png", fileName: "screen.png" }),
  );

  await dispatch(getTickets({ page: 1 }));
  const draft = { message: "It is white", subject: "", tag_ids: 2, file_ids: [signed_id], referer: "ios" };
  await expect(dispatch(createTicket(draft))).rejects.toMatchObject({
    response: { data: { subject: [expect.any(String)] } },
  });
  const { ticket } = await dispatch(createTicket({ ...draft, subject: "The shop", skipToast: true }));
  expect(ticketsList.browsed.rows(getState())[0]?.id).toBe(ticket.id);

  const { id } = ticket;
  await dispatch(addTicketMessage({ ticketId: id, data: { message: "Still white", file_ids: [] } }));
  await dispatch(getTicketMessages({ id }));
  const written = getState().tickets.messages[id] ?? [];
  expect(written.map(({ message }) => message)).toEqual(["Still white", "It is white"]);
  const { url = "", name, size } = written[1]?.attachments?.[0] ?? {};
  expect({ name, size }).toEqual({ name: "screen.png", size: 7 });
  const file = (token = "") => services.fetch(new Request(`http://tickets.localhost:4010${url}?d=${token}`));
  expect((await file()).status).toBe(401);
  const received = await file(getState().loginData.ticketsToken);
  expect([received.headers.get("Content-Type"), await received.text()]).toEqual(["image/jpeg", "picture"]);

  await dispatch(closeTicket(id));
  await dispatch(rateTicket({ id, data: { opinion: "good", text: "Quick" } }));
  expect(ticketRecord.select(getState(), id)).toMatchObject({ status: "archived", opinion_text: "Quick" });
  await expect(
    dispatch(addTicketMessage({ ticketId: id, data: { message: "Wait", file_ids: [] } })),
  ).rejects.toBeDefined();
});

test("the service says which page is the last", async () => {
  const { dispatch, getState } = openDemoStore({ tickets });
  const nextPage = () => ticketsList.browsed.nextPage(getState());
  let pages = 0;
  for (let page = nextPage(); page; page = nextPage()) {
    const { rows } = await dispatch(getTickets({ page }));
    expect(rows).not.toEqual([]);
    pages++;
  }
  expect(pages).toBeGreaterThan(1);
});

test.each([undefined, "expired"])("tickets are loaded although the token was %s", async (ticketsToken) => {
  const { dispatch, getState } = openDemoStore({ tickets });
  dispatch(setLoginData({ ticketsToken }));
  await dispatch(ticketsList.browsed.load(1, undefined));
  expect(ticketsList.browsed.rows(getState()).length).toBeGreaterThan(0);
});

test("categories and subcategories come in one answer", async () => {
  const { dispatch, getState } = openDemoStore({ tickets });
  const all = await dispatch(getTicketCategories());
  const { categories, subcategories } = getState().tickets;
  expect(categories.ids.length + subcategories.ids.length).toBe(all.length);
  expect(
    Object.values(subcategories.entities).every(({ parent_id }) => parent_id && categories.entities[parent_id]),
  ).toBe(true);
});

test("a store has unread tickets until the last one was opened", () => {
  const actions = [
    setUnreadTicket({ accountId: 1, ticketId: 7 }),
    setUnreadTicket({ accountId: 1, ticketId: 7 }),
    setUnreadTicket({ accountId: 1, ticketId: 8 }),
    deleteUnreadTicket({ accountId: 1, ticketId: 7 }),
  ];
  expect(actions.reduce(tickets, undefined)?.unreadTickets).toEqual({ 1: [8] });
  const opened = [deleteUnreadTicket({ accountId: 1, ticketId: 8 }), deleteUnreadTicket({ accountId: 2, ticketId: 8 })];
  expect([...actions, ...opened].reduce(tickets, undefined)?.unreadTickets).toEqual({});
});
