import { type EntityId, isDraft, original } from "@reduxjs/toolkit";

/** The loaded pages of a list. */
export interface Pages {
  ids: EntityId[];
  /** Null once the last page is loaded. */
  nextPage: number | null;
  /** The last query, without its page. Answers to any other query come too late and are ignored. */
  asked?: string;
  /** The query that the rows belong to, and its search text. */
  answered?: string;
  text?: string;
  /** The number of rows on the server's pages. */
  pageSize: number;
  /** The number of rows changed or removed here since the last page was loaded. */
  changed: number;
  /** The rows that came to the top by themselves since the first page was last requested: its answer may lack them. */
  added: EntityId[];
  /** The row that was, or may have been, changed here last. It may no longer match the query. */
  doubted?: EntityId;
}

/** The query parameters of a list, as the server names them. Without `page` the answer is the whole list. */
export interface PageQuery {
  page?: number;
  q?: string | null;
  search?: string | null;
}

export const noPages = (): Pages => ({ ids: [], nextPage: 1, pageSize: 1, changed: 0, added: [] });

export const textOf = ({ q, search }: PageQuery) => q || search || undefined;

const questionOf = ({ page: _, ...query }: PageQuery) => JSON.stringify(query);

/**
 * Notes a query. Rows of another query are removed at once, except in a search: they may stay until its answer comes.
 */
export function ask(pages: Pages, query: PageQuery) {
  if ((query.page ?? 1) > 1) return;
  const question = questionOf(query);
  pages.added = [];
  if (pages.asked === question) return;
  if (!textOf(query)) empty(pages);
  pages.asked = question;
}

/** Adds a page to the list. Returns whether its records are still needed. */
export function takePage(pages: Pages, query: PageQuery, ids: EntityId[], isLast = !ids.length): boolean {
  const { page = 1 } = query;
  if (pages.asked !== questionOf(query)) return false;
  const isDoubted = page > 1 && page === doubtedPage(pages);
  if (isDoubted) settleDoubt(pages, ids);
  // This page was requested before the list started again from the top: adding it would leave a gap.
  if (page > 1 && page !== pages.nextPage) return isDoubted;
  if (page === 1) pages.pageSize = ids.length || 1;
  pages.ids = union(page === 1 ? idsOf(pages).filter((id) => pages.added.includes(id)) : idsOf(pages), ids);
  pages.nextPage = isLast || query.page === undefined ? null : page + 1;
  pages.answered = pages.asked;
  pages.text = textOf(query);
  pages.changed = 0;
  if (page === 1) pages.doubted = undefined;
  return true;
}

/**
 * Joins a reloaded first page to the rows below it, so that a scrolled list keeps its place. If rows are missing in
 * between, only the page remains.
 */
export function joinPage(pages: Pages, query: PageQuery, ids: EntityId[], isLast?: boolean): boolean {
  const { nextPage, pageSize } = pages;
  const before = idsOf(pages);
  if (!takePage(pages, query, ids, isLast)) return false;
  // A page that has become shorter is the last one.
  const hasMore = query.page === 1 && ids.length >= pageSize;
  const end = hasMore ? before.findLastIndex((id) => ids.includes(id)) : -1;
  if (end >= 0) {
    pages.ids = union(pages.ids, before.slice(end + 1));
    pages.nextPage = nextPage && Math.max(nextPage, 2);
  }
  return true;
}

/** The page with the doubted row. */
export function doubtedPage(pages: Pages): number | undefined {
  if (pages.doubted === undefined) return undefined;
  const place = idsOf(pages).indexOf(pages.doubted);
  return place < 0 ? undefined : Math.floor(place / pages.pageSize) + 1;
}

/** Removes the doubted row if its reloaded page has rows from before and after it, but not the row itself. */
function settleDoubt(pages: Pages, answer: EntityId[]) {
  const ids = idsOf(pages);
  const doubted = pages.doubted as EntityId;
  const place = ids.indexOf(doubted);
  const isThere = (id: EntityId) => answer.includes(id);
  const isGone = !isThere(doubted) && ids.slice(0, place).some(isThere) && ids.slice(place + 1).some(isThere);
  if (isGone) pages.ids = ids.filter((id) => id !== doubted);
  pages.doubted = undefined;
}

/** Removes the rows if they belong to another query than the failed one, or if the user may no longer see them. */
export function fail(pages: Pages, query: PageQuery, isRefused: boolean) {
  if (pages.asked !== questionOf(query)) return;
  if (pages.answered !== pages.asked || (isRefused && (query.page ?? 1) === 1)) empty(pages);
}

/** After a change here the later rows may move up on the server. Loading the last page once more then skips none. */
export function noteChange(pages: Pages) {
  if (pages.nextPage === null || pages.nextPage === 1) return;
  if (pages.changed % pages.pageSize === 0) pages.nextPage--;
  pages.changed++;
}

export const idsOf = ({ ids }: Pages) => asItWas(ids);

/** The ids of both lists, without repetitions. */
export const union = (first: EntityId[], second: EntityId[]): EntityId[] => [...new Set([...first, ...second])];

/** The value before this action. Reading it is a hundred times faster than reading its draft. */
export const asItWas = <Value>(value: Value): Value => (isDraft(value) ? (original(value as object) as Value) : value);

function empty(pages: Pages) {
  Object.assign(pages, noPages(), { answered: undefined, text: undefined, doubted: undefined });
}
