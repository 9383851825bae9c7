import { useLayoutEffect, useState } from "react";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { type CompoundAction, type RootState, useTypeSelector } from "@/core/state";
import { type ListSource, type PagedRows, usePagedList } from "./usePagedList";

interface Settings<Row> {
  /** The list that the user browses. */
  browsed: ListSource<Row>;
  /** The list that a search fills. */
  found: Omit<ListSource<Row>, "load"> & { load: (page: number, text: string) => CompoundAction<Promise<unknown>> };
  /** Each new filter object loads the list anew. */
  filter?: unknown;
  /** Where the slice notes that the server has refused the list. */
  noAccess?: (state: RootState) => boolean;
}

export interface SearchableRows<Row> {
  browsed: PagedRows<Row>;
  found: PagedRows<Row>;
  noAccess: boolean;
  searchMode: boolean;
  setSearchMode: (isOn: boolean) => void;
  /** What the found rows were searched by. */
  searchedText?: string;
  search: (text: string) => void;
  clearSearch: () => void;
}

/** What all list screens do: load at the start and for each new filter, page by page, with a search beside it. */
export function useSearchableList<Row>({ filter, noAccess, ...sources }: Settings<Row>): SearchableRows<Row> {
  const [searchMode, setSearchMode] = useState(false);
  // An object, so that the same text can be searched again.
  const [wanted, setWanted] = useState<{ text: string }>();

  const browsed = usePagedList(sources.browsed);
  const found = usePagedList({ ...sources.found, load: (page) => sources.found.load(page, wanted?.text ?? "") });
  const isRefused = useTypeSelector((state) => noAccess?.(state) ?? false) || browsed.failure === "noAccess";

  // Before the next picture: no row of the old filter stands under the new one.
  useLayoutEffect(browsed.restart, [filter]);
  useLayoutEffect(() => {
    if (wanted) found.restart();
  }, [wanted, filter]);

  return {
    browsed,
    found: {
      ...found,
      refresh: useStableCallback(() => {
        if (wanted) found.refresh();
      }),
    },
    noAccess: isRefused,
    searchMode,
    setSearchMode,
    searchedText: wanted?.text,
    search: useStableCallback((text) => {
      if (!isRefused) setWanted({ text });
    }),
    clearSearch: useStableCallback(() => {
      setWanted(undefined);
      found.clear();
    }),
  };
}
