import { NavigationContext, NavigationRouteContext } from "@react-navigation/native";
import type { EntityId } from "@reduxjs/toolkit";
import { use, useEffect } from "react";
import { useOnSight } from "@/core/navigation/useOnSight";
import { useOutdated } from "@/core/requests/outdated";
import { type CompoundAction, useAppDispatch, useTypeSelector } from "@/core/state";
import type { RecordSource } from "@/data/lists/sources";
import type { LostParams } from "../header/CardHeader";
import { useLoad } from "../lists/useLoad";

/**
 * A card's record as the slice knows it: at once what a list has of it, then the whole. It loads again whenever the card
 * comes back into sight, and after a change of which nobody knows whether it was made; `isFresh` says that it has come
 * since. Without a record `NoRecord` says why, with one `LoadFailure` that it may be old.
 */
export function useRecord<Entry, Id extends EntityId>(
  { select, load }: RecordSource<Entry, Id>,
  id: Id,
  /** A neighbour of the shown card makes do with what the list knows. */
  isShown = true,
) {
  const dispatch = useAppDispatch();
  const record = useTypeSelector((state) => select(state, id));
  const { answer, renew, ...loaded } = useLoad(() => load(id), isShown ? id : null);
  // Another request may have been told that there is no such record any more.
  const isGone = answer !== undefined && record === undefined;
  const state = { ...loaded, ...(isGone && { failure: "gone" as const }) };
  useOnSight(renew, useOutdated());
  useHeaderOfLost(state.failure === "gone" || (!!state.failure && record === undefined), isShown);

  return {
    ...state,
    record,
    /** All of the record is there, not only what a list has of it: it can be changed. */
    isWhole: record !== undefined && answer !== undefined,
    /** Loads the record, for changes that are sent as a whole: they would take away what a colleague has just added. */
    current: async () => {
      await dispatch(load(id));
      return dispatch((_, getState) => select(getState(), id)) as Entry;
    },
  };
}

/** The header offers nothing to do with a record that isn't there. */
function useHeaderOfLost(isLost: boolean, isShown: boolean) {
  const navigation = use(NavigationContext);
  const params = use(NavigationRouteContext)?.params as LostParams | undefined;
  useEffect(() => {
    if (isShown && isLost !== !!params?.isLost) navigation?.setParams({ isLost } satisfies LostParams);
  }, [isLost, isShown, params]);
}

/** Loads what a card shows beside its record, and again with it. What fails here harms nothing else. */
export function useBeside<Answer>(
  { round }: { round: number },
  load: () => CompoundAction<Promise<Answer>>,
  subject?: unknown,
) {
  const beside = useLoad(load, subject);
  useEffect(() => {
    if (round > 1) beside.refreshQuietly();
  }, [round]);
  return beside;
}
