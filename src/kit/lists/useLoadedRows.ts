import type { CompoundAction } from "@/core/state";
import { useLoad } from "./useLoad";
import type { PagedRows } from "./usePagedList";

/** Rows for a `PagedList` that come all at once and that only their screen knows: loaded each time it opens. */
export function useLoadedRows<Row>(load: () => CompoundAction<Promise<Row[]>>): PagedRows<Row> {
  const { answer = [], ...list } = useLoad(load);
  return { ...list, rows: answer, loadingMore: false, loadMore: () => undefined };
}
