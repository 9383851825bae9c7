interface WithId {
  id: string | number;
}

/** A part of the messages, `last` excluded, and the room that those below it take. */
export interface Part {
  first: number;
  last: number;
  below: number;
}

/** As high as most messages are, for those that were never drawn. */
export const USUAL_HEIGHT = 85;

type Heights = ReadonlyMap<WithId["id"], number>;

/** The messages between two distances from the end. */
export function messagesBetween(
  messages: readonly WithId[],
  heights: Heights,
  { from, to }: { from: number; to: number },
): Part {
  const heightOf = (index: number) => heights.get(messages[index]?.id ?? "") ?? USUAL_HEIGHT;
  let last = messages.length;
  let below = 0;
  while (last > 1 && below + heightOf(last - 1) <= from) below += heightOf(--last);
  let first = last;
  for (let reached = below; first > 0 && reached < to; ) reached += heightOf(--first);
  return { first, last, below };
}

/** What the messages after this one take. */
export const roomBelow = (messages: readonly WithId[], heights: Heights, index: number) =>
  messages.slice(index + 1).reduce((sum, { id }) => sum + (heights.get(id) ?? USUAL_HEIGHT), 0);
