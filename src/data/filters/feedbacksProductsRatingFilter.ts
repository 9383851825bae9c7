/*
 * Holds the filter of the product ratings, its defaults, and the rows offered for rating and
 * period. The defaults set no condition and sort by rating in ascending order, so the lowest
 * ratings come first. A condition that isn't set is null, or an empty list in the case of ratings.
 */
import type { FeedbackChannel } from "@/core/dictionaries";
import { strings } from "@/texts/strings";
import { SortTypes } from "../lists/sortTypes";

export const FeedbacksProductsRatingsPeriods = { WEEK: "week", MONTH: "month" } as const;
export type FeedbacksProductsRatingsPeriods =
  (typeof FeedbacksProductsRatingsPeriods)[keyof typeof FeedbacksProductsRatingsPeriods];

export const FeedbacksProductsRatingSort = { Rating: "rating" } as const;
export type FeedbacksProductsRatingSort =
  (typeof FeedbacksProductsRatingSort)[keyof typeof FeedbacksProductsRatingSort];

export type FeedbacksProductsRatingFilter = {
  sales_channel_id: FeedbackChannel["id"] | null;
  /** Ranges of the average: 4 means 4 to 4.9. */
  rating: number[];
  period: FeedbacksProductsRatingsPeriods | null;
  search: string | null;
  sort_by: FeedbacksProductsRatingSort;
  order: SortTypes;
};

export const feedbacksProductsRatingDefaults: FeedbacksProductsRatingFilter = {
  sales_channel_id: null,
  rating: [],
  period: null,
  search: null,
  sort_by: FeedbacksProductsRatingSort.Rating,
  order: SortTypes.ASC,
};

/**
 * An id stands for a whole step of the average: 4.3 belongs to id 4, while 5 has no range above
 * it. The labels are written out here with a decimal comma, not taken from the texts.
 */
export const feedbackProductRatingOptions = [
  { id: 5, label: "5" },
  { id: 4, label: "4 – 4,9" },
  { id: 3, label: "3 – 3,9" },
  { id: 2, label: "2 – 2,9" },
  { id: 1, label: "1 – 1,9" },
];

const { period } = strings.feedback.productRating;

/**
 * A period's value is also the key of its title, so a new period needs a text under the same key.
 */
export const feedbacksProductsRatingsPeriods = [
  { key: null, title: period.all },
  ...Object.values(FeedbacksProductsRatingsPeriods).map((key) => ({ key, title: period[key] })),
];
