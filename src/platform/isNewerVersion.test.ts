/*
 * Covers numeric instead of alphabetical order, versions of different lengths, and equal ones.
 */
import { isNewerVersion } from "./isNewerVersion";

test.each([
  ["1.10.0", "1.9.3", true],
  ["2", "1.9.3", true],
  ["1.0.1", "1.0", true],
  ["1.0.0", "1.0", false],
  ["1.9.3", "1.10.0", false],
])("%s over %s: %s", (version, current, isNewer) => {
  expect(isNewerVersion(version, current)).toBe(isNewer);
});
