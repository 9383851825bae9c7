/*
 * Checks where charts switch from daily to monthly points.
 */
import { getGroupingPeriod } from "./period";

// Two months after 2024-01-15 is 2024-03-15: an end one day earlier gives days, that very day
// gives months. From 2022-12-31 the date is cut to the last day of February, so 2023-02-28 already
// gives months.
test.each([
  ["2024-01-15", "2024-03-14", "day"],
  ["2024-01-15", "2024-03-15", "month"],
  ["2022-12-31", "2023-02-27", "day"],
  ["2022-12-31", "2023-02-28", "month"],
  ["2024-03-01", "2024-04-30", "day"],
])("charts from %s to %s have a point for each %s", (from, to, grouping) => {
  expect(getGroupingPeriod(from, to)).toBe(grouping);
});
