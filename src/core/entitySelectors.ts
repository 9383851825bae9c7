import { createSelector, type EntityId, type EntityState } from "@reduxjs/toolkit";
import type { RootState } from "./state";

/**
 * Replaces the `getSelectors` of entity adapters, which creates eight cached selectors for each list. All slices are
 * created before the first render, so the user waits for that.
 */
export function entitySelectors<Entry, Id extends EntityId>(stateOf: (state: RootState) => EntityState<Entry, Id>) {
  const selectIds = (state: RootState) => stateOf(state).ids;
  const selectEntities = (state: RootState) => stateOf(state).entities;
  return {
    selectIds,
    selectEntities,
    selectAll: createSelector([selectIds, selectEntities], (ids, entities) => ids.map((id) => entities[id] as Entry)),
    selectById: (state: RootState, id?: Id): Entry | undefined =>
      id === undefined ? undefined : selectEntities(state)[id],
  };
}
