import type { DeepPartial } from "react-hook-form";
import { isRecord } from "@/core/isRecord";

/** The fields of a form that differ from its record, or undefined if none does. */
export function changesOf<Values>(values: Values, record: Values): DeepPartial<Values> | undefined {
  return differenceOf(values, record) as DeepPartial<Values> | undefined;
}

/** The fields of a form that differ from at least one of several states that its record may have. */
export function changesOfAny<Values>(values: Values, records: readonly Values[]): DeepPartial<Values> | undefined {
  const changes = records.map((record) => changesOf(values, record)).filter((change) => change !== undefined);
  return changes.length > 0 ? Object.assign({}, ...changes) : undefined;
}

/** Applies what was typed to a newer state of the record. `before` is the record that the typing began with. */
export function layOver<Values>(record: Values, typed: Values | DeepPartial<Values>, before: Values): Values {
  return lay(record, typed, before) as Values;
}

/** For a list that is sent whole: the current one, plus the items added here, minus those removed here. */
export const layListOver = <Item>(present: readonly Item[], chosen: readonly Item[], before: readonly Item[]) => [
  ...chosen.filter((item) => present.includes(item) || !before.includes(item)),
  ...present.filter((item) => !chosen.includes(item) && !before.includes(item)),
];

function differenceOf(value: unknown, stored: unknown): unknown {
  if (isOwnFields(value)) {
    const changed = value.filter((entry) => differenceOf(entry, entryOf(stored, entry) ?? only(entry)) !== undefined);
    return changed.length > 0 ? changed : undefined;
  }
  if (isRecord(value)) {
    const changes = Object.entries(value).map(([key, member]) => [key, differenceOf(member, memberOf(stored, key))]);
    const changed = changes.filter(([, change]) => change !== undefined);
    return changed.length > 0 ? Object.fromEntries(changed) : undefined;
  }
  return isSame(value, stored) ? undefined : value;
}

function lay(record: unknown, typed: unknown, before: unknown): unknown {
  if (isOwnFields(typed)) {
    const stored = isOwnFields(record) ? record : [];
    // In the form's order, even if nothing was typed: its inputs and errors are bound to the places of the entries.
    const entries = [
      ...typed.map((entry) => entryOf(stored, entry) ?? only(entry)),
      ...stored.filter((entry) => !entryOf(typed, entry)),
    ];
    return entries.map((entry) => lay(entry, entryOf(typed, entry), entryOf(before, entry) ?? only(entry)));
  }
  const isChanged = differenceOf(typed, before) !== undefined;
  if (isRecord(typed) && (isChanged || isRecord(record))) {
    const keys = new Set([...Object.keys(isRecord(record) ? record : {}), ...Object.keys(typed)]);
    // Null for what the record lacks: with `undefined` the form would keep showing its earlier value.
    return Object.fromEntries(
      [...keys].map((key) => [key, lay(memberOf(record, key) ?? null, typed[key], memberOf(before, key))]),
    );
  }
  if (!isChanged) return record;
  return isPlainList(typed) && isPlainList(record) && isPlainList(before) ? layListOver(record, typed, before) : typed;
}

/** A list of ids or texts, which can be compared directly. */
const isPlainList = (value: unknown): value is unknown[] =>
  Array.isArray(value) && value.every((item) => typeof item !== "object");

const memberOf = (group: unknown, key: string) => (isRecord(group) ? group[key] : undefined);

/** The values of the store's own fields. The server sends them in any order: `field_id` identifies them. */
const isOwnFields = (value: unknown): value is OwnField[] =>
  Array.isArray(value) && value.length > 0 && value.every((entry) => isRecord(entry) && "field_id" in entry);

interface OwnField extends Record<string, unknown> {
  field_id: unknown;
}

const entryOf = (list: unknown, { field_id }: OwnField) =>
  isOwnFields(list) ? list.find((entry) => entry.field_id === field_id) : undefined;

/** The entry of a field that has no value yet. */
const only = ({ field_id }: OwnField) => ({ field_id, value: null });

/** Controls replace a missing value by "", false or an empty list: that isn't a change. */
function isSame(value: unknown, stored: unknown): boolean {
  if (value === undefined || (isNothing(value) && isNothing(stored))) return true;
  if (isNothing(stored) && (value === false || (Array.isArray(value) && value.length === 0))) return true;
  return JSON.stringify(value) === JSON.stringify(stored);
}

const isNothing = (value: unknown) => value === undefined || value === null || value === "";
