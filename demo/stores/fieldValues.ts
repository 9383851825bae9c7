import type { Random } from "../base/random";
import type { Store } from "../base/store";
import { fields } from "./fields";
import type { FieldValue } from "./order";

/** Changes the values of the additional fields of an order, a client or an address. One without an id is a new value. */
export function changeValues(values: FieldValue[], changes: Partial<FieldValue>[]) {
  for (const { id, field_id = 0, value = null } of changes) {
    const held = values.find((one) => one.id === id);
    if (held) held.value = value;
    else values.push({ id: Math.max(0, ...values.map(({ id }) => id)) + 1, field_id, value });
  }
}

/**
 * Makes sample values for the store's own fields with these `destinies`. `share` is the chance of each to be filled in.
 */
export function valueMaker(store: Store, destinies: number[]) {
  const own = fields
    .all(store)
    .filter((one) => one.active && !one.system_name && one.examples.length && destinies.includes(one.destiny));
  return (random: Random, share: number): FieldValue[] =>
    own
      .filter(() => random.chance(share))
      .map(({ id, examples }, index) => ({
        id: index + 1,
        field_id: id,
        value: examples[random.integer(0, examples.length - 1)] ?? "",
      }));
}
