/** A dragged row: its old index, and the first and the last one that it can move to. */
export interface Held {
  from: number;
  first: number;
  last: number;
}

/** The dragged row's new index: it takes the place of each neighbour that it covers by half. */
export function placeAt({ from, first, last }: Held, distance: number, sizeAt: (place: number) => number): number {
  const step = Math.sign(distance);
  let left = Math.abs(distance);
  let place = from;
  while (place + step >= first && place + step <= last && left > sizeAt(place + step) / 2) {
    place += step;
    left -= sizeAt(place);
  }
  return place;
}

/** In which direction a row at this index makes room for the dragged one. */
export function roomFor(place: number, from: number, to: number): -1 | 0 | 1 {
  if (place > from && place <= to) return -1;
  if (place < from && place >= to) return 1;
  return 0;
}

const EDGE = 60;
const POINTS_PER_SECOND = 1000;

/** How far a list scrolls in this time while the finger is near one of its edges: the nearer, the faster. */
export function edgeStep(finger: number, room: number, milliseconds: number): number {
  const edge = Math.min(EDGE, room / 4);
  const depth = finger < edge ? finger - edge : Math.max(finger - room + edge, 0);
  const share = Math.min(Math.max(depth / edge, -1), 1);
  return (share * POINTS_PER_SECOND * milliseconds) / 1000;
}

export function moved<Row>(rows: readonly Row[], from: number, to: number): Row[] {
  const result = [...rows];
  result.splice(to, 0, ...result.splice(from, 1));
  return result;
}

/**
 * The old and the new index of a dropped row among the present rows. These may have changed during the drag, while the
 * user saw the old ones: the row goes after the same neighbour. Undefined if the row itself is gone.
 */
export function placeAmong(now: readonly string[], seen: readonly string[], from: number, to: number) {
  const key = seen[from] ?? "";
  const start = now.indexOf(key);
  if (start < 0) return undefined;

  const others = now.filter((other) => other !== key);
  const order = moved(seen, from, to);
  const before = order.slice(0, to).findLast((other) => others.includes(other));
  if (before !== undefined) return { from: start, to: others.indexOf(before) + 1 };
  const after = order.slice(to + 1).find((other) => others.includes(other));
  return { from: start, to: after === undefined ? start : others.indexOf(after) };
}
