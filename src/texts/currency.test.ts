/*
 * Checks which symbol a currency code is written with, and that the currency table keeps its full
 * size.
 */
import { currencyTable, getSymbol } from "./currency";

test.each([
  ["RUB", "₽"],
  ["RUR", "₽"],
  ["USD", "$"],
  ["CAD", "$"],
  ["EUR", "€"],
  ["KZT", "₸"],
  ["UZS", "so\u2019m"],
  ["BYN", "\u0070."],
  ["MDL", "leu"],
  ["AED", "\u002E\u062F\u002E\u0625"],
  ["CHF", "?"],
  ["rub", "?"],
  ["", "?"],
  [undefined, "?"],
])("%s is written %s", (code, symbol) => {
  // Codes are matched by exact case: "RUB" gives its sign, but "rub" gives the question mark.
  expect(getSymbol(code)).toBe(symbol);
});

test("every currency is there", () => {
  const currencies = Object.values(currencyTable);
  expect(currencies).toHaveLength(179);
  expect(currencies.filter(({ symbol }) => symbol)).toHaveLength(129);
});
