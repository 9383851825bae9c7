/** A label of a chart's vertical axis: "250", "1.5k", "2kk". */
export function tickYFormat(value: number): string {
  // Not `toFixed(1)`, which makes 1150 "1.1k".
  if (value >= 1_000_000) return `${Math.round(value / 100_000) / 10}kk`;
  if (value >= 1000) return `${Math.round(value / 100) / 10}k`;
  return Math.abs(value) < 0.1 ? "0" : String(value);
}
