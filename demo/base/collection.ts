import { notFound } from "./failures";
import { createRandom, type Random } from "./random";
import type { Store } from "./store";

export interface Seeding {
  store: Store;
  random: Random;
  /** Picks the text in the store's language. */
  text: (english: string, russian: string) => string;
}

/** A collection that is empty in a newly created store, such as orders, products and chats. */
export const records: typeof dictionary = (name, seed, key) =>
  dictionary(name, (seeding) => (seeding.store.isNew ? [] : seed(seeding)), key);

/** A collection that every store has, also a new one. It is seeded on first use and kept until the reset. */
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

  /** Throws a 404 if there is no such record. */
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
    /** Adds a record under the next free id. Ids of deleted records are never used again. */
    add(store: Store, fields: Omit<T, "id">): T {
      // Other collections are seeded from this one, so they must be seeded before it changes.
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

/** Makes `count` records with ids from 1. */
export const many = <T>(count: number, make: (id: number) => T): T[] =>
  Array.from({ length: count }, (_, index) => make(index + 1));

const highestRemoved = new WeakMap<object, number>();

const fillers = new Map<string, (store: Store) => unknown>();

/** Seeds collections that weren't used yet, so that the whole state can be read or patched. */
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
