import type { ColorName } from "@/theme/palettes";

/** A day, or the first day of a month, with its value. */
export type ChartPoint = readonly [date: string, value: number];

/** A line of a chart with its entry in the legend. */
export interface ChartSeries {
  currentPeriod?: readonly ChartPoint[];
  /** Drawn as a dashed line at the dates of the current period. */
  previousPeriod?: readonly ChartPoint[];
  color: ColorName;
  /** The colour of the previous period; by default the same. */
  matchColor?: ColorName;
  /** The line's name in the legend. */
  title?: string;
  unit?: string;
  formatValue?: (value?: number) => string;
  /** For values that can't share the axis with the first line, such as money beside pieces. */
  hasOwnScale?: boolean;
}

/** The previous period's points, or none if their number differs from the current period's. */
export const comparedPoints = ({ currentPeriod, previousPeriod = [] }: ChartSeries) =>
  previousPeriod.length === currentPeriod?.length ? previousPeriod : [];
