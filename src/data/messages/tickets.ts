import { createEntityAdapter, createSlice, type EntityState, type PayloadAction } from "@reduxjs/toolkit";
import { entitySelectors } from "@/core/entitySelectors";
import { createTicketsFileBlob } from "@/core/requests/fileTransfer";
import { asList } from "@/core/requests/requests";
import type { RootState } from "@/core/state";
import { createRecords, type RecordsState, type TellingPage } from "../lists/records";
import type { NewTicket, Ticket, TicketCategory, TicketMessage, TicketOpinion, TicketTag } from "./ticket";
import { createTicketsThunk } from "./withToken";

export const [getTickets, getTicketsThunk] = createTicketsThunk<
  { page: number },
  TellingPage<Ticket>,
  { tickets: Ticket[]; pagination: { current: number; total: number } }
>(
  "index/tickets",
  (query) => ({ url: "~tickets.json", about: "tickets", params: query }),
  ({ tickets, pagination }) => ({ rows: tickets, isLast: pagination.current >= pagination.total }),
);

export const [getTicket, getTicketThunk] = createTicketsThunk<Ticket["id"], Ticket>("show/tickets", (id) => ({
  url: `~tickets/${id}.json`,
  about: `tickets/${id}`,
}));

export const [createTicket, createTicketThunk] = createTicketsThunk<
  NewTicket & { skipToast?: boolean },
  { ticket: Ticket }
>("create/tickets", ({ skipToast = false, ...ticket }) => ({
  url: "~tickets.json",
  about: "tickets",
  method: "POST",
  data: ticket,
  meta: { skipToast },
}));

export const [closeTicket, closeTicketThunk] = createTicketsThunk<Ticket["id"], Ticket>("close/tickets", (id) => ({
  url: `~tickets/${id}/close.json`,
  about: `tickets/${id}`,
  method: "PUT",
}));

export const [rateTicket, rateTicketThunk] = createTicketsThunk<
  { id: Ticket["id"]; data: { opinion: TicketOpinion; text: string } },
  Ticket
>("rate/tickets", ({ id, data }) => ({ url: `~tickets/${id}/rate.json`, about: `tickets/${id}`, method: "PUT", data }));

/** All messages of a ticket, oldest first. */
export const [getTicketMessages, getTicketMessagesThunk] = createTicketsThunk<
  { id: Ticket["id"]; isBackground?: boolean },
  TicketMessage[]
>(
  "index/ticketMessages",
  ({ id, isBackground }) => ({
    url: `~tickets/${id}/messages.json`,
    about: `tickets/${id}`,
    meta: { isBackground },
  }),
  asList,
);

export const [addTicketMessage] = createTicketsThunk<{
  ticketId: Ticket["id"];
  data: { message: string; file_ids: (string | number)[] };
}>("create/ticketMessages", ({ ticketId, data }) => ({
  url: `~tickets/${ticketId}/add_message.json`,
  about: `tickets/${ticketId}`,
  method: "POST",
  data,
}));

/** The answer's `signed_id`, or else its `id`, belongs into a message's `file_ids`. */
export const [uploadTicketAttachment] = createTicketsThunk<
  { path: string; fileName: string; type?: string },
  { signed_id?: string; id?: number }
>("create/ticketAttachments", ({ path, fileName, type = "image/jpeg" }) => ({
  url: "~attachments.json",
  method: "POST",
  data: createTicketsFileBlob(path, fileName, type),
  isFormData: true,
}));

export const [getTicketCategories, getTicketCategoriesThunk] = createTicketsThunk<void, TicketCategory[]>(
  "get/tickets",
  () => ({ url: "~categories.json" }),
  asList,
);

export const [getTicketTags, getTicketTagsThunk] = createTicketsThunk<void, TicketTag[]>(
  "get/ticketTags",
  () => ({
    url: "~tags.json",
    params: { group_id: 1 },
  }),
  asList,
);

interface TicketsState extends RecordsState<Ticket> {
  /** By ticket, newest first. Only tickets that were opened have an entry. */
  messages: Record<Ticket["id"], TicketMessage[]>;
  /** By store: the tickets with an unread answer. A store without any has no entry. */
  unreadTickets: Record<number, Ticket["id"][]>;
  categories: EntityState<TicketCategory, number>;
  subcategories: EntityState<TicketCategory, number>;
  tags: EntityState<TicketTag, number>;
}

declare module "@/core/state" {
  interface RootState {
    tickets: TicketsState;
  }
}

const records = createRecords<Ticket>("tickets", (state) => state.tickets);
const categoriesAdapter = createEntityAdapter<TicketCategory>();
const tagsAdapter = createEntityAdapter<TicketTag>();

const initialState = (): TicketsState => ({
  ...records.initialState(),
  messages: {},
  unreadTickets: {},
  categories: categoriesAdapter.getInitialState(),
  subcategories: categoriesAdapter.getInitialState(),
  tags: tagsAdapter.getInitialState(),
});

interface UnreadTicket {
  accountId: number;
  ticketId: Ticket["id"];
}

const slice = createSlice({
  name: "tickets",
  initialState,
  reducers: {
    setUnreadTicket({ unreadTickets }, { payload: { accountId, ticketId } }: PayloadAction<UnreadTicket>) {
      unreadTickets[accountId] = [...(unreadTickets[accountId] ?? []), ticketId];
    },
    deleteUnreadTicket({ unreadTickets }, { payload: { accountId, ticketId } }: PayloadAction<UnreadTicket>) {
      const left = unreadTickets[accountId]?.filter((id) => id !== ticketId);
      if (left?.length) unreadTickets[accountId] = left;
      else delete unreadTickets[accountId];
    },
  },
  extraReducers: (builder) => {
    records.follow(builder, {
      pages: getTicketsThunk,
      opened: getTicketThunk,
      changed: [closeTicketThunk, rateTicketThunk],
    });
    builder
      .addCase(createTicketThunk.fulfilled, (state, { payload }) => records.addFirst(state, payload.ticket))
      .addCase(getTicketMessagesThunk.fulfilled, (state, { payload, meta: { arg } }) => {
        state.messages[arg.id] = [...payload].reverse();
      })
      .addCase(getTicketCategoriesThunk.fulfilled, (state, { payload }) => {
        const isTop = ({ parent_id }: TicketCategory) => !parent_id;
        categoriesAdapter.setAll(state.categories, payload.filter(isTop));
        categoriesAdapter.setAll(
          state.subcategories,
          payload.filter((category) => !isTop(category)),
        );
      })
      .addCase(getTicketTagsThunk.fulfilled, (state, { payload }) => {
        tagsAdapter.setAll(state.tags, payload);
      });
  },
});

export const { reducer: tickets } = slice;
export const { setUnreadTicket, deleteUnreadTicket } = slice.actions;

export const ticketsList = records.paged({ load: (page) => getTickets({ page }) });
/** Whether the ticket of the current store has an unread answer. */
export const isTicketUnread = ({ loginData, tickets }: RootState, id: Ticket["id"]): boolean =>
  !!tickets.unreadTickets[loginData.currentAccountId ?? 0]?.includes(id);

export const ticketRecord = records.single(getTicket);

export const ticketCategoriesSelectors = entitySelectors((state) => state.tickets.categories);
export const ticketSubcategoriesSelectors = entitySelectors((state) => state.tickets.subcategories);
export const ticketTagsSelectors = entitySelectors((state) => state.tickets.tags);
