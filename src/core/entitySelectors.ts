import { createSelector, type EntityId, type EntityState } from "@reduxjs/toolkit";
import type { RootState } from "./state";

/**
 * In place of an adapter's own `getSelectors`, which makes eight cached selectors for each list. All slices are made
 * before the first render, so that is time the user waits for.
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
