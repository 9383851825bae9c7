import type { Trend } from "./trendStyles";

type Value = number | string | null | undefined;

export interface Figure {
  /** Undefined as long as nothing has been loaded. */
  value: Value;
  formatValue?: (value: Value) => string;
  unit?: string;
  trend?: Trend;
}

/** A figure that nobody knows yet is no zero. */
export function figureText({ value, formatValue = String, unit }: Figure): string {
  return value === undefined ? "–" : withUnit(formatValue(value), unit);
}

export const withUnit = (text: string, unit?: string) => (unit ? `${text} ${unit}` : text);
