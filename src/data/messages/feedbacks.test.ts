/** @jest-environment node */
import { state as demo } from "../../../demo/base/state";
import { openDemoStore } from "../../../scripts/demoStore";
import {
  feedbackMessagesByChatIdSelector,
  feedbackRecord,
  feedbacks,
  feedbacksList,
  generateAIMessage,
  getFeedback,
  getFeedbackChatMessages,
  getFeedbacks,
  getFeedbackTotals,
  markFeedbackMessagesAsRead,
  sendFeedbackMessage,
} from "./feedbacks";
import { getProductsRatings, productsRatings, productsRatingsList } from "./productsRatings";

test("a review that was read no longer counts as new, and is answered once", async () => {
  const { dispatch, getState } = openDemoStore({ feedbacks });
  const before = await dispatch(getFeedbackTotals());
  const loadNew = () => dispatch(getFeedbacks({ page: 1, state: "new", comments: "withComments", rating: [1, 2, 3] }));
  await loadNew();
  const [review] = feedbacksList.browsed.rows(getState());
  const { id = 0, chat_id, message_body } = review ?? {};
  if (!chat_id) throw new Error("The review can't be answered");

  await dispatch(markFeedbackMessagesAsRead(chat_id));
  expect(await dispatch(getFeedbackTotals())).toMatchObject({ new: before.new - 1, new_bad: before.new_bad - 1 });
  expect(feedbacksList.browsed.doubtedPage(getState())).toBe(1);
  await loadNew();
  expect(feedbacksList.browsed.rows(getState()).map((one) => one.id)).not.toContain(id);
  const { result } = await dispatch(generateAIMessage({ feedbackId: id, user_instructions: "Be brief." }));
  const answer = { id: chat_id, body: result ?? "", message_body_generated_by_ai: true, rejected: false } as const;
  await dispatch(sendFeedbackMessage(answer));
  await dispatch(getFeedbackChatMessages({ id: chat_id }));
  const shown = feedbackMessagesByChatIdSelector(getState(), chat_id).map((message) => message.message_body);
  expect(shown).toEqual([result, message_body]);
  expect(feedbackMessagesByChatIdSelector(getState(), undefined)).toEqual([]);

  await dispatch(getFeedback(id));
  expect(feedbackRecord.select(getState(), id)).toMatchObject({ state: "completed", generated_by_ai: true });
  await expect(dispatch(sendFeedbackMessage(answer))).rejects.toMatchObject({ response: { status: 422 } });
});

test("search results are separate from the list, which can be sorted", async () => {
  const { dispatch, getState } = openDemoStore({ feedbacks });
  await dispatch(getFeedbacks({ page: 1, sort_by: "rating", order: "asc", search: null }));
  const ratings = feedbacksList.browsed.rows(getState()).map(({ rating }) => Number(rating));
  expect(ratings).toEqual([...ratings].sort());
  await dispatch(getFeedbacks({ page: 1, search: "crack" }));
  const found = feedbacksList.found.rows(getState());
  expect(found.every((review) => review.message_body?.includes("crack"))).toBe(true);
  expect([found.length > 0, feedbacksList.browsed.rows(getState()).length]).toEqual([true, 20]);
});

test("without the right to marketplaces there are no reviews", async () => {
  const { dispatch, getState } = openDemoStore({ feedbacks });
  const permissions = demo.stores.mugs?.permissions ?? {};
  Object.assign(permissions, { owner: false, shop_admin: false, backoffice_marketplaces: false });
  await expect(dispatch(getFeedbackTotals())).rejects.toBeDefined();
  expect(getState().feedbacks.noAccess).toBe(true);
  permissions.backoffice_marketplaces = "read";
  await dispatch(getFeedbackTotals());
  expect(getState().feedbacks.noAccess).toBe(false);
});

test("the ratings of products are filtered by stars", async () => {
  const { dispatch, getState } = openDemoStore({ productsRatings });
  await dispatch(getProductsRatings({ page: 1, rating: [3, 4], order: "desc" }));
  const ratings = productsRatingsList.browsed.rows(getState()).map(({ rating }) => Number(rating.current));
  expect(ratings).toEqual([...ratings].sort().reverse());
  expect([Math.max(...ratings) < 5, Math.min(...ratings) >= 3]).toEqual([true, true]);
});
