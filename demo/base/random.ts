/** A pseudo-random generator, which gives the same values at every start. */
export function createRandom(seed: string) {
  let state = hash(seed);

  /** From 0 up to, but not including, 1. */
  function next() {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  }

  const integer = (from: number, to: number) => from + Math.floor(next() * (to - from + 1));

  return {
    integer,
    chance: (probability: number) => next() < probability,
    pick: <T>(list: readonly [T, ...T[]]): T => list[integer(0, list.length - 1)] ?? list[0],
    /** A random time within the last `days` days, as ISO 8601. */
    since: (days: number) => daysAgo(next() * days),
  };
}

export type Random = ReturnType<typeof createRandom>;

/** Counted from the last midnight (UTC), so that all starts on one day give the same data. */
export const daysAgo = (days: number) => new Date(midnight() - days * 86_400_000).toISOString();

/** The elapsed part of today, from 0 to 1. */
export const dayShare = () => (Date.now() - midnight()) / 86_400_000;

/** Asked each time, since the services may run past midnight. */
const midnight = () => new Date().setUTCHours(0, 0, 0, 0);

export function hash(text: string) {
  let result = 2166136261;
  for (const character of text) result = Math.imul(result ^ (character.codePointAt(0) ?? 0), 16777619);
  return result >>> 0;
}
