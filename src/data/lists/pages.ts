import { type EntityId, isDraft, original } from "@reduxjs/toolkit";

/** How far a list is loaded. */
export interface Pages {
  ids: EntityId[];
  /** Null once all are there. */
  nextPage: number | null;
  /** What was asked for last, whatever the page: an answer to anything else comes too late. */
  asked?: string;
  /** What the rows are an answer to, and the text in it. */
  answered?: string;
  text?: string;
  /** How many rows the server puts on a page. */
  pageSize: number;
  /** How many rows were changed here since the last page came. */
  changed: number;
  /** The row that was changed here last, or may have been: it may not be what is asked for any more. */
  doubted?: EntityId;
}

/** What a list is asked with: the server's own names. Without a page it gives all at once. */
export interface PageQuery {
  page?: number;
  q?: string | null;
  search?: string | null;
}

export const noPages = (): Pages => ({ ids: [], nextPage: 1, pageSize: 1, changed: 0 });

export const textOf = ({ q, search }: PageQuery) => q || search || undefined;

const questionOf = ({ page: _, ...query }: PageQuery) => JSON.stringify(query);

/** Notes what is asked for. Rows that answer something else go at once, but for those of a search: they may stay in sight. */
export function ask(pages: Pages, query: PageQuery) {
  const question = questionOf(query);
  if (pages.asked === question || (query.page ?? 1) > 1) return;
  if (!textOf(query)) empty(pages);
  pages.asked = question;
}

/** Puts a page in its place and tells whether it is still wanted. */
export function takePage(pages: Pages, query: PageQuery, ids: EntityId[], isLast = !ids.length): boolean {
  const { page = 1 } = query;
  if (pages.asked !== questionOf(query)) return false;
  const isDoubted = page > 1 && page === doubtedPage(pages);
  if (isDoubted) settleDoubt(pages, ids);
  // A later page from before the list was begun anew would leave a gap.
  if (page > 1 && page !== pages.nextPage) return isDoubted;
  if (page === 1) pages.pageSize = ids.length || 1;
  pages.ids = union(page === 1 ? [] : idsOf(pages), ids);
  pages.nextPage = isLast || query.page === undefined ? null : page + 1;
  pages.answered = pages.asked;
  pages.text = textOf(query);
  pages.changed = 0;
  if (page === 1) pages.doubted = undefined;
  return true;
}

/** Joins a first page that is loaded again to the rows below it, so that who has read on keeps the place. A gap begins anew. */
export function joinPage(pages: Pages, query: PageQuery, ids: EntityId[], isLast?: boolean): boolean {
  const { nextPage, pageSize } = pages;
  const before = idsOf(pages);
  if (!takePage(pages, query, ids, isLast)) return false;
  // Below a page that has become shorter there is nothing.
  const hasMore = query.page === 1 && ids.length >= pageSize;
  const end = hasMore ? before.findLastIndex((id) => ids.includes(id)) : -1;
  if (end >= 0) {
    pages.ids = union(ids, before.slice(end + 1));
    pages.nextPage = nextPage && Math.max(nextPage, 2);
  }
  return true;
}

/** The page on which the doubted row stands. */
export function doubtedPage(pages: Pages): number | undefined {
  if (pages.doubted === undefined) return undefined;
  const place = idsOf(pages).indexOf(pages.doubted);
  return place < 0 ? undefined : Math.floor(place / pages.pageSize) + 1;
}

/** The doubted row goes if its page holds what stood around it, but not the row itself. */
function settleDoubt(pages: Pages, answer: EntityId[]) {
  const ids = idsOf(pages);
  const doubted = pages.doubted as EntityId;
  const place = ids.indexOf(doubted);
  const isThere = (id: EntityId) => answer.includes(id);
  const isGone = !isThere(doubted) && ids.slice(0, place).some(isThere) && ids.slice(place + 1).some(isThere);
  if (isGone) pages.ids = ids.filter((id) => id !== doubted);
  pages.doubted = undefined;
}

/** Takes off what would pass for the answer that didn't come, or what the user may no longer see. */
export function fail(pages: Pages, query: PageQuery, isRefused: boolean) {
  if (pages.asked !== questionOf(query)) return;
  if (pages.answered !== pages.asked || (isRefused && (query.page ?? 1) === 1)) empty(pages);
}

/** After a change here the server's later rows may have moved up: the next page then begins within the last one. */
export function noteChange(pages: Pages) {
  if (pages.nextPage === null || pages.nextPage === 1) return;
  if (pages.changed % pages.pageSize === 0) pages.nextPage--;
  pages.changed++;
}

export const idsOf = ({ ids }: Pages) => asItWas(ids);

/** Each id once, at its first place. */
export const union = (first: EntityId[], second: EntityId[]): EntityId[] => [...new Set([...first, ...second])];

/** What stood in the state before this action: it is read a hundred times faster than its draft. */
export const asItWas = <Value>(value: Value): Value => (isDraft(value) ? (original(value as object) as Value) : value);

function empty(pages: Pages) {
  Object.assign(pages, noPages(), { answered: undefined, text: undefined, doubted: undefined });
}
