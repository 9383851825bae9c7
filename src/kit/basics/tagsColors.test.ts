/*
 * Checks key and value together; "constructor", which every plain object inherits, must fall back
 * to orange like a missing colour.
 */
import { getTagColorKey, getTagColorValue } from "./tagsColors";

test.each([
  ["red", "red", "#D82C0D"],
  ["deep-purple accent", "deep-purple", "#5956CE"],
  ["#2A2E32", "#2A2E32", "#2a2e32"],
  ["constructor", "orange", "#E07B16"],
  ["", "orange", "#E07B16"],
  [undefined, "orange", "#E07B16"],
])("the colour of the tag %p", (color, key, value) => {
  expect([getTagColorKey(color), getTagColorValue(color)]).toEqual([key, value]);
});
