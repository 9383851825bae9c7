import { messagesBetween, roomBelow, USUAL_HEIGHT } from "./messagesInSight";

/** The newest is 100 high, the one before 101, and so on. */
const messages = [104, 103, 102, 101, 100].map((id) => ({ id }));
const heights = new Map(messages.map(({ id }) => [id as string | number, id]));

test("what is drawn reaches from one distance to the other, and nothing further", () => {
  expect(messagesBetween(messages, heights, { from: -50, to: 150 })).toEqual({ first: 3, last: 5, below: 0 });
  expect(messagesBetween(messages, heights, { from: 150, to: 202 })).toEqual({ first: 2, last: 4, below: 100 });
  expect(messagesBetween(messages, heights, { from: 201, to: 9999 })).toEqual({ first: 0, last: 3, below: 201 });
  expect(messagesBetween([], heights, { from: 0, to: 9999 })).toEqual({ first: 0, last: 0, below: 0 });
});

test("messages that were never drawn count as usual ones, so that a jump to one ends beside it", () => {
  const known = new Map([[100 as string | number, 40]]);
  const below = roomBelow(messages, known, 1);
  expect(below).toBe(40 + 2 * USUAL_HEIGHT);
  const { first, last } = messagesBetween(messages, known, { from: below - 10, to: below + 10 });
  expect([first, last]).toEqual([1, 3]);
});
