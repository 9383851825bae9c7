import type { FieldValue } from "./order";

/** Fills in the additional fields of an order, a client or an address. */
export function changeValues(values: FieldValue[], changes: Partial<FieldValue>[]) {
  for (const { field_id = 0, value = null } of changes) {
    const held = values.find((one) => one.field_id === field_id);
    if (held) held.value = value;
    else values.push({ id: Math.max(0, ...values.map(({ id }) => id)) + 1, field_id, value });
  }
}
