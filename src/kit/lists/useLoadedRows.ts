import type { CompoundAction } from "@/core/state";
import { useLoad } from "./useLoad";
import type { PagedRows } from "./usePagedList";

/** Rows for a `PagedList` that load all at once, each time the screen opens, and aren't kept in a slice. */
export function useLoadedRows<Row>(load: () => CompoundAction<Promise<Row[]>>): PagedRows<Row> {
  const { answer = [], ...list } = useLoad(load);
  return { ...list, rows: answer, loadingMore: false, loadMore: () => undefined };
}
