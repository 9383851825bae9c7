/** Compares versions such as "1.10.2" number by number. */
export function isNewerVersion(version: string, current: string) {
  const numbers = version.split(".").map(Number);
  const currentNumbers = current.split(".").map(Number);
  const length = Math.max(numbers.length, currentNumbers.length);
  for (let place = 0; place < length; place++) {
    // A missing number counts as 0, so "1.0.0" equals "1.0". For "1.10.0" over "1.9.3" the second
    // place gives 10 - 9 = 1: newer.
    const difference = (numbers[place] ?? 0) - (currentNumbers[place] ?? 0);
    if (difference !== 0) return difference > 0;
  }
  return false;
}
