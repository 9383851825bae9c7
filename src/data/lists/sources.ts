import type { EntityId, UnknownAction } from "@reduxjs/toolkit";
import type { CompoundAction, RootState } from "@/core/state";

// What slices hand out, so that no screen needs to know how they keep it.

/** For `usePagedList`: a list that is loaded page by page. */
export interface PagedSource<Row, Filter = unknown> {
  /** Each new filter object loads the list anew. */
  filter: (state: RootState) => Filter;
  /** The server has refused the rows to the user. */
  noAccess: (state: RootState) => boolean;
  browsed: Rows<Row> & {
    load: (page: number, filter: Filter) => Load;
    /** Where a row stands that was changed here, and may fit the filter no more. */
    doubtedPage: (state: RootState) => number | undefined;
  };
}

/** For `useSearchableList`: a list with a search beside it. */
export interface SearchableSource<Row, Filter = unknown> extends PagedSource<Row, Filter> {
  found: Rows<Row> & {
    /** The text that the rows were found by. */
    text: (state: RootState) => string | undefined;
    load: (page: number, text: string, filter: Filter) => Load;
    forget: () => UnknownAction;
  };
}

/** For `useRecord`: a record by its id. */
export interface RecordSource<Entry, Id extends EntityId = number> {
  select: (state: RootState, id: Id) => Entry | undefined;
  load: (id: Id) => Load;
}

/** For `useFigures`: figures that answer a question, such as a filter. */
export interface FiguresSource<Question> {
  load: (question: Question) => Load;
  /** The question, as JSON, that was sent last. */
  asked: (state: RootState) => string | undefined;
  /** The one that the figures in the state answer. */
  answered: (state: RootState) => string | undefined;
  /** Something was changed here since. */
  isOvertaken: (state: RootState) => boolean;
  /** The server has refused the figures to the user. */
  noAccess: (state: RootState) => boolean;
}

interface Rows<Row> {
  rows: (state: RootState) => Row[];
  /** Nothing once the last page is there. */
  nextPage: (state: RootState) => number | null;
}

export type Load = CompoundAction<Promise<unknown>>;
