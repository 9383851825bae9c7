/*
 * Checks the arithmetic of dragging with plain numbers and no rendering: where a dragged row
 * lands, how fast the list scrolls near its edges, and where the row goes if the list has changed
 * meanwhile.
 */
import { edgeStep, placeAmong, placeAt } from "./dragging";

test.each([
  ["less than half of the next row", 29, 1],
  ["more than half of it", 31, 2],
  ["beyond two rows of different height", 60 + 21, 3],
  ["upwards", -21, 0],
  ["never out of its section", 1000, 3],
])("a dragged row takes the place of the rows that it covers by half: %s", (_, distance, to) => {
  // Row 1 moves past row 2 after half of its 60, so 29 stays and 31 passes. Row 4 lies outside the
  // section, which ends at 3.
  const heights = [40, 50, 60, 40, 40];
  expect(placeAt({ from: 1, first: 0, last: 3 }, distance, (place) => heights[place] ?? 0)).toBe(to);
});

test("the nearer the finger is to the list's edge, the faster the list scrolls", () => {
  // The speed falls evenly from 100 at the edge to 0 at 60 inside, so 30 gives half. Beyond the
  // edge it stays at 100.
  const steps = [-20, 0, 30, 60, 300, 540, 570, 700].map((finger) => edgeStep(finger, 600, 100));
  expect(steps).toEqual([-100, -100, -50, 0, 0, 0, 50, 100]);
  // Also in a low list the middle doesn't scroll.
  expect(edgeStep(50, 100, 100)).toBe(0);
});

describe("rows that change during a drag", () => {
  // `from` and `to` are places in `seen`, the result's are places in `now`.
  const drop = (now: string, seen: string, from: number, to: number) => {
    const places = placeAmong([...now], [...seen], from, to);
    if (!places) return undefined;
    const rows = [...now];
    // The inner splice runs first, so `places.to` counts without the dragged row: "abcde" becomes
    // "acde", and "b" at 3 gives "acdbe".
    rows.splice(places.to, 0, ...rows.splice(places.from, 1));
    return rows.join("");
  };

  test.each([
    ["the same rows", "abcde", 1, 3, "acdbe"],
    ["the same rows, backwards", "abcde", 3, 0, "dabce"],
    ["new ones in front", "xyabcde", 1, 3, "xyacdbe"],
    ["the neighbour before is gone", "abce", 1, 3, "acbe"],
    ["all before are gone", "be", 1, 3, "be"],
    ["it was put first, behind a new one", "xabcde", 3, 0, "xdabce"],
    ["it is gone itself", "acde", 1, 3, undefined],
    ["only it is left", "b", 1, 3, "b"],
  ])("%s", (_, now, from, to, result) => expect(drop(now, "abcde", from, to)).toBe(result));
});
