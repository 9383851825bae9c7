import { withUnit } from "@/texts/format";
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
export const figureText = ({ value, formatValue = String, unit }: Figure) =>
  withUnit(value === undefined || value === null ? undefined : formatValue(value), unit);
