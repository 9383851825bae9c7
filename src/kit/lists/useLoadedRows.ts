import { useEffect, useRef, useState } from "react";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import type { RequestFailure } from "@/core/requests";
import { type CompoundAction, useAppDispatch } from "@/core/state";
import { type ListFailure, reasonOf } from "./usePagedList";

/** Rows for a `PagedList` that come all at once and that only their screen knows: loaded each time it opens. */
export function useLoadedRows<Row>(load: () => CompoundAction<Promise<Row[]>>) {
  const dispatch = useAppDispatch();
  const isLoading = useRef(false);
  const [state, setState] = useState<{ rows: Row[]; refreshing: boolean; failure?: ListFailure }>({
    rows: [],
    refreshing: true,
  });

  const refresh = useStableCallback(() => {
    if (isLoading.current) return;
    isLoading.current = true;
    setState(({ rows }) => ({ rows, refreshing: true }));
    dispatch(load())
      .then(
        (rows) => setState({ rows, refreshing: false }),
        (error: RequestFailure) => setState(({ rows }) => ({ rows, refreshing: false, failure: reasonOf(error) })),
      )
      .then(() => {
        isLoading.current = false;
      });
  });

  // There are no more rows: only what failed is asked for again.
  const loadMore = () => {
    if (state.failure) refresh();
  };

  useEffect(refresh, []);

  return { ...state, refresh, loadingMore: false, loadMore };
}
