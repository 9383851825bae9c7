/** A figure beside a chart: "250", "1.5k", "2kk". */
export function tickYFormat(value: number): string {
  // Rounded to a tenth before it is divided, or 1050 would become 1k.
  if (value >= 1_000_000) return `${Math.round(value / 100_000) / 10}kk`;
  if (value >= 1000) return `${Math.round(value / 100) / 10}k`;
  return Math.abs(value) < 0.1 ? "0" : String(value);
}
