import { createEntityAdapter, createSlice, type EntityState, isAnyOf, type PayloadAction } from "@reduxjs/toolkit";
import { createTicketsFileBlob } from "@/core/fileTransfer";
import { createTicketsThunk } from "@/core/requests";
import { checkAuthorizationFailure, logout } from "@/core/session";
import type { RootState } from "@/core/state";
import { createSide } from "../lists/pagedList";
import type { NewTicket, Ticket, TicketCategory, TicketMessage, TicketOpinion, TicketTag } from "./ticket";

export const [getTickets, getTicketsThunk] = createTicketsThunk<
  number,
  { tickets: Ticket[]; pagination: { current: number; total: number } }
>("index/tickets", (page) => ({ url: "~tickets.json", params: { page } }));

export const [getTicket, getTicketThunk] = createTicketsThunk<Ticket["id"], Ticket>("show/tickets", (id) => ({
  url: `~tickets/${id}.json`,
}));

export const [createTicket, createTicketThunk] = createTicketsThunk<
  NewTicket & { skipToast?: boolean },
  { ticket: Ticket }
>("create/tickets", ({ skipToast = false, ...ticket }) => ({
  url: "~tickets.json",
  method: "POST",
  data: ticket,
  meta: { skipToast },
}));

export const [closeTicket, closeTicketThunk] = createTicketsThunk<Ticket["id"], Ticket>("close/tickets", (id) => ({
  url: `~tickets/${id}/close.json`,
  method: "PUT",
}));

export const [rateTicket, rateTicketThunk] = createTicketsThunk<
  { id: Ticket["id"]; data: { opinion: TicketOpinion; text: string } },
  Ticket
>("rate/tickets", ({ id, data }) => ({ url: `~tickets/${id}/rate.json`, method: "PUT", data }));

/** All messages of a ticket, oldest first. */
export const [getMessages, getMessagesThunk] = createTicketsThunk<Ticket["id"], TicketMessage[]>(
  "index/ticketMessages",
  (id) => ({ url: `~tickets/${id}/messages.json` }),
);

export const [addMessage] = createTicketsThunk<{
  ticketId: Ticket["id"];
  data: { message: string; file_ids: (string | number)[] };
}>("create/ticketMessages", ({ ticketId, data }) => ({
  url: `~tickets/${ticketId}/add_message.json`,
  method: "POST",
  data,
}));

/** Its answer's `signed_id`, else `id`, goes into the `file_ids` of a message. */
export const [uploadAttachment] = createTicketsThunk<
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
);

export const [getTicketTags, getTicketTagsThunk] = createTicketsThunk<void, TicketTag[]>("get/ticketTags", () => ({
  url: "~tags.json",
  params: { group_id: 1 },
}));

const list = createSide<Ticket>()({ records: "tickets", nextPage: "nextPage", lastPage: "lastPage" });

type TicketsState = typeof list.state & {
  /** By ticket, newest first. */
  messages: Record<Ticket["id"], TicketMessage[]>;
  /** Tickets with an unread answer, by store; a store without any has no entry. */
  unreadTickets: Record<number, Ticket["id"][]>;
  categories: EntityState<TicketCategory, number>;
  subcategories: EntityState<TicketCategory, number>;
  tags: EntityState<TicketTag, number>;
};

declare module "@/core/state" {
  interface RootState {
    tickets: TicketsState;
  }
}

const categoriesAdapter = createEntityAdapter<TicketCategory>();
const tagsAdapter = createEntityAdapter<TicketTag>();

const initialState = (): TicketsState => ({
  ...list.initialState(),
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
    resetTickets: (state) => list.reset(state),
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
    builder
      .addCase(getTicketsThunk.pending, (state, { meta: { arg } }) => list.ask(state, { page: arg }))
      .addCase(getTicketsThunk.fulfilled, (state, { payload: { tickets, pagination } }) => {
        const { current, total } = pagination;
        if (list.take(state, { page: current }, tickets)) state.lastPage = current >= total;
        for (const { id } of tickets) state.messages[id] ??= [];
      })
      .addCase(createTicketThunk.fulfilled, (state, { payload }) => list.addFirst(state, payload.ticket))
      .addCase(getMessagesThunk.fulfilled, (state, { payload, meta: { arg } }) => {
        state.messages[arg] = [...payload].reverse();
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
      })
      .addCase(logout, initialState)
      .addCase(checkAuthorizationFailure, initialState)
      .addMatcher(
        isAnyOf(getTicketThunk.fulfilled, closeTicketThunk.fulfilled, rateTicketThunk.fulfilled),
        (state, { payload }) => list.add(state, payload),
      );
  },
});

export const { reducer: tickets } = slice;
export const { resetTickets, setUnreadTicket, deleteUnreadTicket } = slice.actions;

export const ticketsSelectors = list.adapter.getSelectors((state: RootState) => state.tickets.tickets);
export const ticketCategoriesSelectors = categoriesAdapter.getSelectors((state: RootState) => state.tickets.categories);
export const ticketSubcategoriesSelectors = categoriesAdapter.getSelectors(
  (state: RootState) => state.tickets.subcategories,
);
export const ticketTagsSelectors = tagsAdapter.getSelectors((state: RootState) => state.tickets.tags);
