/*
 * Serves the reviews through three groups of routes that share the feedbacks records: lists and
 * ratings for the admin API, the chat in which a review is answered, and totals by state. The
 * admin and totals routes only read, while the two chat POST routes change a review in place and
 * then call tellCounts, so that subscribers get fresh numbers. Admin routes name a review by its
 * id, chat routes by its chat_id.
 */
import { fieldErrors, notFound } from "../base/failures";
import { hostOf } from "../base/hosts";
import { found, listIn, pageOf, sorted } from "../base/paging";
import { createRandom } from "../base/random";
import { refusals } from "../base/refusals";
import type { Store } from "../base/store";
import { marketplacesOf } from "../stores/dictionaries";
import { adminRoutes, needs } from "../stores/session";
import { type Feedback, feedbacks, moodOf } from "./feedbacks";
import { tellCounts } from "./newMessages";
import { reviewTexts } from "./reviewTexts";
import { messageRoutes } from "./session";

/** Reviews in the store's own admin API. */
export const feedbackRoutes = adminRoutes();

feedbackRoutes.get("/mobile/feedbacks.json", (context) => {
  const { search, sales_channel_id, comments, state, sort_by, order } = context.req.query();
  // Query values are text, so they become numbers before the comparison with rating. An empty list
  // filters nothing.
  const ratings = listIn(context, "rating").map(Number);
  const matching = found(feedbacks.all(context.var.store), search, (feedback) => [
    feedback.title,
    feedback.message_body,
    feedback.user_name,
  ])
    .filter((feedback) => !sales_channel_id || feedback.sales_channel_id === Number(sales_channel_id))
    .filter(({ rating }) => !ratings.length || ratings.includes(rating))
    .filter(({ message_body }) => comments !== "withComments" || message_body !== "")
    .filter((feedback) => !state || feedback.state === state);
  const inOrder = sorted(matching, sort_by === "rating" ? "rating" : "created_at", order ?? "desc");
  return context.json({ feedbacks: pageOf(context, inOrder).map(shown) });
});

// The id matches digits only, so the ratings paths registered further down don't end up here.
feedbackRoutes.get("/mobile/feedbacks/:id{\\d+}", ({ var: { store }, req, json }) =>
  json(shown(feedbacks.get(store, req.param("id")))),
);

const shown = ({ messages: _, ...feedback }: Feedback) => feedback;

feedbackRoutes.get("/mobile/feedbacks/:id{\\d+}/generate_ai_message.json", ({ var: { store }, req, json }) => {
  const { rating, user_name } = feedbacks.get(store, req.param("id"));
  const wishes = req.query("user_instructions") ?? "";
  // The text is the fixed answer for the rating's mood, with the user's wishes appended unchanged.
  // The trim removes the space left over when there are none.
  return json({ result: `${user_name}! ${reviewTexts[store.language][moodOf(rating)].answer} ${wishes}`.trim() });
});

/** The store's average rating on each marketplace. An empty text for a marketplace without reviews. */
feedbackRoutes.get("/mobile/feedbacks/sales_channels_ratings.json", ({ var: { store }, json }) =>
  json(
    marketplacesOf(store).map(({ id, key, title }) => {
      const ratings = feedbacks.all(store).flatMap((one) => (one.sales_channel_id === id ? one.rating : []));
      // Only one closing zero goes: 4.5 becomes "4.50" and then "4.5", while 4 ends as "4.0". The
      // check on length keeps averageOf from dividing zero by zero.
      const valuation = ratings.length ? averageOf(ratings).toFixed(2).replace(/0$/, "") : "";
      return { id, sales_channel_id: id, name: title, sales_channel_type: key, valuation };
    }),
  ),
);

const averageOf = (numbers: number[]) => numbers.reduce((sum, number) => sum + number, 0) / numbers.length;

feedbackRoutes.get("/mobile/feedbacks/products_ratings.json", (context) => {
  const { search, sales_channel_id, period, order } = context.req.query();
  // A band is a whole number of stars: 4.7 belongs to 4, and only an average that rounds to 5.0
  // belongs to 5.
  const bands = listIn(context, "rating").map(Number);
  const matching = found(ratingsOf(context.var.store, period), search, ({ title }) => [title])
    .filter((product) => !sales_channel_id || product.sales_channel_id === Number(sales_channel_id))
    .filter(({ rating }) => !bands.length || bands.includes(Math.floor(rating.current)))
    .sort((a, b) => (a.rating.current - b.rating.current) * (order === "desc" ? -1 : 1));
  return context.json({ products: pageOf(context, matching) });
});

/** The average rating of each product. */
function ratingsOf(store: Store, period = "") {
  const reviews = new Map<number, Feedback[]>();
  for (const feedback of feedbacks.all(store)) {
    reviews.set(feedback.product_id, [...(reviews.get(feedback.product_id) ?? []), feedback]);
  }
  return [...reviews].flatMap(([id, list]) => {
    // The first review of the group gives the product its title, image and marketplace.
    const [latest] = list;
    if (!latest) return [];
    const average = averageOf(list.map(({ rating }) => rating));
    // Ratings 5, 4 and 4 average 4.333, which times ten rounds to 43, so current is 4.3. The
    // dynamic is drawn, not calculated: its seed is product and period, and a drawn 3 gives "0.3".
    return {
      id,
      title: latest.title,
      image: latest.image,
      rating: { current: Math.round(average * 10) / 10 },
      dynamic: (createRandom(`${id} ${period}`).integer(-5, 5) / 10).toFixed(1),
      feedbacks_count: list.length,
      sales_channel_id: latest.sales_channel_id,
      external_link: `http://${hostOf("outside")}/products/${id}`,
    };
  });
}

/** Version 3 of the messaging service's dialog API, for answers to reviews. */
export const feedbackChatRoutes = messageRoutes();

// A missing id turns into NaN, which equals no chat_id, so the request ends in notFound.
feedbackChatRoutes.get("/chats/messages", ({ var: { store }, req, json }) =>
  json(feedbackOf(store, Number(req.query("id"))).messages),
);

feedbackChatRoutes.post("/chats/send_message", async ({ var: { store, user }, req, json }) => {
  const { id, body, message_body_generated_by_ai } = await req.json();
  const feedback = feedbackOf(store, id);
  if (!body?.trim()) throw fieldErrors({ body: [refusals[store.language].empty] });
  // A review takes one answer: the first sets it to completed, and the next is refused here.
  if (["completed", "rejected"].includes(feedback.state)) {
    throw fieldErrors({ chat: [refusals[store.language].chatClosed] });
  }
  const generated_by_ai = Boolean(message_body_generated_by_ai);
  // Must precede tellCounts, or a new review would still be counted as new.
  Object.assign(feedback, { state: "completed", was_viewed: "true", answer_state: true, generated_by_ai });
  tellCounts(store);
  // Ids continue the numbering of talkOf: chat 1000030 has the review as 10000300, and the answer
  // becomes 10000301. The length is therefore read before the push.
  const message = {
    id: id * 10 + feedback.messages.length,
    chat_id: id,
    owner_type: "manager",
    owner_id: user.id,
    channel_handle: "feedback",
    message_body: body,
    status: "complete" as const,
    attachments: [],
    created_at: new Date().toISOString(),
  };
  feedback.messages.push(message);
  return json(message);
});

feedbackChatRoutes.post("/chats/mark_messages_as_readed", async ({ var: { store }, req, json }) => {
  const feedback = feedbackOf(store, (await req.json()).id);
  feedback.was_viewed = "true";
  // Only a new review moves on to viewed; completed and rejected ones keep their state.
  if (feedback.state === "new") feedback.state = "viewed";
  tellCounts(store);
  return json({});
});

function feedbackOf(store: Store, chatId: number): Feedback {
  const feedback = feedbacks.all(store).find(({ chat_id }) => chat_id === chatId);
  if (!feedback) throw notFound();
  return feedback;
}

export const feedbackTotals = messageRoutes();

feedbackTotals.get("/totals", needs("backoffice_marketplaces"), ({ var: { store }, json }) => {
  const all = feedbacks.all(store);
  const count = (matches: (feedback: Feedback) => boolean) => all.filter(matches).length;
  const isNew = ({ state }: Feedback) => state === "new";
  // new_good and new_bad add up to new, since moodOf knows two moods. The three states can add up
  // to less than all, because rejected reviews have no number of their own.
  return json({
    new: count(isNew),
    new_good: count((feedback) => isNew(feedback) && moodOf(feedback.rating) === "good"),
    new_bad: count((feedback) => isNew(feedback) && moodOf(feedback.rating) === "bad"),
    all: all.length,
    viewed: count(({ state }) => state === "viewed"),
    completed: count(({ state }) => state === "completed"),
  });
});
