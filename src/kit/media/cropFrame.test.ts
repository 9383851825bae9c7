/*
 * Checks which edges a touch grabs, how far a drag may move them, and how the frame becomes whole
 * pixels.
 */
import { areaOf, drag, grab, WHOLE } from "./cropFrame";

const shown = { width: 200, height: 400 };
/**
 * On the shown picture its edges lie at 50 and 150 across, and at 100 and 300 down.
 */
const middle = { left: 0.25, top: 0.25, right: 0.75, bottom: 0.75 };

test.each([
  ["a corner", { x: 55, y: 95 }, ["left", "top"]],
  ["an edge", { x: 145, y: 200 }, ["right"]],
  ["the middle", { x: 100, y: 200 }, ["left", "top", "right", "bottom"]],
])("a touch grabs %s", (_, point, held) => expect(grab(middle, point, shown)).toEqual(held));

test("a small frame can still be moved", () => {
  // This frame is 48 by 48 on screen, so the grip shrinks from 32 to 16 and leaves a middle to
  // touch.
  const small = { left: 0, top: 0, right: 0.24, bottom: 0.12 };
  expect(grab(small, { x: 24, y: 24 }, shown)).toHaveLength(4);
});

test("edges stay in the picture and apart from each other", () => {
  expect(drag(middle, ["left", "top"], { x: 20, y: -1000 }, shown)).toEqual({ ...middle, left: 0.35, top: 0 });
  // The least width is 48 of 200, a share of 0.24, so the edge stops at 0.25 + 0.24.
  expect(drag(middle, ["right"], { x: -1000, y: 0 }, shown).right).toBeCloseTo(0.49);
  expect(drag(middle, ["left", "top", "right", "bottom"], { x: 1000, y: -40 }, shown)).toEqual({
    left: 0.5,
    top: 0.15,
    right: 1,
    bottom: 0.65,
  });
});

test("the cut area never leaves the picture", () => {
  expect(areaOf(WHOLE, { width: 333, height: 777 })).toEqual({ originX: 0, originY: 0, width: 333, height: 777 });
  // The left edge, 166.47, rounds to 166, which leaves a width of 167.
  const { originX, width } = areaOf({ ...WHOLE, left: 0.4999, right: 1 }, { width: 333, height: 777 });
  expect(originX + width).toBe(333);
});
