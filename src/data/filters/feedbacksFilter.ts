/*
 * Describes how the list of feedbacks is filtered and sorted, and builds the rows of choices for
 * it. The defaults set no condition and put the newest first. The keys and ids of the rows are
 * values that the filter can hold, with null for no condition, so the rows and the filter type
 * must change together.
 */
import type { FeedbackChannel } from "@/core/dictionaries";
import { strings } from "@/texts/strings";
import { SortTypes } from "../lists/sortTypes";
import { FeedbackStates } from "../messages/feedbackStates";

export const FeedbacksSort = { Rating: "rating", Date: "created_at" } as const;
export type FeedbacksSort = (typeof FeedbacksSort)[keyof typeof FeedbacksSort];

export type FeedbacksFilter = {
  sales_channel_id: FeedbackChannel["id"] | null;
  /** Stars. */
  rating: number[];
  comments: "withComments" | null;
  state: FeedbackStates | null;
  search: string | null;
  sort_by: FeedbacksSort;
  order: SortTypes;
};

export const feedbacksDefaults: FeedbacksFilter = {
  sales_channel_id: null,
  rating: [],
  comments: null,
  state: null,
  search: null,
  sort_by: FeedbacksSort.Date,
  order: SortTypes.DESC,
};

const { sortFields, state, options } = strings.feedback.list;

/**
 * The values double as keys of the texts: "created_at" takes its title from sortFields.created_at.
 * A new sort therefore needs a text under the same key.
 */
export const feedbacksSorts = Object.values(FeedbacksSort).map((id) => ({ id, title: sortFields[id] }));

export const feedbackCommentTypes = [
  { key: null, title: strings.all },
  { key: "withComments" as const, title: strings.withComment },
];

export const feedbackRatingOptions = ([5, 4, 3, 2, 1] as const).map((id) => ({ id, label: options.star[id] }));

export const feedbacksStates = [
  { key: null, title: state.all },
  ...Object.values(FeedbackStates).map((key) => ({ key, title: state[key] })),
];

/**
 * The null row comes first and doesn't depend on the argument, so an empty list of channels still
 * gives one row.
 */
export const getFeedbackSalesChannels = (channels: readonly FeedbackChannel[]) => [
  { id: null, title: strings.all },
  ...channels.map(({ id, name, sales_channel_type }) => ({ id, title: name, description: sales_channel_type })),
];
