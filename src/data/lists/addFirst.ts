import type { EntityAdapter, EntityId, EntityState } from "@reduxjs/toolkit";

/** Adds or replaces a record, and moves it to the top. */
export function addFirst<Entry, Id extends EntityId>(
  adapter: EntityAdapter<Entry, Id>,
  records: EntityState<Entry, Id>,
  entry: Entry,
) {
  adapter.setOne(records, entry);
  const id = adapter.selectId(entry);
  records.ids = [id, ...records.ids.filter((other) => other !== id)];
}
