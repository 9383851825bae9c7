import type { Feedback } from "@/data/messages/feedbacks";
import type { TrendType } from "./FeedbackCard";

export type AnswerState = "answered" | "noAnswer";

/** Without a comment there is nothing to answer. */
export function answerStateOf({ message_body, answer_state }: Feedback): AnswerState | undefined {
  if (!message_body) return undefined;
  return answer_state === true ? "answered" : "noAnswer";
}

/** Where the rating has gone from the one before. */
export function ratingTrendOf({ rating, main_rating }: Feedback): { value: number; type: TrendType } | undefined {
  if (main_rating === null || main_rating === undefined) return undefined;
  return { value: main_rating, type: trendTypeOf(Number(rating) - main_rating) };
}

export function trendTypeOf(change: number): TrendType {
  if (change > 0) return "up";
  return change < 0 ? "down" : "nothing";
}
