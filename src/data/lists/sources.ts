import type { EntityId, UnknownAction } from "@reduxjs/toolkit";
import type { CompoundAction, RootState } from "@/core/state";

// What slices offer to the kit's hooks, so that no screen depends on the form of their state.

/** For `usePagedList`: a list that is loaded page by page. */
export interface PagedSource<Row, Filter = unknown> {
  /** Each new filter object reloads the list. */
  filter: (state: RootState) => Filter;
  /** The server has answered 403. */
  noAccess: (state: RootState) => boolean;
  browsed: Rows<Row> & {
    load: (page: number, filter: Filter) => Load;
    /** A page with a row that was changed here and may no longer match the filter. */
    doubtedPage: (state: RootState) => number | undefined;
  };
}

/** For `useSearchableList`: a list with a search. */
export interface SearchableSource<Row, Filter = unknown> extends PagedSource<Row, Filter> {
  found: Rows<Row> & {
    /** The search text that the rows belong to. */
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

/** For `useFigures`: figures for a question, such as a filter. */
export interface FiguresSource<Question> {
  load: (question: Question) => Load;
  /** The last question that was sent, as JSON. */
  asked: (state: RootState) => string | undefined;
  /** The question that the present figures answer, as JSON. */
  answered: (state: RootState) => string | undefined;
  /** Whether something that affects the figures was changed here since they were requested. */
  isOvertaken: (state: RootState) => boolean;
  /** The server has answered 403. */
  noAccess: (state: RootState) => boolean;
}

interface Rows<Row> {
  rows: (state: RootState) => Row[];
  /** Null once the last page is loaded. */
  nextPage: (state: RootState) => number | null;
  /** The next first page will replace all rows. Otherwise it replaces only its own. Missing if no page replaces any. */
  startOver?: () => UnknownAction;
}

export type Load = CompoundAction<Promise<unknown>>;
