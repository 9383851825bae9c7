import { useEffect, useLayoutEffect, useState } from "react";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { useOnSight } from "@/core/navigation/useOnSight";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import type { SearchableSource } from "@/data/lists/sources";
import { type PagedRows, usePagedList, usePages } from "./usePagedList";

export interface SearchableRows<Row> {
  browsed: PagedRows<Row>;
  /** Those that the text in the search field finds. */
  found: PagedRows<Row> & {
    /** They answer the text that stands there now, not the one before. */
    isAnswer: boolean;
  };
  /** The server has refused the rows to the user. */
  noAccess: boolean;
  searchMode: boolean;
  setSearchMode: (isOn: boolean) => void;
  /** What stands in the search field. */
  setText: (text: string) => void;
  search: (text: string) => void;
  clearSearch: () => void;
}

/** What all list screens do: load a slice's list at the start and for each new filter, with a search beside it. */
export function useSearchableList<Row, Filter>(source: SearchableSource<Row, Filter>): SearchableRows<Row> {
  const dispatch = useAppDispatch();
  const filter = useTypeSelector(source.filter);
  const answeredText = useTypeSelector(source.found.text);
  const [searchMode, setSearchMode] = useState(false);
  const [text, setText] = useState("");
  // An object, so that the same text can be searched again.
  const [wanted, setWanted] = useState<{ text: string }>();

  const { noAccess, ...browsed } = usePagedList(source);
  const { restart, stop, ...found } = usePages({
    ...source.found,
    load: (page) => source.found.load(page, wanted?.text ?? "", filter),
  });

  // Without a text the service would give all rows, and a single letter is searched only on demand.
  const isSearching = !!wanted && !!text && (text.length > 1 || text === wanted.text);
  const forget = () => dispatch(source.found.forget());

  useLayoutEffect(() => {
    if (wanted) restart();
  }, [wanted, filter]);

  // All screens share one search: another one may have searched meanwhile.
  useOnSight(() => {
    if (!wanted || wanted.text === answeredText) return;
    forget();
    restart();
  });

  // The cards of the list beneath would take the found rows for their neighbours.
  const leave = useStableCallback(() => wanted && forget());
  useEffect(() => () => void leave(), []);

  return {
    browsed,
    found: {
      ...found,
      rows: isSearching ? found.rows : [],
      isAnswer: !!text && text === answeredText,
      refresh: useStableCallback(() => isSearching && found.refresh()),
      refreshQuietly: useStableCallback(() => isSearching && found.refreshQuietly()),
      loadMore: useStableCallback(() => isSearching && found.loadMore()),
    },
    noAccess,
    searchMode,
    setSearchMode,
    setText,
    search: useStableCallback((text) => {
      if (!noAccess) setWanted({ text });
    }),
    clearSearch: useStableCallback(() => {
      setWanted(undefined);
      stop();
      forget();
    }),
  };
}
