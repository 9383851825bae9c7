import type { Feedback } from "@/data/messages/feedbacks";
import { answerStateOf, ratingTrendOf } from "./feedbackLook";

const review: Feedback = {
  id: 1,
  title: "Mug",
  rating: "5",
  message_body: "Fine",
  state: "new",
  sales_channel_id: 1,
  created_at: "2026-01-01",
};

test.each([
  [{ message_body: "", answer_state: true }, undefined],
  [{ answer_state: undefined }, "noAnswer"],
  [{ answer_state: true }, "answered"],
])("a review with %j is marked as %s", (changes, expected) => {
  expect(answerStateOf({ ...review, ...changes })).toBe(expected);
});

test.each([
  [{ main_rating: null }, undefined],
  [{ main_rating: 3 }, { value: 3, type: "up" }],
  [{ main_rating: 5 }, { value: 5, type: "nothing" }],
  [
    { main_rating: 4, rating: 2 },
    { value: 4, type: "down" },
  ],
  [
    { main_rating: 4, rating: "?" },
    { value: 4, type: "nothing" },
  ],
])("the rating of %j has the trend %j", (changes, expected) => {
  expect(ratingTrendOf({ ...review, ...changes })).toEqual(expected);
});
