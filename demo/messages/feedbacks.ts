/*
 * Seeds 220 reviews for the store and sets rules that the review routes rely on: moodOf splits
 * ratings into two moods, and a seeded chat_id is null exactly when the comment is empty. Each
 * review is drawn field by field, then talkOf derives its chat from the finished fields, so
 * messages, state and answer_state agree. The chat routes later change these records in place.
 */
import { many, records } from "../base/collection";
import { daysAgo } from "../base/random";
import type { Store } from "../base/store";
import { clients } from "../stores/clients";
import { marketplacesOf } from "../stores/dictionaries";
import { pictures, products } from "../stores/products";
import type { Message } from "./chat";
import { reviewTexts } from "./reviewTexts";

/** A buyer's review of a product on a marketplace. */
export interface Feedback {
  id: number;
  product_id: number;
  title: string;
  image: string | null;
  rating: number;
  main_rating: number | null;
  message_body: string;
  answer_state: boolean;
  generated_by_ai: boolean;
  /**
   * Sending an answer sets completed, and reading the chat turns new into viewed.
   */
  state: "new" | "viewed" | "completed" | "rejected";
  /** A text, as in the real service. */
  was_viewed: "true" | "false";
  user_name: string;
  sales_channel_id: number;
  chat_id: number | null;
  /** The messages of its chat, oldest first. */
  messages: Message[];
  created_at: string;
}

/** Newest first. Reviews without a comment have no chat and can't be answered. */
export const feedbacks = records<Feedback>("feedbacks", ({ store, random }) => {
  // Only the first two marketplaces have reviews.
  const channels = marketplacesOf(store).slice(0, 2);
  const customers = clients.all(store);
  // If a product has several pictures, the last one wins.
  const images = new Map(pictures.all(store).map((picture) => [picture.product_id, picture.medium_url]));
  const reviewed = products.all(store).filter(({ id }) => id % 37 === 1);
  return many(220, (id) => {
    const product = reviewed[random.integer(0, reviewed.length - 1)];
    const isNew = id <= 24;
    // Every sixth of the new reviews is bad and has a comment.
    const isUrgent = isNew && id % 6 === 2;
    // The repeats are weights: 11 of the 14 entries are good ratings. The other three can make
    // further new reviews bad by chance.
    const rating = isUrgent ? random.pick([1, 2, 3]) : random.pick([5, 5, 5, 5, 5, 5, 5, 5, 4, 4, 4, 3, 2, 1]);
    const isWordless = !isUrgent && random.chance(0.3);
    const message_body = isWordless ? "" : random.pick(reviewTexts[store.language][moodOf(rating)].reviews);
    const state = isNew ? "new" : random.pick(["completed", "completed", "completed", "viewed", "rejected"] as const);
    // For created_at, review 3 gets a value from 2.01 to 3 and review 4 one from 3.01 to 4, so the
    // dates never break the order of the ids.
    const review = {
      id,
      product_id: product?.id ?? 0,
      title: product?.title ?? store.account.title,
      image: id % 15 === 4 ? null : (images.get(product?.id ?? 0) ?? null),
      rating,
      main_rating: random.chance(0.2) ? random.integer(1, 5) : null,
      message_body,
      answer_state: state === "completed" && message_body !== "",
      generated_by_ai: random.chance(0.3),
      state,
      was_viewed: isNew ? "false" : "true",
      user_name: customers[random.integer(0, customers.length - 1)]?.name ?? "",
      sales_channel_id: channels[random.integer(0, channels.length - 1)]?.id ?? 1,
      chat_id: message_body ? 1_000_000 + id : null,
      created_at: daysAgo(id - random.integer(0, 99) / 100),
    } satisfies Omit<Feedback, "messages">;
    return { ...review, messages: talkOf(review, store.language) };
  });
});

/**
 * Three stars still count as bad, 4 and 5 as good.
 */
export const moodOf = (rating: number) => (rating > 3 ? "good" : "bad");

/** The messages of a review's chat. The first one is the review itself. */
function talkOf(review: Omit<Feedback, "messages">, language: Store["language"]): Message[] {
  const { chat_id, message_body, answer_state, rating, created_at } = review;
  if (chat_id === null) return [];
  // Message ids are the chat's id times ten plus the position: chat 1000005 starts at 10000050.
  const written = {
    id: chat_id * 10,
    chat_id,
    owner_type: "client",
    owner_id: null,
    channel_handle: "feedback",
    message_body,
    status: "complete" as const,
    attachments: [],
    created_at,
  };
  if (!answer_state) return [written];
  // Dated one hour after the review. The spread below lays these fields over the first message, so
  // chat_id, channel_handle, status and attachments stay the same.
  const answer = {
    id: chat_id * 10 + 1,
    owner_type: "manager",
    owner_id: 1,
    message_body: reviewTexts[language][moodOf(rating)].answer,
    created_at: new Date(Date.parse(created_at) + 3_600_000).toISOString(),
  };
  return [written, { ...written, ...answer }];
}
