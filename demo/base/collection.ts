import { notFound } from "./failures";
import { createRandom, type Random } from "./random";
import type { Store } from "./store";

export interface Seeding {
  store: Store;
  random: Random;
  /** The text in the store's language. */
  text: (english: string, russian: string) => string;
}

/** Records that only a store with some history has: orders, products, chats. */
export const records: typeof dictionary = (name, seed, key) =>
  dictionary(name, (seeding) => (seeding.store.isNew ? [] : seed(seeding)), key);

/** Records that each store has, a new one too. They are made when they are first needed and kept until the reset. */
export function dictionary<T extends object>(name: string, seed: (seeding: Seeding) => T[], key = "id") {
  function recordsOf(store: Store): Record<string, T> {
    const collections = store as unknown as Record<string, Record<string, T>>;
    const held = collections[name];
    if (held) return held;
    const made: Record<string, T> = {};
    for (const record of seed(seedingOf(store, name))) made[String(record[key as keyof T])] = record;
    collections[name] = made;
    return made;
  }

  /** Answers 404 when there is none. */
  function get(store: Store, id: string | number): T {
    const record = recordsOf(store)[id];
    if (!record) throw notFound();
    return record;
  }

  fillers.set(name, recordsOf);
  return {
    all: (store: Store): T[] => Object.values(recordsOf(store)),
    find: (store: Store, id: string | number | null): T | undefined => recordsOf(store)[id ?? ""],
    get,
    /** With the next number as its id; that of a deleted record never comes back. */
    add(store: Store, fields: Omit<T, "id">): T {
      // What others begin with depends on this collection, so they are made before it changes.
      fill(store);
      const held = recordsOf(store);
      const id = Math.max(highestRemoved.get(held) ?? 0, ...Object.keys(held).map(Number)) + 1;
      const record = { id, ...fields } as unknown as T;
      held[id] = record;
      return record;
    },
    update: (store: Store, id: string | number, fields: Partial<T>): T => Object.assign(get(store, id), fields),
    remove(store: Store, id: string | number) {
      fill(store);
      get(store, id);
      const held = recordsOf(store);
      delete held[id];
      highestRemoved.set(held, Math.max(highestRemoved.get(held) ?? 0, Number(id)));
    },
  };
}

/** As many records as asked for, with ids from 1. */
export const many = <T>(count: number, make: (id: number) => T): T[] =>
  Array.from({ length: count }, (_, index) => make(index + 1));

const highestRemoved = new WeakMap<object, number>();

const fillers = new Map<string, (store: Store) => unknown>();

/** Makes collections that were not needed yet, so that the state can be shown or changed. */
export function fill(store: Store, names: Iterable<string> = fillers.keys()) {
  for (const name of names) fillers.get(name)?.(store);
}

function seedingOf(store: Store, name: string): Seeding {
  return {
    store,
    random: createRandom(`${store.account.id} ${name}`),
    text: (english, russian) => (store.language === "en" ? english : russian),
  };
}
