import { type ActionReducerMapBuilder, createAction, type EntityId } from "@reduxjs/toolkit";
import { isRecord } from "@/core/isRecord";
import { FORBIDDEN, NOT_FOUND } from "@/core/requests/httpStatus";
import type { RequestAction, RequestFailure } from "@/core/requests/requests";
import type { RootState } from "@/core/state";
import { keepSame } from "./keepSame";
import {
  asItWas,
  ask,
  doubt,
  doubtedPage,
  fail,
  idsOf,
  noPages,
  noteChange,
  type PageQuery,
  type Pages,
  startOver,
  takePage,
  textOf,
  union,
} from "./pages";
import type { Load, PagedSource, RecordSource, SearchableSource } from "./sources";

/** The part of a slice with records of one kind and the lists that show them. */
export interface RecordsState<Entry> {
  /** Each record is kept once, so that an answer updates it wherever it is shown. */
  records: Record<EntityId, Entry>;
  lists: Partial<Record<string, Pages>>;
  /** The server has answered 403. */
  noAccess: boolean;
}

/** A page from a server that says which one is the last. Other servers end with an empty page. */
export interface TellingPage<Entry> {
  rows: Entry[];
  isLast: boolean;
}

interface Settings<Entry, Id> {
  selectId?: (entry: Entry) => Id;
  /** Records with the same id differ from list to list, such as figures for a filter: each list has its own. */
  apart?: boolean;
  /** A new or changed record may not match the filter of its list, so its page is loaded again. */
  rechecks?: boolean;
  /**
   * The query's parameter that names the field by which a list is sorted. A change of this field moves the record to
   * another page: its old one is not loaded again, since the record would seem to be gone.
   */
  sortedBy?: string;
  /** A field that lists are filtered by. A record whose card brings another value counts as changed. */
  filteredBy?: keyof Entry;
  /** For a server that sorts by time, latest first: the time of an entry, which others may renew. */
  timeOf?: (entry: Entry) => string;
}

/** A slice's requests, by their effect on the records. */
interface Requests<Arg, Rows, Entry> {
  /** Loads a page of the browsed list or, with a search text, of the search results. */
  pages: RequestAction<Arg, Rows>;
  /** The name of another list, if this argument belongs to one. */
  listOf?: (arg: Arg) => string | undefined;
  opened?: Answer<Entry>;
  created?: Answer<Entry>;
  /** Requests that answer with the changed record. */
  changed?: Answer<Entry>[];
  removed?: Answer<unknown>;
}

interface Browsing<Filter> {
  /** The name of another list than the browsed one. */
  list?: string;
  /** Its filter and sorting. */
  filter?: (state: RootState) => Filter;
  load: (page: number, filter: Filter) => Load;
}

type Answer<Result> = { fulfilled: Outcome<Result>; rejected: Outcome<RequestFailure> };
type Outcome<Payload> = { type: string } & ((...args: never[]) => { payload: Payload; meta: { arg: unknown } });

/** The list that the user browses, and the results of a search. A slice may have more lists. */
const BROWSED = "browsed";
const FOUND = "found";

/**
 * Keeps a slice's records and its lists of them. A record that was only opened is in no list, and reloading a list
 * removes no opened record.
 */
export function createRecords<Entry extends object, Id extends EntityId = number>(
  name: string,
  stateOf: (state: RootState) => RecordsState<Entry>,
  {
    selectId = (entry) => (entry as { id: Id }).id,
    apart = false,
    rechecks = false,
    sortedBy = "",
    filteredBy,
    timeOf,
  }: Settings<Entry, Id> = {},
) {
  type State = RecordsState<Entry>;
  type Builder = ActionReducerMapBuilder<State>;
  const forgetFound = createAction(`${name}/forgetFound`);
  const startOverIn = createAction<string>(`${name}/startOver`);
  const shown = new Map<string, Shown<Entry>>();

  /** The rows of a list: the same array while the rows are the same. */
  function selectRows(state: RootState, list = BROWSED): Entry[] {
    const { records, lists } = stateOf(state);
    const ids = lists[list]?.ids ?? noIds;
    const before = shown.get(list);
    if (before?.ids === ids && before.records.deref() === records) return before.rows;
    const now = ids.map((id) => records[id] as Entry);
    const isSame = before?.rows.length === now.length && now.every((row, place) => row === before.rows[place]);
    const rows = isSame ? before.rows : now;
    shown.set(list, { ids, records: new WeakRef(records), rows });
    return rows;
  }

  const selectRecord = (state: RootState, id: Id): Entry | undefined => stateOf(state).records[id];

  /** Throws if the answer has no record, which makes the request fail. */
  function idOf(entry: Entry): Id {
    const id = selectId(entry);
    if (id === undefined) throw new Error("The answer contains no record");
    return id;
  }

  /** Adds or updates the record of an answer. */
  function receive(state: State, entry: Entry) {
    const id = idOf(entry);
    const record = state.records[id];
    if (record) update(entry, record);
    else state.records[id] = entry;
  }

  /** Applies a change that was made here, if the record is known. */
  function change(state: State, id: EntityId, changes: Partial<Entry>) {
    const record = state.records[id];
    const before = asItWas(record);
    if (record) update(changes, record);
    for (const pages of listsWith(state, id)) {
      noteChange(pages);
      const sorting: keyof Entry = JSON.parse(pages.asked ?? "{}")[sortedBy];
      if (rechecks && before?.[sorting] === record?.[sorting]) doubt(pages, id);
    }
  }

  /** Moves the known ones of these records to the top of a loaded list, in the given order. */
  function putFirst(state: State, ids: EntityId[], list = BROWSED) {
    const pages = state.lists[list];
    const known = ids.filter((id) => id in state.records);
    if (!pages) return;
    pages.ids = union(known, idsOf(pages));
    pages.added = union(known, pages.added);
  }

  /** Adds a record that is known to match the list's query. */
  function addFirst(state: State, entry: Entry, list = BROWSED) {
    const id = selectId(entry);
    const pages = state.lists[list];
    receive(state, entry);
    putFirst(state, [id], list);
    if (pages) pages.doubted = pages.doubted.filter((other) => other !== id);
  }

  /** Removes a record from one list or from all. Cards that show it keep it. */
  function remove(state: State, id: EntityId, list?: string) {
    for (const pages of listsWith(state, id)) {
      if (list && pages !== state.lists[list]) continue;
      pages.ids = idsOf(pages).filter((other) => other !== id);
      noteChange(pages);
    }
  }

  function take(state: State, list: string, query: PageQuery, answer: Entry[] | TellingPage<Entry>) {
    const { rows, isLast = undefined } = Array.isArray(answer) ? { rows: answer } : answer;
    const before = asItWas(state.records);
    const received = new Map(rows.map((entry) => [apart ? `${list} ${selectId(entry)}` : selectId(entry), entry]));
    const pages = pagesIn(state, list);
    if (!takePage(pages, query, [...received.keys()], isLast, timeOf && rows.map(timeOf))) return;
    for (const [id, entry] of received) {
      // The web socket has brought a newer version.
      if (pages.added.includes(id)) continue;
      const record = before[id];
      state.records[id] = record ? keepSame(record, { ...record, ...withKnownParts(entry, record) }) : entry;
    }
  }

  /** Keeps a list up to date with its request. `listOf` names the list by the argument. */
  function followList<SliceState extends State, Arg, Rows extends Entry[] | TellingPage<Entry>>(
    sliceBuilder: ActionReducerMapBuilder<SliceState>,
    { pending, fulfilled, rejected }: RequestAction<Arg, Rows>,
    listOf: (arg: Arg) => string,
    noteAccess = (_state: State, _isRefused: boolean) => {},
  ) {
    const builder = sliceBuilder as unknown as Builder;
    builder
      .addCase(pending, (state, { meta: { arg } }) => ask(pagesIn(state, listOf(arg)), queryOf(arg)))
      .addCase(fulfilled, (draft, { payload, meta: { arg } }) => {
        const state = draft as State;
        noteAccess(state, false);
        take(state, listOf(arg), queryOf(arg), payload);
      })
      .addCase(rejected, (draft, { payload, meta: { arg } }) => {
        const state = draft as State;
        const isRefused = payload.response?.status === FORBIDDEN;
        if (isRefused) noteAccess(state, true);
        fail(pagesIn(state, listOf(arg)), queryOf(arg), isRefused);
      });
  }

  /** Keeps the records up to date with the slice's requests. */
  function follow<SliceState extends State, Arg, Rows extends Entry[] | TellingPage<Entry>>(
    sliceBuilder: ActionReducerMapBuilder<SliceState>,
    { pages, listOf, opened, created, changed = [], removed }: Requests<Arg, Rows, Entry>,
  ) {
    const builder = sliceBuilder as unknown as Builder;
    const listIn = (arg: Arg) => listOf?.(arg) ?? (textOf(queryOf(arg)) ? FOUND : BROWSED);
    followList(builder, pages, listIn, (state, isRefused) => {
      state.noAccess = isRefused;
    });
    builder.addCase(forgetFound, ({ lists }) => {
      delete lists[FOUND];
    });
    builder.addCase(startOverIn, (state, { payload: list }) => startOver(pagesIn(state, list)));
    if (opened) {
      on(builder, opened.fulfilled, (state, { payload }) => {
        const id = idOf(payload);
        const known = state.records[id] as Entry | undefined;
        const hasMoved = filteredBy && known && known[filteredBy] !== payload[filteredBy];
        if (hasMoved) change(state, id, payload);
        else receive(state, payload);
      });
      on(builder, opened.rejected, (state, { payload, meta: { arg } }) => {
        if (payload.response?.status !== NOT_FOUND) return;
        remove(state as State, idIn(arg));
        delete state.records[idIn(arg)];
      });
    }
    if (created) {
      on(builder, created.fulfilled, (state, { payload }) => {
        addFirst(state, payload);
        const id = selectId(payload);
        if (rechecks) for (const pages of listsWith(state, id)) doubt(pages, id);
      });
    }
    for (const { fulfilled } of changed) {
      on(builder, fulfilled, (state, { payload }) => change(state, idOf(payload), payload));
    }
    if (removed) on(builder, removed.fulfilled, (state, { meta: { arg } }) => remove(state, idIn(arg)));
    for (const { rejected } of removed ? [...changed, removed] : changed) {
      on(builder, rejected, (state, { payload, meta: { arg } }) => {
        if (payload.isInDoubt) for (const pages of listsWith(state, idIn(arg))) doubt(pages, idIn(arg));
      });
    }
  }

  function on<Payload>(
    builder: Builder,
    { type }: Outcome<Payload>,
    react: (state: State, action: { payload: Payload; meta: { arg: unknown } }) => void,
  ) {
    builder.addCase(type, (draft, action) => react(draft as State, action as never));
  }

  /** The browsed list for `usePagedList`. */
  const paged = <Filter = undefined>({
    list = BROWSED,
    filter = noFilter,
    load,
  }: Browsing<Filter>): PagedSource<Entry, Filter> => ({
    filter,
    noAccess: (state) => stateOf(state).noAccess,
    browsed: {
      rows: (state) => selectRows(state, list),
      nextPage: (state) => nextPageOf(state, list),
      doubtedPage: (state) => doubtedPage(stateOf(state).lists[list] ?? noPages()),
      startOver: () => startOverIn(list),
      load,
    },
  });

  /** The same with a search, for `useSearchableList`. */
  const searchable = <Filter = undefined>({
    find,
    ...browsing
  }: Browsing<Filter> & {
    find: (page: number, text: string, filter: Filter) => Load;
  }): SearchableSource<Entry, Filter> => ({
    ...paged(browsing),
    found: {
      rows: (state) => selectRows(state, FOUND),
      nextPage: (state) => nextPageOf(state, FOUND),
      text: (state) => {
        const { asked, isAnswered } = stateOf(state).lists[FOUND] ?? noPages();
        return asked && isAnswered ? textOf(JSON.parse(asked)) : undefined;
      },
      load: find,
      startOver: () => startOverIn(FOUND),
      forget: forgetFound,
    },
  });

  const nextPageOf = (state: RootState, list = BROWSED) => (stateOf(state).lists[list] ?? noPages()).nextPage;

  return {
    initialState: (): State => ({ records: {}, lists: {}, noAccess: false }),
    selectRows,
    selectRecord,
    receive,
    change,
    putFirst,
    addFirst,
    remove,
    follow,
    followList,
    paged,
    searchable,
    /** Single records for `useRecord`. */
    single: (load: (id: Id) => Load): RecordSource<Entry, Id> => ({ select: selectRecord, load }),
  };
}

const noIds: EntityId[] = [];

/** Updates a record, keeping the parts that are equal. */
function update<Entry extends object>(changes: Partial<Entry>, record: Entry) {
  const before = asItWas(record);
  for (const name of Object.keys(changes) as (keyof Entry)[]) {
    record[name] = keepSame(before[name], changes[name] as Entry[typeof name]);
  }
}

/**
 * The record of a list's answer. Of the objects in it, such as an order's address, a list may send only a part: where that
 * has not changed, the known object stays.
 */
const withKnownParts = <Entry extends object>(entry: Entry, record: Entry) =>
  Object.fromEntries(
    Object.entries(entry).map(([name, part]) => {
      const known = record[name as keyof Entry];
      const isPart = isRecord(part) && isRecord(known) && keepSame(known, { ...known, ...part }) === known;
      return [name, isPart ? known : part];
    }),
  ) as Entry;

/** The rows that a selector returned last, and the state that they were made of. */
interface Shown<Entry> {
  ids: EntityId[];
  /** Weak, so that not each list that was opened keeps an old copy of all records in memory. */
  records: WeakRef<Record<EntityId, Entry>>;
  rows: Entry[];
}

const noFilter = () => undefined as never;

function pagesIn({ lists }: Pick<RecordsState<unknown>, "lists">, list: string): Pages {
  lists[list] ??= noPages();
  return lists[list];
}

const listsWith = ({ lists }: Pick<RecordsState<unknown>, "lists">, id: EntityId) =>
  Object.values(lists).filter((pages): pages is Pages => !!pages && idsOf(pages).includes(id));

const queryOf = (arg: unknown): PageQuery => (typeof arg === "object" && arg ? arg : {});

const idIn = (arg: unknown) => (typeof arg === "object" && arg && "id" in arg ? arg.id : arg) as EntityId;
