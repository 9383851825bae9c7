/*
 * Checks the arithmetic of zooming, dragging and letting go with plain numbers, without any
 * touches or views.
 */
import { pan, settle, UNZOOMED, zoomAt } from "./zoom";

const room = { width: 300, height: 600 };
/**
 * Fitted into the room, the square is 300 by 300 at scale 1.
 */
const square = { width: 1000, height: 1000 };

test("zooming keeps the point under the fingers in place", () => {
  const corner = { x: -150, y: -150 };
  const zoomed = zoomAt(UNZOOMED, corner, 2);
  // -150 - (-150 - 0) * 2 = 150: the centre moves away so that the corner stays.
  expect(zoomed).toEqual({ scale: 2, x: 150, y: 150 });
  expect(zoomAt(zoomed, corner, 0.5)).toEqual(UNZOOMED);
  expect(zoomAt(zoomed, corner, 100).scale).toBe(6);
});

test("a zoomed picture can be dragged to its edge, and the rest of the distance leads to the next one", () => {
  expect(pan(UNZOOMED, { x: -20, y: 30 }, square, room)).toEqual({ zoom: UNZOOMED, rest: -20 });

  // Twice as large, the square is as wide as two rooms, and just as high as one.
  const zoomed = { scale: 2, x: 100, y: 0 };
  expect(pan(zoomed, { x: 40, y: 30 }, square, room)).toEqual({ zoom: { scale: 2, x: 140, y: 0 }, rest: 0 });
  // The reach is (600 - 300) / 2 = 150. Of the wanted 190, 40 are left over.
  expect(pan(zoomed, { x: 90, y: 0 }, square, room)).toEqual({ zoom: { scale: 2, x: 150, y: 0 }, rest: 40 });
});

test("a released picture fills the available space again", () => {
  expect(settle({ scale: 0.8, x: 20, y: -40 }, square, room)).toEqual(UNZOOMED);
  // At scale 4 the square measures 1200, which gives a reach of 450 sideways and 300 up or down.
  expect(settle({ scale: 4, x: 1000, y: -1000 }, square, room)).toEqual({ scale: 4, x: 450, y: -300 });
});
