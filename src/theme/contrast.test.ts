/*
 * Tests the contrast of two colours, in both orders, and the text colour chosen from it.
 */
import { contrast, inkOn } from "./contrast";
import { colors } from "./palettes";

test.each([
  ["#000000", "#ffffff", 21],
  ["white", "#fff", 1],
  ["rgb(139, 143, 148)", "#FFFFFF", 3.25],
])("%s on %s has a contrast of %f", (one, other, ratio) => {
  expect(contrast(one, other)).toBeCloseTo(ratio, 1);
  expect(contrast(other, one)).toBeCloseTo(ratio, 1);
});

// An unknown colour counts as black, so "no colour" gets white text.
test.each([
  ["#ff5252", colors.white],
  ["#10a072", colors.white],
  ["#71b1e4", colors.text],
  ["#adadad", colors.text],
  ["yellow", colors.text],
  ["no colour", colors.white],
])("the text on %s is readable", (background, ink) => {
  expect(inkOn(background)).toBe(ink);
});
