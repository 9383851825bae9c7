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
 * A card's record from the slice: at first what a list has loaded of it, then the whole. It loads again whenever the
 * card comes back into sight, and after `noteOutdated`; `isFresh` tells that this has ended. Without a record show
 * `NoRecord`, with one and a `failure` show `LoadFailure`.
 */
export function useRecord<Entry, Id extends EntityId>(
  { select, load }: RecordSource<Entry, Id>,
  id: Id,
  /** False for a neighbour of the visible card: it shows the list's data and loads nothing. */
  isShown = true,
) {
  const dispatch = useAppDispatch();
  const record = useTypeSelector((state) => select(state, id));
  const { answer, renew, ...loaded } = useLoad(() => load(id), isShown ? id : null);
  // Another request may have found out that the record no longer exists. Without access the slice may be empty, too.
  const isGone = answer !== undefined && record === undefined && loaded.failure !== "noAccess";
  const state = { ...loaded, ...(isGone && { failure: "gone" as const }) };
  useOnSight(renew, useOutdated());
  useHeaderOfLost(state.failure === "gone" || (!!state.failure && record === undefined), isShown);

  return {
    ...state,
    record,
    /** The whole record is there, not only the list's data: it can be changed. */
    isWhole: record !== undefined && answer !== undefined,
    /** Loads the record, for changes that are sent as a whole: they would remove what a colleague has just added. */
    current: async () => {
      await dispatch(load(id));
      return dispatch((_, getState) => select(getState(), id)) as Entry;
    },
  };
}

/** Tells the header to hide its commands if there is no record. */
function useHeaderOfLost(isLost: boolean, isShown: boolean) {
  const navigation = use(NavigationContext);
  const params = use(NavigationRouteContext)?.params as LostParams | undefined;
  useEffect(() => {
    if (isShown && isLost !== !!params?.isLost) navigation?.setParams({ isLost } satisfies LostParams);
  }, [isLost, isShown, params]);
}

/** Loads further data of a card, and again whenever the record is loaded. A failure doesn't affect the record. */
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
