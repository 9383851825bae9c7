import { isRecord } from "../isRecord";

/** The fields of records that are lists. */
const lists = new Set([
  "attachments",
  "category_ids",
  "characteristics",
  "client_tags",
  "collections_ids",
  "current_period",
  "description_translations",
  "discounts",
  "field_options",
  "fields_values",
  "fulfillment_strategies",
  "image_ids",
  "images",
  "marking_codes",
  "messages",
  "option_names",
  "option_values",
  "order_changes",
  "order_ids_cache",
  "order_lines",
  "previous_period",
  "product_bundle_components",
  "properties",
  "sales_channel_ids",
  "title_translations",
  "variants",
  "video_links",
]);

/** Servers may send null or [null] for an empty list, and null among a list's records. Elsewhere null is a value. */
export function fillLists<Answer>(answer: Answer): Answer {
  if (typeof answer !== "object" || answer === null) return answer;
  if (Array.isArray(answer) && answer.includes(null) && answer.some(isRecord)) {
    answer.splice(0, answer.length, ...answer.filter((entry) => entry !== null));
  }
  const record = answer as Record<string, unknown>;
  for (const name in record) {
    if (lists.has(name) && [record[name]].flat().every((entry) => entry === null)) record[name] = [];
    else fillLists(record[name]);
  }
  return answer;
}
