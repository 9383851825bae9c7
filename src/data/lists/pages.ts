import { type EntityId, isDraft, original } from "@reduxjs/toolkit";

/** The loaded pages of a list. */
export interface Pages {
  ids: EntityId[];
  /** Null once the last page is loaded. At 1 the list starts over: the first page will replace all rows. */
  nextPage: number | null;
  /** The last query, without its page. Answers to any other query come too late and are ignored. */
  asked?: string;
  /** Whether the rows belong to this query, and not to an older one. */
  isAnswered: boolean;
  /** The number of rows on the server's pages. */
  pageSize: number;
  /** The number of the server's rows, counted from the top, of which none is missing here. */
  complete: number;
  /** The rows that came to the top since the first page was last requested: its answer may be older than they are. */
  added: EntityId[];
  /** The rows that were, or may have been, changed here. They may no longer match the query. */
  doubted: EntityId[];
  /** If the server sorts by time: the latest time on the first page. Rows that have moved up since have a later one. */
  latest?: string;
}

/** The query parameters of a list, as the server names them. Without `page` the answer is the whole list. */
export interface PageQuery {
  page?: number;
  q?: string | null;
  search?: string | null;
}

export const noPages = (): Pages => ({
  ids: [],
  nextPage: 1,
  isAnswered: false,
  pageSize: 1,
  complete: 0,
  added: [],
  doubted: [],
});

export const textOf = ({ q, search }: PageQuery) => q || search || undefined;

const questionOf = ({ page: _, ...query }: PageQuery) => JSON.stringify(query);

/**
 * Notes a query. Rows of another query are removed at once, except in a search: they may stay until its answer comes.
 */
export function ask(pages: Pages, query: PageQuery) {
  if ((query.page ?? 1) > 1) return;
  pages.added = [];
  const asked = questionOf(query);
  if (pages.asked !== asked) Object.assign(pages, noPages(), { asked, ids: textOf(query) ? idsOf(pages) : [] });
}

/**
 * Adds the next page, or updates one that was loaded again. `times` are those of the rows, if the server sorts by them.
 * Returns whether the page's records are still needed.
 */
export function takePage(
  pages: Pages,
  query: PageQuery,
  answer: EntityId[],
  isLast = !answer.length,
  times: string[] = [],
): boolean {
  const { page = 1 } = query;
  // Asked for another query, or before the list started over: adding it would leave a gap.
  if (pages.asked !== questionOf(query) || (pages.nextPage && page > pages.nextPage)) return false;
  if (query.page === undefined) startOver(pages);
  if (page === 1) {
    // All rows of this page have moved up, so there may be more of them on the next one.
    if (pages.latest && (times.at(-1) ?? "") >= pages.latest) startOver(pages);
    pages.latest = times[0];
  }
  const isEnd = page === 1 ? takeFirst(pages, answer) : takeLater(pages, page, answer);
  if (isEnd) {
    pages.nextPage = isLast || query.page === undefined ? null : page + 1;
    pages.complete = page * pages.pageSize;
  } else lowerComplete(pages, pages.ids.length);
  pages.isAnswered = true;
  return true;
}

/** The next first page replaces all rows. They stay until then. */
export function startOver(pages: Pages) {
  pages.nextPage = 1;
}

/** Puts the first page above later ones, so that a scrolled list keeps its place. Returns whether it is the only one. */
function takeFirst(pages: Pages, answer: EntityId[]): boolean {
  const rows = idsOf(pages);
  // A row that no longer matches the query stays only if the answer contains it.
  const above = rows.filter((id) => pages.added.includes(id) && !pages.doubted.includes(id));
  // A page that has become shorter is the last one. If its last row is unknown, rows are missing in between.
  const isJoined = pages.nextPage !== 1 && answer.length >= pages.pageSize;
  const end = isJoined ? rows.indexOf(answer.at(-1) as EntityId) : -1;
  const below = end < 0 ? [] : rows.slice(end + 1);
  pages.ids = union([...above, ...answer], below);
  pages.pageSize = answer.length || 1;
  pages.doubted = pages.doubted.filter((id) => below.includes(id));
  return !below.length;
}

/** Adds the next page, and removes the doubted rows that are missing on a page. Returns whether it is the last one so far. */
function takeLater(pages: Pages, page: number, answer: EntityId[]): boolean {
  const rows = idsOf(pages);
  const isThere = (id: EntityId) => answer.includes(id);
  /** The place of the page's last row. Below 0 the page reaches beyond the loaded rows, or to the end of the list. */
  const end = answer.length < pages.pageSize ? -1 : rows.indexOf(answer.at(-1) as EntityId);
  // Rows may have moved to another page: only between other rows of this one, or at the end of the list, they are gone.
  const isGone = (id: EntityId) => {
    const place = rows.indexOf(id);
    return !isThere(id) && rows.slice(0, place).some(isThere) && (end < 0 || end > place);
  };
  const doubted = pages.doubted.filter((id) => pageOf(pages, id) === page);
  const gone = doubted.filter(isGone);
  const isNext = page === pages.nextPage;
  pages.ids = union(
    rows.filter((id) => !gone.includes(id)),
    isNext ? answer : [],
  );
  pages.doubted = pages.doubted.filter((id) => !doubted.includes(id));
  return isNext;
}

/** Notes that a row may no longer match the query: its page is loaded again when the list is next seen. */
export function doubt(pages: Pages, id: EntityId) {
  pages.doubted = union(pages.doubted, [id]);
}

/** The page to load again because of a doubted row. */
export const doubtedPage = (pages: Pages) => pages.doubted.map((id) => pageOf(pages, id)).find((page) => page > 0);

const pageOf = (pages: Pages, id: EntityId) => Math.floor(idsOf(pages).indexOf(id) / pages.pageSize) + 1;

/** Keeps the rows if only a refresh has failed, unless the user may no longer see them. */
export function fail(pages: Pages, query: PageQuery, isRefused: boolean) {
  if (pages.asked !== questionOf(query)) return;
  if (!pages.isAnswered || (isRefused && (query.page ?? 1) === 1)) Object.assign(pages, noPages());
  else if (pages.nextPage === 1) pages.nextPage = pageToContinue(pages);
}

/** After a change here the later rows may move up on the server. */
export const noteChange = (pages: Pages) => lowerComplete(pages, pages.complete - 1);

/**
 * Lowers `complete`, since rows may have moved up on the server. The next load then begins with the last known rows again, so
 * that it skips none.
 */
function lowerComplete(pages: Pages, complete: number) {
  pages.complete = Math.max(0, Math.min(complete, pages.complete));
  if (pages.nextPage) pages.nextPage = Math.min(pages.nextPage, pageToContinue(pages));
}

/** The page after the `complete` rows. The length of `ids` doesn't tell it: they may include rows that no longer match. */
const pageToContinue = ({ complete, pageSize }: Pages) => Math.floor(complete / pageSize) + 1;

export const idsOf = ({ ids }: Pages) => asItWas(ids);

/** The ids of both lists, without repetitions. */
export const union = (first: EntityId[], second: EntityId[]): EntityId[] => [...new Set([...first, ...second])];

/** The value before this action. Reading it is a hundred times faster than reading its draft. */
export const asItWas = <Value>(value: Value): Value => (isDraft(value) ? (original(value as object) as Value) : value);
