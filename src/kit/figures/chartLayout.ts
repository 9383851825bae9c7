import { tickStep, ticks } from "d3-array";
import { curveMonotoneX, line } from "d3-shape";
import { type ChartPoint, type ChartSeries, comparedPoints } from "./chartSeries";
import { tickYFormat } from "./tickYFormat";

export interface ChartSpace {
  width: number;
  height: number;
  padding: { top: number; bottom: number; left: number; right: number };
}

/** A line needs two points to be one. */
export const hasLines = (charts: readonly ChartSeries[]) =>
  charts.length > 0 && charts.every(({ currentPeriod = [] }) => currentPeriod.length > 1);

/** Where everything in a chart stands: the plot, its lines and the labels of both axes. */
export function layOutChart(
  charts: readonly ChartSeries[],
  { width, height, padding }: ChartSpace,
  tickXFormat: (date: string) => string,
) {
  const lines = linesOf(charts);
  const values = lines.flatMap(({ points }) => points.map(([, value]) => value));
  const scale = roundScale(Math.min(0, ...values), Math.max(0, ...values) || 1, values.every(Number.isInteger));
  const [lowest = 0] = scale;
  const highest = scale.at(-1) ?? 1;
  const yOf = (value: number) =>
    padding.top + ((highest - value) / (highest - lowest)) * (height - padding.top - padding.bottom);
  const yTicks = scale.map((value) => ({ y: yOf(value), label: tickYFormat(value) }));

  const dates = (charts[0]?.currentPeriod ?? []).map(([date]) => ({ label: tickXFormat(date) }));
  const plot = {
    left: padding.left + widthOf(yTicks),
    // Half of the last date stands beyond its point, and 8 before the edge.
    right: width - Math.max(padding.right, widthOf(dates) / 2 + 8),
    top: padding.top,
    bottom: height - padding.bottom,
  };
  const step = (plot.right - plot.left) / (dates.length - 1);
  const xOf = (index: number) => plot.left + index * step;
  const draw = line<ChartPoint>()
    .x((_, index) => xOf(index))
    .y(([, value]) => yOf(value))
    .curve(curveMonotoneX);

  return {
    plot,
    lines: lines.map(({ points, ...look }) => ({ ...look, path: draw(points) ?? "" })),
    yTicks,
    xTicks: pickLabels(
      dates.map((date, index) => ({ ...date, x: xOf(index) })),
      plot.right - plot.left,
    ),
    /** The points of all lines at one date. */
    dotsAt: (index: number) =>
      lines.flatMap(({ points, color }) => {
        const point = points[index];
        return point ? { color, x: xOf(index), y: yOf(point[1]) } : [];
      }),
    /** The point that is nearest to a finger. */
    indexAt: (x: number) => Math.max(0, Math.min(dates.length - 1, Math.round((x - plot.left) / step))),
  };
}

export type ChartLayout = ReturnType<typeof layOutChart>;

/** What is compared lies above. */
const linesOf = (charts: readonly ChartSeries[]) => [
  ...charts.map(({ currentPeriod = [], color }) => ({ points: currentPeriod, color, isDashed: false })),
  ...charts.map((series) => ({
    points: comparedPoints(series),
    color: series.matchColor ?? series.color,
    isDashed: true,
  })),
];

/** Some round numbers from below the lowest to above the highest. There are no half pieces. */
function roundScale(lowest: number, highest: number, isWhole: boolean): number[] {
  const step = Math.max(tickStep(lowest, highest, 4), isWhole ? 1 : 0);
  const [first, last] = [Math.floor(lowest / step), Math.ceil(highest / step)];
  return ticks(first * step, last * step, last - first);
}

/** At most eight, at equal distances, none over another. */
function pickLabels<Label extends { label: string }>(labels: Label[], width: number): Label[] {
  const room = Math.max(2, Math.min(8, Math.floor(width / (widthOf(labels) + 12)) + 1));
  const distance = Math.ceil((labels.length - 1) / (room - 1));
  return labels.filter((_, index) => index % distance === 0);
}

/** Six pixels a letter. */
const widthOf = (labels: { label: string }[]) => 6 * Math.max(1, ...labels.map(({ label }) => label.length));
