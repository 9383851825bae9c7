import { createEntityAdapter, createSlice, type EntityState, type PayloadAction } from "@reduxjs/toolkit";
import { entitySelectors } from "@/core/entitySelectors";
import { MESSENGERS_DOMAIN } from "@/core/requests/addresses";
import type { Query } from "@/core/requests/query";
import { asList, createThunk, type RequestMeta, withFields } from "@/core/requests/requests";
import type { RootState } from "@/core/state";
import { createSteadySelector } from "../lists/createSteadySelector";
import { noteNoAccess } from "../lists/noteNoAccess";
import { createRecords, type RecordsState } from "../lists/records";
import type { Message } from "./chat";
import { createMessengersThunk } from "./withToken";

/** A buyer's review of a product on a marketplace. */
export interface Feedback {
  id: number;
  /** The product's title, as `image` is its picture. */
  title: string;
  image?: string | null;
  /** 1 to 5 stars. */
  rating: number | string;
  /** A second rating, with which `rating` is compared. */
  main_rating?: number | null;
  message_body?: string | null;
  answer_state?: boolean;
  generated_by_ai?: boolean;
  /** One of `FeedbackStates` or "rejected". */
  state: string;
  /** The text "false" if the review is unread. */
  was_viewed?: string | boolean | null;
  user_name?: string | null;
  sales_channel_id: number;
  /** The chat for answers. Missing if the review can't be answered. */
  chat_id?: number | null;
  created_at: string;
}

interface FeedbackTotals {
  new: number;
  new_good: number;
  new_bad: number;
  all: number;
  viewed: number;
  completed: number;
}

/** The screens show a failure themselves. After a sent answer a toast would look as if that had failed. */
const shownInPlace: RequestMeta = { isBackground: true };

export const [getFeedbackTotals, getFeedbackTotalsThunk] = createMessengersThunk<void, FeedbackTotals>(
  "feedbacks/getFeedbackTotals",
  () => ({ url: `${MESSENGERS_DOMAIN}/api/my_orders/feedbacks/totals`, meta: shownInPlace }),
);

/** A page of reviews that match the text `search` or the feedbacks filter. */
export const [getFeedbacks, getFeedbacksThunk] = createThunk<
  Query & { page: number; search?: string | null },
  Feedback[],
  { feedbacks: Feedback[] }
>(
  "feedbacks/getFeedbacks",
  (query) => ({ url: "~mobile/feedbacks.json", about: "feedbacks", params: query }),
  ({ feedbacks }) => asList(feedbacks),
);

export const [getFeedback, getFeedbackThunk] = createThunk<Feedback["id"], Feedback>("feedbacks/getFeedback", (id) => ({
  url: `~mobile/feedbacks/${id}.json`,
  about: `feedbacks/${id}`,
  meta: shownInPlace,
}));

/** Generates a suggested reply. */
export const [generateAIMessage] = createThunk<
  { feedbackId: Feedback["id"]; user_instructions?: string },
  { result?: string | null }
>("feedbacks/generateAIMessage", ({ feedbackId, ...query }) => ({
  url: `~mobile/feedbacks/${feedbackId}/generate_ai_message.json`,
  params: query,
  meta: { skipRetry: true },
}));

export const [getFeedbackChatMessages, getFeedbackChatMessagesThunk] = createMessengersThunk<
  { id: number; isBackground?: boolean },
  Message[]
>(
  "feedbacks/getChatMessages",
  ({ id, isBackground }) => ({
    url: "+chats/messages",
    about: `feedbackMessages/${id}`,
    params: { id },
    meta: { isBackground },
  }),
  asList,
);

export const [sendFeedbackMessage, sendFeedbackMessageThunk] = createMessengersThunk<
  { id: number; body: string; message_body_generated_by_ai: boolean; rejected: false },
  Message
>(
  "feedbacks/sendMessage",
  (message) => ({
    url: "+chats/send_message",
    about: `feedbackMessages/${message.id}`,
    method: "POST",
    data: message,
  }),
  withFields("id"),
);

export const [markFeedbackMessagesAsRead, markFeedbackMessagesAsReadThunk] = createMessengersThunk<number>(
  "feedbacks/markMessagesAsRead",
  (id) => ({
    url: "+chats/mark_messages_as_readed",
    method: "POST",
    data: { id },
    meta: { isBackground: true },
  }),
);

interface FeedbacksState extends RecordsState<Feedback> {
  /** There are new reviews. */
  badge: boolean;
  totals: FeedbackTotals;
  /** The messages of all reviews that were opened. */
  messages: EntityState<Message, number>;
}

declare module "@/core/state" {
  interface RootState {
    feedbacks: FeedbacksState;
  }
}

const records = createRecords<Feedback>("feedbacks", (state) => state.feedbacks, {
  rechecks: true,
  sortedBy: "sort_by",
});
const messagesAdapter = createEntityAdapter<Message>();

const initialState = (): FeedbacksState => ({
  ...records.initialState(),
  badge: false,
  totals: { new: 0, new_good: 0, new_bad: 0, all: 0, viewed: 0, completed: 0 },
  messages: messagesAdapter.getInitialState(),
});

const slice = createSlice({
  name: "feedbacks",
  initialState,
  reducers: {
    setFeedbackBadge(state, { payload }: PayloadAction<boolean>) {
      state.badge = payload;
    },
  },
  extraReducers: (builder) => {
    records.follow(builder, { pages: getFeedbacksThunk, opened: getFeedbackThunk });
    builder
      .addCase(getFeedbackTotalsThunk.fulfilled, (state, { payload }) => {
        state.totals = payload;
        state.noAccess = false;
      })
      .addCase(getFeedbackTotalsThunk.rejected, noteNoAccess)
      .addCase(getFeedbackChatMessagesThunk.fulfilled, (state, { payload }) => {
        messagesAdapter.upsertMany(state.messages, payload);
      })
      .addCase(markFeedbackMessagesAsReadThunk.fulfilled, (state, { meta: { arg } }) =>
        changeByChat(state, arg, { was_viewed: "true" }),
      )
      .addCase(sendFeedbackMessageThunk.fulfilled, (state, { payload, meta: { arg } }) => {
        messagesAdapter.upsertOne(state.messages, payload);
        changeByChat(state, arg.id, { answer_state: true });
      });
  },
});

function changeByChat(state: FeedbacksState, chatId: number, changes: Partial<Feedback>) {
  const feedback = Object.values(state.records).find(({ chat_id }) => chat_id === chatId);
  if (feedback) records.change(state, feedback.id, changes);
}

export const { reducer: feedbacks } = slice;
export const { setFeedbackBadge } = slice.actions;

export const feedbacksList = records.searchable({
  filter: ({ filters }) => filters.feedbacks,
  load: (page, filter) => getFeedbacks({ page, ...filter }),
  find: (page, search) => getFeedbacks({ page, search }),
});

export const feedbackRecord = records.single(getFeedback);

/** The messages of one review's chat, newest first. */
export const feedbackMessagesByChatIdSelector = createSteadySelector(
  [entitySelectors((state) => state.feedbacks.messages).selectAll, (_: RootState, chatId?: number | null) => chatId],
  (messages, chatId) =>
    messages
      .filter((message) => message.chat_id === chatId)
      .sort((a, b) => Date.parse(b.created_at) - Date.parse(a.created_at) || b.id - a.id),
);
