/** The lists that records hold. */
const lists = new Set([
  "attachments",
  "category_ids",
  "characteristics",
  "client_tags",
  "collections_ids",
  "discounts",
  "fields_values",
  "image_ids",
  "images",
  "marking_codes",
  "messages",
  "option_names",
  "option_values",
  "order_changes",
  "order_ids_cache",
  "order_lines",
  "product_bundle_components",
  "properties",
  "variants",
  "video_links",
]);

/** Services may write null for a record's empty list. Everywhere else null is a value. */
export function fillLists<Answer>(answer: Answer): Answer {
  if (typeof answer !== "object" || answer === null) return answer;
  const record = answer as Record<string, unknown>;
  for (const name in record) {
    if (record[name] === null && lists.has(name)) record[name] = [];
    else fillLists(record[name]);
  }
  return answer;
}
