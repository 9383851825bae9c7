import type { UnknownAction } from "@reduxjs/toolkit";
import { useEffect, useLayoutEffect, useRef, useState } from "react";
import { useReconnection } from "@/core/hooks/useReconnection";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { useOnSight } from "@/core/navigation/useOnSight";
import { type ListFailure, reasonOf } from "@/core/requests/listFailure";
import { newsCount } from "@/core/requests/outdated";
import type { RequestFailure } from "@/core/requests/requests";
import { type RootState, useAppDispatch, useTypeSelector } from "@/core/state";
import type { Load, PagedSource } from "@/data/lists/sources";

export interface PagedRows<Row> {
  rows: Row[];
  refreshing: boolean;
  loadingMore: boolean;
  /** Why there are no rows or, if there are some, why they may be outdated. */
  failure?: ListFailure;
  /** Why there are no more rows. */
  moreFailure?: ListFailure;
  /** Loads the list again. The rows stay until the answer is there. */
  refresh: () => void;
  /** The same without a loading sign. */
  refreshQuietly: () => void;
  loadMore: () => void;
}

/** Loads a slice's list page by page, one at a time, and from the start for each new filter. */
export function usePagedList<Row, Filter>(source: PagedSource<Row, Filter>) {
  const { filter: selectFilter, noAccess, browsed } = source;
  const filter = useTypeSelector(selectFilter);
  const isRefused = useTypeSelector(noAccess);
  const { restart, ...list } = usePages({ ...browsed, load: (page) => browsed.load(page, filter) });
  const doubtedPage = useTypeSelector(browsed.doubtedPage);

  // A layout effect, so that no frame shows rows of the old filter under the new one.
  useLayoutEffect(restart, [filter]);
  // A row that was changed here may no longer fit the filter: its page is loaded again when the list is next seen.
  useOnSight(() => {
    if (doubtedPage) list.refreshPage(doubtedPage);
  }, doubtedPage);
  // After all loaded rows were removed here, the server may have more.
  const isEmpty = list.rows.length === 0;
  useEffect(() => {
    if (isEmpty && !isRefused) list.refreshQuietly();
  }, [isEmpty]);

  return { ...list, restart, noAccess: isRefused || list.failure === "noAccess" };
}

interface Source<Row> {
  rows: (state: RootState) => Row[];
  nextPage: (state: RootState) => number | null;
  startOver?: () => UnknownAction;
  load: (page: number) => Load;
}

type Task = "refresh" | "quiet" | "more";

/** Loads that were asked for and haven't begun yet. */
interface Wanted {
  /** The page whose rows may be outdated, or `ALL`. */
  page?: number;
  /** The list's end was reached. The list reports this only once. */
  more?: boolean;
}

/** In place of a page's number: the list starts over with its first page. */
const ALL = 0;

/** How many pages without new rows are loaded in a row. Changes on the server can shift known rows to later pages. */
const PAGES_AT_ONCE = 5;

/**
 * Loads pages, one at a time. A load that is asked for meanwhile follows, unless the running one covers it. Call
 * `restart` for the first load.
 */
export function usePages<Row>({ rows, nextPage, startOver, load }: Source<Row>) {
  const dispatch = useAppDispatch();
  const running = useRef<{ page: number; isMore: boolean; news: number }>(undefined);
  const wanted = useRef<Wanted>({});
  /** The page that was last refreshed. */
  const refreshed = useRef(1);
  const [{ task, ...failures }, setState] = useState<{ task?: Task } & Pick<PagedRows<Row>, "failure" | "moreFailure">>(
    {},
  );
  const read = <Value>(select: (state: RootState) => Value) => dispatch((_, getState) => select(getState()));

  const run = (page: number, next?: Task, tries = 1) => {
    const own = { page, isMore: next === "more", news: newsCount() };
    running.current = own;
    if (!own.isMore) refreshed.current = page;
    if (page === ALL && startOver) dispatch(startOver());
    const loading = dispatch(load(page || 1));
    const before = read(rows).length;
    // By now the rows of another filter are gone. If there are still rows, they stay visible without a loading sign.
    const task = next ?? (before ? "quiet" : "refresh");
    setState(task === "more" ? ({ failure }) => ({ failure, task }) : { task });

    const end = (reason?: ListFailure) => {
      // Another load has taken over.
      if (running.current !== own) return;
      const following = read(nextPage);
      if (task === "more" && !reason && following && read(rows).length <= before && tries < PAGES_AT_ONCE) {
        run(following, "more", tries + 1);
        return;
      }
      running.current = undefined;
      // More can also mean the first page: without it, a chat has only what the web socket has brought.
      const isRefreshed = task !== "more" || (page === 1 && !reason);
      setState(({ failure }) => ({
        failure: isRefreshed ? reason : failure,
        moreFailure: task === "more" ? reason : undefined,
      }));
      goOn();
      // The next refresh hides the failure: the page is tried again after it.
      if (task === "more" && reason) wanted.current.more = true;
    };
    loading.then(
      () => end(),
      (error: RequestFailure) => end(reasonOf(error)),
    );
  };

  /** Begins the next wanted load, news first, unless one is running. */
  const goOn = () => {
    if (running.current) return;
    const { page, more } = wanted.current;
    wanted.current = page === undefined ? {} : { more };
    const following = read(nextPage);
    if (page !== undefined) run(page);
    // Without rows the first page is loaded by `restart`.
    else if (more && following && read(rows).length) run(following, "more");
  };

  const refreshPage = useStableCallback((page: number) => {
    const { page: loading, news } = running.current ?? {};
    // The running load covers it.
    if (news === newsCount() && (loading === page || loading === ALL)) return;
    wanted.current.page = Math.min(page, wanted.current.page ?? page);
    goOn();
  });
  const loadMore = useStableCallback(() => {
    const { isMore, page } = running.current ?? {};
    // Once the rows of the running load are shown, the list's end is about the page after them.
    if ((isMore && page === read(nextPage)) || !read(rows).length) return;
    wanted.current.more = true;
    goOn();
  });
  // The user may have scrolled down meanwhile, so the rows below the page stay.
  useReconnection(failures.failure === "offline", () => refreshPage(refreshed.current || 1));
  useReconnection(failures.moreFailure === "offline", loadMore);
  /** Drops the running load and the wanted ones. */
  const stop = useStableCallback(() => {
    running.current = undefined;
    wanted.current = {};
    setState({});
  });
  // After the screen was left, a wanted load would take the slice's list back to this screen's filter.
  useEffect(() => stop, []);

  return {
    rows: useTypeSelector(rows),
    refreshing: task === "refresh",
    loadingMore: task === "more",
    ...failures,
    /** Loads the list from the start, for another filter or text. Drops the running load. */
    restart: useStableCallback(() => {
      // A list that can't start over, such as a chat's messages, keeps its rows. It won't report again that their end was
      // reached, so the next page stays wanted.
      wanted.current = startOver ? {} : { more: wanted.current.more || running.current?.isMore };
      run(ALL);
    }),
    refresh: useStableCallback(() => {
      if (running.current?.page === ALL) setState({ task: "refresh" });
      else if (!running.current?.isMore) run(ALL, "refresh");
    }),
    refreshQuietly: useStableCallback(() => refreshPage(ALL)),
    /** Loads one page again, and keeps the others. */
    refreshPage,
    loadMore,
    stop,
  };
}
