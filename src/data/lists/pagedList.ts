import { createEntityAdapter, type Draft, type EntityId, type EntityState, original } from "@reduxjs/toolkit";
import { addFirst } from "./addFirst";
import type { Asked } from "./takeLatest";

/** One side of a slice's list, in the slice's own names: what the user browses, or what a search found. */
interface SideNames {
  records: string;
  nextPage: string;
  /** With this flag the page number goes on growing; without it `nextPage` is null at the end. */
  lastPage?: string;
  /** The text that the records were found by. */
  query?: string;
}

type Named<Name, Value> = Name extends string ? { [Key in Name]: Value } : unknown;

/** The fields that a side adds to its slice. */
export type SideState<Entry, Id extends EntityId, Names extends SideNames> = Named<
  Names["records"],
  EntityState<Entry, Id>
> &
  Named<Names["nextPage"], number | null> &
  Named<Names["lastPage"], boolean> &
  Named<Names["query"], string | undefined> &
  Asked;

export interface PageQuery {
  page?: number;
  [filter: string]: unknown;
}

interface Settings<Entry, Id> {
  selectId?: (entry: Entry) => Id;
}

/**
 * Pages of records: the first replaces what was there, later ones join it. What was asked for last counts: an answer to
 * an older filter or text, or to a search that was given up, is ignored.
 */
export function createSide<Entry, Id extends EntityId = number>({ selectId }: Settings<Entry, Id> = {}) {
  const adapter = createEntityAdapter<Entry, Id>({ selectId: selectId ?? ((entry) => (entry as { id: Id }).id) });

  return <const Names extends SideNames>(names: Names) => {
    type State = SideState<Entry, Id, Names>;
    // The names are the slice's own, so their types are known only outside.
    const fields = (state: Draft<State> | State) => state as unknown as Record<string, unknown> & Asked;
    const recordsOf = (state: Draft<State> | State) => fields(state)[names.records] as EntityState<Entry, Id>;

    const empty = () => ({
      [names.records]: adapter.getInitialState(),
      [names.nextPage]: 1,
      ...(names.lastPage && { [names.lastPage]: false }),
      ...(names.query && { [names.query]: undefined }),
    });

    const isWanted = (state: Draft<State> | State, query: PageQuery) =>
      fields(state).asked[names.records] === questionOf(query);

    return {
      adapter: {
        ...adapter,
        getSelectors: <State>(selectRecords: (state: State) => EntityState<Entry, Id>) => ({
          ...adapter.getSelectors(selectRecords),
          selectAll: (state: State) => rowsOf(selectRecords(state)),
        }),
      },
      /** Only its type is of use: the fields that the side adds to its slice. */
      state: undefined as unknown as State,
      initialState: () => ({ ...empty(), asked: {} }) as unknown as State,

      /** Empties the side; answers still under way belong to what was there before. */
      reset(state: Draft<State>) {
        Object.assign(fields(state), empty());
        fields(state).asked[names.records] = undefined;
      },

      /** Notes what is asked for now. */
      ask(state: Draft<State>, query: PageQuery) {
        if (query.page === 1) fields(state).asked[names.records] = questionOf(query);
      },

      /** Whether this is what was asked for last. */
      isWanted,

      /**
       * Puts an answer in its place, if it is still wanted, and tells whether it was. Records asked for without a page
       * join without touching the paging.
       */
      take(state: Draft<State>, query: PageQuery, rows: Entry[], text?: string): boolean {
        const { page } = query;
        const records = recordsOf(state);
        if (page === undefined) {
          adapter.setMany(records, rows);
          return true;
        }
        // A later page from before the list was begun anew would leave a gap.
        if (!isWanted(state, query) || (page !== 1 && page !== fields(state)[names.nextPage])) return false;
        if (page === 1) adapter.setAll(records, rows);
        else
          Object.assign(fields(state), {
            [names.records]: joined(original(records as object) as typeof records, rows, adapter.selectId),
          });
        Object.assign(fields(state), {
          [names.nextPage]: names.lastPage || rows.length ? page + 1 : null,
          ...(names.lastPage && { [names.lastPage]: !rows.length }),
          ...(names.query && { [names.query]: text }),
        });
        return true;
      },

      has: (state: Draft<State> | State, id: Id) => id in recordsOf(state).entities,
      add(state: Draft<State>, entry: Entry) {
        adapter.setOne(recordsOf(state), entry);
      },
      addFirst(state: Draft<State>, entry: Entry) {
        addFirst(adapter, recordsOf(state), entry);
      },
      /** Lays the given fields over the record, where there is one. */
      patch(state: Draft<State>, id: Id, changes: Partial<Entry>) {
        adapter.updateOne(recordsOf(state), { id, changes });
      },
      remove(state: Draft<State>, id: Id) {
        adapter.removeOne(recordsOf(state), id);
      },
    };
  };
}

/** A page joins thousands of records without a look at each of them. */
function joined<Entry, Id extends EntityId>(
  before: EntityState<Entry, Id>,
  page: Entry[],
  selectId: (entry: Entry) => Id,
): EntityState<Entry, Id> {
  const added = new Map(page.map((entry) => [selectId(entry), entry]));
  const newIds = [...added.keys()].filter((id) => !(id in before.entities));
  const records = {
    ids: before.ids.concat(newIds),
    entities: Object.assign({ ...before.entities }, Object.fromEntries(added)),
  };
  if (newIds.length === page.length) rows.set(records, rowsOf(before).concat(page));
  // Else every record would be searched for changes that are still to be written.
  return Object.freeze(records);
}

const rows = new WeakMap<object, unknown[]>();

/** The records in order: one list for as long as they are the same. */
function rowsOf<Entry, Id extends EntityId>(records: EntityState<Entry, Id>): Entry[] {
  const known = rows.get(records) as Entry[] | undefined;
  if (known) return known;
  const all = records.ids.map((id) => records.entities[id]);
  rows.set(records, all);
  return all;
}

/** The same query on another page is the same question. */
export const questionOf = ({ page: _, ...query }: PageQuery) => JSON.stringify(query);
