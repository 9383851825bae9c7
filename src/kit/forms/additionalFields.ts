import type { Field } from "@/core/dictionaries";
import { AVAILABLE_FIELDS, type FieldValue } from "@/data/fields";

/** What a form holds for one of the store's own fields: as the server sent it, or a place for a value to come. */
export type FieldEntry = Omit<FieldValue, "value"> & { value?: FieldValue["value"] };

export const canVisibleField = ({ type }: Pick<Field, "type">) => AVAILABLE_FIELDS.includes(type);

// Ticks are kept as texts, like all values.
export const formatBoolean = (value: unknown) => (value ? "1" : "0");
export const transformBoolValue = (value: unknown) => value === "1";

/** The entries of a form, and after them one for each field that has none. */
export const completeEntries = (entries: readonly FieldEntry[], fields: readonly Field[]): FieldEntry[] => [
  ...entries,
  ...fields
    .filter(({ id }) => !entries.some(({ field_id }) => field_id === id))
    .map(({ id }) => ({ field_id: id, value: undefined })),
];

export const existAllAdditionalFieldsInFormData = (
  entries: readonly FieldEntry[],
  all: readonly Pick<FieldEntry, "field_id">[],
) => all.every(({ field_id }) => entries.some((entry) => entry.field_id === field_id));
