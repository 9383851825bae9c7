import { useEffect, useLayoutEffect, useState } from "react";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { useOnSight } from "@/core/navigation/useOnSight";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import type { SearchableSource } from "@/data/lists/sources";
import { type PagedRows, usePagedList, usePages } from "./usePagedList";

export interface SearchableRows<Row> {
  browsed: PagedRows<Row> & {
    /** Loads one page again, and keeps the others. */
    refreshPage: (page: number) => void;
  };
  /** The results of the search. */
  found: PagedRows<Row> & {
    /** The rows belong to the text that is in the field now, not to an older one. */
    isAnswer: boolean;
  };
  /** The user has no right to see the rows. */
  noAccess: boolean;
  searchMode: boolean;
  setSearchMode: (isOn: boolean) => void;
  /** Called with every change of the search field. */
  setText: (text: string) => void;
  search: (text: string) => void;
  clearSearch: () => void;
}

/** For all list screens: loads a slice's list at the start and for each new filter, and searches it. */
export function useSearchableList<Row, Filter>(source: SearchableSource<Row, Filter>): SearchableRows<Row> {
  const dispatch = useAppDispatch();
  const filter = useTypeSelector(source.filter);
  const answeredText = useTypeSelector(source.found.text);
  const [searchMode, setSearchMode] = useState(false);
  const [text, setText] = useState("");
  // An object, so that searching the same text again triggers the effect below.
  const [wanted, setWanted] = useState<{ text: string }>();

  const { noAccess, ...browsed } = usePagedList(source);
  const { restart, stop, ...found } = usePages({
    ...source.found,
    load: (page) => source.found.load(page, wanted?.text ?? "", filter),
  });

  // Without a text the server would return all rows, and a single letter is searched only on submit.
  const isSearching = !!wanted && !!text && (text.length > 1 || text === wanted.text);
  const forget = () => dispatch(source.found.forget());

  useLayoutEffect(() => {
    if (wanted) restart();
  }, [wanted, filter]);

  // All screens share one search in the slice: another one may have searched meanwhile.
  useOnSight(() => {
    if (!wanted || wanted.text === answeredText) return;
    forget();
    restart();
  });

  // While the slice has search results, swiping on a card goes through these instead of the browsed list.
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
