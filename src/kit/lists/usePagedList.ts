import { useLayoutEffect, useRef, useState } from "react";
import { useReconnection } from "@/core/hooks/useReconnection";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { useOnSight } from "@/core/navigation/useOnSight";
import { type ListFailure, reasonOf } from "@/core/requests/listFailure";
import { useOutdated } from "@/core/requests/outdated";
import type { RequestFailure } from "@/core/requests/requests";
import { type RootState, useAppDispatch, useTypeSelector } from "@/core/state";
import type { Load, PagedSource } from "@/data/lists/sources";

export interface PagedRows<Row> {
  rows: Row[];
  refreshing: boolean;
  loadingMore: boolean;
  /** Why there are no rows or, where there are some, why they may be old. */
  failure?: ListFailure;
  /** Why there are no more rows. */
  moreFailure?: ListFailure;
  /** Asks for news. The rows stay until they are there. */
  refresh: () => void;
  /** The same without a sign of it. */
  refreshQuietly: () => void;
  loadMore: () => void;
}

/** Loads a slice's list page by page, one at a time, and anew for each new filter. */
export function usePagedList<Row, Filter>(source: PagedSource<Row, Filter>) {
  const { filter: selectFilter, noAccess, browsed } = source;
  const filter = useTypeSelector(selectFilter);
  const isRefused = useTypeSelector(noAccess);
  const dispatch = useAppDispatch();
  const { restart, refreshPage, ...list } = usePages({ ...browsed, load: (page) => browsed.load(page, filter) });

  // Before the next picture: no row of the old filter stands under the new one.
  useLayoutEffect(restart, [filter]);
  // It stays while somebody works on it, and goes once the list is seen again.
  useOnSight(() => {
    const page = dispatch((_, getState) => browsed.doubtedPage(getState()));
    if (page) refreshPage(page);
  }, useOutdated());

  return { ...list, restart, noAccess: isRefused || list.failure === "noAccess" };
}

interface Source<Row> {
  rows: (state: RootState) => Row[];
  nextPage: (state: RootState) => number | null;
  load: (page: number) => Load;
}

type Task = "refresh" | "quiet" | "more";

/** So many pages in a row may hold nothing new: what was changed meanwhile moves the rows from page to page. */
const PAGES_AT_ONCE = 5;

/** It begins with `restart`. */
export function usePages<Row>({ rows, nextPage, load }: Source<Row>) {
  const dispatch = useAppDispatch();
  const latest = useRef<object>(undefined);
  /** The page that was asked for news last. */
  const refreshed = useRef(1);
  const [{ task, ...failures }, setState] = useState<{ task?: Task } & Pick<PagedRows<Row>, "failure" | "moreFailure">>(
    {},
  );
  const read = <Value>(select: (state: RootState) => Value) => dispatch((_, getState) => select(getState()));

  const run = (page: number, next?: Task, tries = 1) => {
    const own = {};
    latest.current = own;
    if (next !== "more") refreshed.current = page;
    const loading = dispatch(load(page));
    const before = read(rows).length;
    // Rows of another filter are gone by now. Those that are left may stay in sight without a sign of the load.
    const task = next ?? (before ? "quiet" : "refresh");
    setState(task === "more" ? ({ failure }) => ({ failure, task }) : { task });

    const end = (reason?: ListFailure) => {
      // Another load has taken over.
      if (latest.current !== own) return;
      const following = read(nextPage);
      if (task === "more" && !reason && following && read(rows).length === before && tries < PAGES_AT_ONCE) {
        run(following, "more", tries + 1);
        return;
      }
      latest.current = undefined;
      setState(({ failure }) => (task === "more" ? { failure, moreFailure: reason } : { failure: reason }));
    };
    loading.then(
      () => end(),
      (error: RequestFailure) => end(reasonOf(error)),
    );
  };

  const refreshPage = useStableCallback((page: number) => {
    if (!latest.current) run(page, "quiet");
  });
  const refreshQuietly = useStableCallback(() => refreshPage(1));
  const loadMore = useStableCallback(() => {
    const page = read(nextPage);
    // The first page is a matter of `restart`.
    if (!latest.current && page && read(rows).length) run(page, "more");
  });
  useReconnection(failures.failure === "offline", () => refreshPage(refreshed.current));
  useReconnection(failures.moreFailure === "offline", loadMore);

  return {
    rows: useTypeSelector(rows),
    refreshing: task === "refresh",
    loadingMore: task === "more",
    ...failures,
    /** Loads the list anew, whatever is under way: it has another filter or text now. */
    restart: useStableCallback(() => run(1)),
    refresh: useStableCallback(() => {
      if (!latest.current) run(1, "refresh");
      else if (task === "quiet") setState({ task: "refresh" });
    }),
    refreshQuietly,
    refreshPage,
    loadMore,
    /** Forgets what is under way. */
    stop: useStableCallback(() => {
      latest.current = undefined;
      setState({});
    }),
  };
}
