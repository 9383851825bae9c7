import type { UnknownAction } from "@reduxjs/toolkit";
import { useRef, useState } from "react";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { FORBIDDEN } from "@/core/httpStatus";
import type { RequestFailure } from "@/core/requests";
import { type CompoundAction, type RootState, useAppDispatch, useTypeSelector } from "@/core/state";

/** Where a list has its rows from: what the slice keeps, and the request for a page of them. */
export interface ListSource<Row> {
  rows: (state: RootState) => Row[];
  /** Nothing once the last page is there. */
  nextPage: (state: RootState) => number | null | undefined;
  /** Empties the list before it is loaded anew. Without it, the rows stay until the new ones are there. */
  reset?: () => UnknownAction;
  load: (page: number) => CompoundAction<Promise<unknown>>;
}

/** Why there are no rows, or no more of them. */
export type ListFailure = "offline" | "noAccess" | "failed";

export interface PagedRows<Row> {
  rows: Row[];
  refreshing: boolean;
  loadingMore: boolean;
  failure?: ListFailure;
  /** Loads the list anew, whatever is under way: it has another filter or text now. */
  restart: () => void;
  /** The user asks for news: not while the list is loading. */
  refresh: () => void;
  loadMore: () => void;
  /** Empties the list and forgets what is under way. */
  clear: () => void;
}

/** Loads a list page by page, one at a time. It begins with `restart`. */
export function usePagedList<Row>({ rows, nextPage, reset, load }: ListSource<Row>): PagedRows<Row> {
  const dispatch = useAppDispatch();
  const latest = useRef<object>(undefined);
  const [{ task, failure }, setState] = useState<{ task?: "refresh" | "more"; failure?: ListFailure }>({});

  const run = (next: "refresh" | "more", page: number) => {
    const own = {};
    latest.current = own;
    setState({ task: next });
    const end = (reason?: ListFailure) => {
      // Another load has taken over.
      if (latest.current !== own) return;
      latest.current = undefined;
      setState({ failure: reason });
    };
    dispatch(load(page)).then(
      () => end(),
      (error: RequestFailure) => end(reasonOf(error)),
    );
  };

  const restart = useStableCallback(() => {
    if (reset) dispatch(reset());
    run("refresh", 1);
  });
  const refresh = useStableCallback(() => {
    if (!latest.current) restart();
  });
  const loadMore = useStableCallback(() => {
    const page = dispatch((_, getState) => nextPage(getState()));
    // The first page is a matter of `restart`: an empty list is at its end, too.
    if (!latest.current && failure !== "noAccess" && page && page > 1) run("more", page);
  });
  const clear = useStableCallback(() => {
    latest.current = undefined;
    setState({});
    if (reset) dispatch(reset());
  });

  return {
    rows: useTypeSelector(rows),
    refreshing: task === "refresh",
    loadingMore: task === "more",
    failure,
    restart,
    refresh,
    loadMore,
    clear,
  };
}

export function reasonOf({ response }: RequestFailure): ListFailure {
  if (!response) return "offline";
  return response.status === FORBIDDEN ? "noAccess" : "failed";
}
