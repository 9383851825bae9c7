/*
 * Checks that numeric prices come out as text with one decimal, while a plain 0, null and words
 * stay unchanged.
 */
import { convert } from "./siteCurrency";

test.each([
  [99.9, "0.5", "50.0"],
  ["1500", "0.0123", "18.4"],
  [1.25, "1", "1.3"],
  ["0.00", "2", "0.0"],
  [0, "2", 0],
  [null, "2", null],
  ["a", "2", "a"],
  [5, undefined, "5.0"],
])("a price of %j at the rate %j is %j", (price, exchange_rate, converted) => {
  expect(convert(price, { exchange_rate })).toBe(converted);
});
