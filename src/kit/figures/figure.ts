import { withUnit } from "@/texts/format";
import type { Trend } from "./trendStyles";

type Value = number | string | null | undefined;

export interface Figure {
  /** Undefined until it is loaded. */
  value: Value;
  formatValue?: (value: Value) => string;
  unit?: string;
  trend?: Trend;
}

/** The formatted figure. An unknown one is a dash, not zero. */
export const figureText = ({ value, formatValue = String, unit }: Figure) =>
  withUnit(value === undefined || value === null ? undefined : formatValue(value), unit);
