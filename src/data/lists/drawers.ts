import type { EntityId } from "@reduxjs/toolkit";

/**
 * Records by their ids, in three hundred drawers: whatever changes one copies its drawer, not all that are known. The last digit
 * doesn't count, so that a page of new records lies in few drawers.
 */
export type Drawers<Entry> = Record<EntityId, Record<EntityId, Entry>>;

export const recordIn = <Entry>(drawers: Drawers<Entry>, id: EntityId): Entry | undefined =>
  drawers[drawerOf(id)]?.[id];

export const allIn = <Entry>(drawers: Drawers<Entry>): Entry[] =>
  Object.values(drawers).flatMap((drawer) => Object.values(drawer));

export function putIn<Entry>(drawers: Drawers<Entry>, id: EntityId, entry: Entry) {
  drawers[drawerOf(id)] ??= {};
  (drawers[drawerOf(id)] as Record<EntityId, Entry>)[id] = entry;
}

export function removeFrom(drawers: Drawers<unknown>, id: EntityId) {
  delete drawers[drawerOf(id)]?.[id];
}

/** Whether all that were known are still as they were. */
export function areKept<Entry>(before: Drawers<Entry>, now: Drawers<Entry>): boolean {
  for (const key in before) {
    const drawer = before[key];
    const other = now[key];
    if (drawer === other) continue;
    for (const id in drawer) if (drawer[id] !== other?.[id]) return false;
  }
  return true;
}

const drawerOf = (id: EntityId) => (typeof id === "number" ? Math.floor(id / 10) % 300 : id.slice(-3, -1));
