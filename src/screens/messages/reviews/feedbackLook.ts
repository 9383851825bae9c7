import type { Feedback } from "@/data/messages/feedbacks";
import type { TrendType } from "./FeedbackCard";

export type AnswerState = "answered" | "noAnswer";

/** Undefined without a comment, since only comments can be answered. */
export function answerStateOf({ message_body, answer_state }: Feedback): AnswerState | undefined {
  if (!message_body) return undefined;
  return answer_state === true ? "answered" : "noAnswer";
}

/** The value of `main_rating`, and whether `rating` is above or below it. */
export function ratingTrendOf({ rating, main_rating }: Feedback): { value: number; type: TrendType } | undefined {
  if (main_rating === null || main_rating === undefined) return undefined;
  return { value: main_rating, type: trendTypeOf(Number(rating) - main_rating) };
}

export function trendTypeOf(change: number): TrendType {
  if (change > 0) return "up";
  return change < 0 ? "down" : "nothing";
}
