import { readNumber } from "./cleanNumber";

test.each([
  ["1 000,50", 1000.5],
  ["1,234.50", 1234.5],
  ["1.234.567,89", 1234567.89],
  ["1.250.000 ₽", 1250000],
  ["1,250", 1.25],
  // An extra sign is ignored.
  ["1.2,", 1.2],
  ["1.2.3", 1.23],
  ["-,5", -0.5],
  ["", null],
])("%s is read as %p", (text, number) => {
  expect(readNumber(text)).toBe(number);
});
