import { useLayoutEffect, useRef, useState } from "react";
import { useReconnection } from "@/core/hooks/useReconnection";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { useOnSight } from "@/core/navigation/useOnSight";
import { type ListFailure, reasonOf } from "@/core/requests/listFailure";
import { newsCount, useOutdated } from "@/core/requests/outdated";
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

/** What is asked for and not begun yet. */
interface Wanted {
  /** The page whose rows may be old. */
  page?: number;
  /** The list's end is in sight, which the list tells only once. */
  more?: boolean;
}

/** So many pages in a row may hold nothing new: what was changed meanwhile moves the rows from page to page. */
const PAGES_AT_ONCE = 5;

/** One load runs at a time. What is asked for meanwhile follows, unless the running load brings it. It begins with `restart`. */
export function usePages<Row>({ rows, nextPage, load }: Source<Row>) {
  const dispatch = useAppDispatch();
  const running = useRef<{ page: number; isMore: boolean; news: number }>(undefined);
  const wanted = useRef<Wanted>({});
  /** The page that was loaded again last. */
  const refreshed = useRef(1);
  const [{ task, ...failures }, setState] = useState<{ task?: Task } & Pick<PagedRows<Row>, "failure" | "moreFailure">>(
    {},
  );
  const read = <Value>(select: (state: RootState) => Value) => dispatch((_, getState) => select(getState()));

  const run = (page: number, next?: Task, tries = 1) => {
    const own = { page, isMore: next === "more", news: newsCount() };
    running.current = own;
    if (!own.isMore) refreshed.current = page;
    const loading = dispatch(load(page));
    const before = read(rows).length;
    // Rows of another filter are gone by now. Those that are left may stay in sight without a sign of the load.
    const task = next ?? (before ? "quiet" : "refresh");
    setState(task === "more" ? ({ failure }) => ({ failure, task }) : { task });

    const end = (reason?: ListFailure) => {
      // Another load has taken over.
      if (running.current !== own) return;
      const following = read(nextPage);
      if (task === "more" && !reason && following && read(rows).length === before && tries < PAGES_AT_ONCE) {
        run(following, "more", tries + 1);
        return;
      }
      running.current = undefined;
      setState(({ failure }) => (task === "more" ? { failure, moreFailure: reason } : { failure: reason }));
      goOn();
    };
    loading.then(
      () => end(),
      (error: RequestFailure) => end(reasonOf(error)),
    );
  };

  /** Begins what is wanted, news first, unless something is loading. */
  const goOn = () => {
    if (running.current) return;
    const { page, more } = wanted.current;
    wanted.current = page ? { more } : {};
    const following = read(nextPage);
    if (page) run(page, "quiet");
    // The first page is a matter of `restart`.
    else if (more && following && read(rows).length) run(following, "more");
  };

  const refreshPage = useStableCallback((page: number) => {
    const { page: loading, news } = running.current ?? {};
    // The first page begins the list anew.
    if (news === newsCount() && (loading === 1 || loading === page)) return;
    wanted.current.page = Math.min(page, wanted.current.page ?? page);
    goOn();
  });
  const refreshQuietly = useStableCallback(() => refreshPage(1));
  const loadMore = useStableCallback(() => {
    if (running.current?.isMore || !read(rows).length) return;
    wanted.current.more = true;
    goOn();
  });
  useReconnection(failures.failure === "offline", () => refreshPage(refreshed.current));
  useReconnection(failures.moreFailure === "offline", loadMore);

  return {
    rows: useTypeSelector(rows),
    refreshing: task === "refresh",
    loadingMore: task === "more",
    ...failures,
    /** Loads the list anew, whatever is under way: it has another filter or text now. */
    restart: useStableCallback(() => {
      wanted.current = {};
      run(1);
    }),
    refresh: useStableCallback(() => {
      if (!running.current) run(1, "refresh");
      else if (task === "quiet") setState({ task: "refresh" });
    }),
    refreshQuietly,
    refreshPage,
    loadMore,
    /** Forgets what is under way. */
    stop: useStableCallback(() => {
      running.current = undefined;
      wanted.current = {};
      setState({});
    }),
  };
}
