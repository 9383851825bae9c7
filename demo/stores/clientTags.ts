/*
 * Keeps each store's client tags, starting from a fixed set in the store's language, joins them to
 * clients and checks the text of new or changed ones.
 */
import { records } from "../base/collection";
import { fieldErrors } from "../base/failures";
import { refusals } from "../base/refusals";
import type { Store } from "../base/store";
import type { Client } from "./clients";

/**
 * Ids follow the order of this list, from 1 to 9. One of the odd clients in `clients.ts` pins tag
 * 3, so moving entries changes what it shows.
 */
export const clientTags = records("clientTags", ({ text }) =>
  [
    [text("Regular", "Постоянный"), "green"],
    [text("Wholesale", "Оптовик"), "blue"],
    [text("Call before delivery", "Звонить перед доставкой"), "orange"],
    [text("Did not pick up an order", "Не забрал заказ"), "red"],
    ["VIP", "deep-purple"],
    [text("Blogger", "Блогер"), "purple"],
    [text("Friend of the house", "Свой человек"), "yellow"],
    // An unknown colour, which the app shows as orange.
    [text("Christmas fair", "Новогодняя ярмарка"), "silver"],
    [
      text(
        "Asks for a receipt on paper, and for a second one for the accounts department",
        "Просит бумажный чек, а ещё один отдельно для бухгалтерии",
      ),
      "#7F8A94 tag",
    ],
  ].map(([label = "", color = ""], index) => ({ id: index + 1, text: label, color })),
);

/** The client's tags; one of them may be pinned. */
export const tagsOf = (store: Store, { tag_ids, attached_tag_id }: Client) =>
  tag_ids
    .flatMap((id) => clientTags.find(store, id) ?? [])
    .map((tag) => ({ ...tag, attached: tag.id === attached_tag_id }));

/** Refuses a text that is empty or already taken. */
export function tagFrom(store: Store, { text = "", color = "" }: Record<string, string>, ownId?: number) {
  const { empty, taken } = refusals[store.language];
  // Case and outer spaces don't count: " vip " is refused if "VIP" exists. `ownId` leaves out the
  // tag being changed.
  const isTaken = clientTags
    .all(store)
    .some((tag) => tag.id !== ownId && tag.text.toLowerCase() === text.trim().toLowerCase());
  if (!text.trim() || isTaken) throw fieldErrors({ text: [isTaken ? taken : empty] });
  // Stored trimmed but with its case kept; a colour that was not sent becomes an empty string.
  return { text: text.trim(), color };
}
