import type { ColorName } from "@/theme/palettes";

/** A day, or the first of a month, and its figure. */
export type ChartPoint = readonly [date: string, value: number];

/** A line of a chart with its entry in the legend. */
export interface ChartSeries {
  currentPeriod?: readonly ChartPoint[];
  /** Drawn dashed over the same dates, point by point. */
  previousPeriod?: readonly ChartPoint[];
  color: ColorName;
  /** Of the previous period; the same colour if left out. */
  matchColor?: ColorName;
  /** Tells the lines of one chart apart. */
  title?: string;
  unit?: string;
  formatValue?: (value?: number) => string;
  /** It can't be compared with the first line, to which the axis belongs: money beside pieces. */
  hasOwnScale?: boolean;
}

/** The period before, unless its points can't be laid over those of the current one. */
export const comparedPoints = ({ currentPeriod, previousPeriod = [] }: ChartSeries) =>
  previousPeriod.length === currentPeriod?.length ? previousPeriod : [];
