import type { Field } from "@/core/dictionaries";
import { AVAILABLE_FIELDS, type FieldValue } from "@/data/fields";

/** A form's entry for one of the store's own fields: as the server sent it, or still without a value. */
export type FieldEntry = Omit<FieldValue, "value"> & { value?: FieldValue["value"] };

export const canVisibleField = ({ type }: Pick<Field, "type">) => AVAILABLE_FIELDS.includes(type);

// Ticks are stored as strings, like all values of these fields.
export const formatBoolean = (value: unknown) => (value ? "1" : "0");
export const transformBoolValue = (value: unknown) => value === "1";

/** Appends an entry for each field that has none. Without a value or null, an input would show an earlier value. */
export const completeEntries = (entries: readonly FieldEntry[], fields: readonly Field[]): FieldEntry[] => [
  ...entries.map((entry) => ({ ...entry, value: entry.value ?? null })),
  ...fields
    .filter(({ id }) => !entries.some(({ field_id }) => field_id === id))
    .map(({ id }) => ({ field_id: id, value: null })),
];

export const existAllAdditionalFieldsInFormData = (
  entries: readonly FieldEntry[],
  all: readonly Pick<FieldEntry, "field_id">[],
) => all.every(({ field_id }) => entries.some((entry) => entry.field_id === field_id));
