import { tickStep, ticks } from "d3-array";
import { curveMonotoneX, line } from "d3-shape";
import { type ChartPoint, type ChartSeries, comparedPoints } from "./chartSeries";
import { tickYFormat } from "./tickYFormat";

export interface ChartSpace {
  width: number;
  height: number;
  padding: { top: number; bottom: number; left: number; right: number };
}

/** Whether every line has at least two points. */
export const hasLines = (charts: readonly ChartSeries[]) =>
  charts.length > 0 && charts.every(({ currentPeriod = [] }) => currentPeriod.length > 1);

/** The positions of a chart's parts: the plot, its lines and the labels of both axes. */
export function layOutChart(
  charts: readonly ChartSeries[],
  { width, height, padding }: ChartSpace,
  tickXFormat: (date: string) => string,
) {
  const lines = linesOf(charts);
  const axis = roundScale(lines.filter(({ hasOwnScale }) => !hasOwnScale));
  const otherScale = roundScale(lines.filter(({ hasOwnScale }) => hasOwnScale));
  const yOf = (value: number, scale = axis) => {
    const [lowest = 0] = scale;
    const highest = scale.at(-1) ?? 1;
    return padding.top + ((highest - value) / (highest - lowest)) * (height - padding.top - padding.bottom);
  };
  const yTicks = axis.map((value) => ({ y: yOf(value), label: tickYFormat(value) }));

  const dates = (charts[0]?.currentPeriod ?? []).map(([date]) => ({ label: tickXFormat(date) }));
  const plot = {
    left: padding.left + widthOf(yTicks),
    // Room for half of the last date, which is centred below its point, and 8 more up to the edge.
    right: width - Math.max(padding.right, widthOf(dates) / 2 + 8),
    top: padding.top,
    bottom: height - padding.bottom,
  };
  const step = (plot.right - plot.left) / (dates.length - 1);
  const xOf = (index: number) => plot.left + index * step;
  const draw = line<Dot>()
    .x(({ x }) => x)
    .y(({ y }) => y)
    .curve(curveMonotoneX);
  const drawn = lines.map(({ points, ...look }) => {
    const scale = look.hasOwnScale ? otherScale : axis;
    const dots = points.map(([, value], index): Dot => ({ x: xOf(index), y: yOf(value, scale) }));
    return { ...look, dots, path: draw(dots) ?? "" };
  });

  return {
    plot,
    lines: drawn,
    yTicks,
    xTicks: pickLabels(
      dates.map((date, index) => ({ ...date, x: xOf(index) })),
      plot.right - plot.left,
    ),
    /** The points of all lines at one date. */
    dotsAt: (index: number) =>
      drawn.flatMap(({ dots, color }) => {
        const dot = dots[index];
        return dot ? { color, ...dot } : [];
      }),
    /** The index of the point nearest to `x`. */
    indexAt: (x: number) => Math.max(0, Math.min(dates.length - 1, Math.round((x - plot.left) / step))),
  };
}

interface Dot {
  x: number;
  y: number;
}

export type ChartLayout = ReturnType<typeof layOutChart>;

/** The lines of the previous period come last, so that they are drawn on top. */
const linesOf = (charts: readonly ChartSeries[]) => [
  ...charts.map(({ currentPeriod = [], color, hasOwnScale }) => ({
    points: currentPeriod,
    color,
    hasOwnScale,
    isDashed: false,
  })),
  ...charts.map((series) => ({
    points: comparedPoints(series),
    color: series.matchColor ?? series.color,
    hasOwnScale: series.hasOwnScale,
    isDashed: true,
  })),
];

/** The ticks of an axis: round numbers that enclose all values. Whole values get whole ticks, as pieces need them. */
function roundScale(lines: { points: readonly ChartPoint[] }[]): number[] {
  const values = lines.flatMap(({ points }) => points.map(([, value]) => value));
  const lowest = Math.min(0, ...values);
  const highest = Math.max(0, ...values) || 1;
  const step = Math.max(tickStep(lowest, highest, 4), values.every(Number.isInteger) ? 1 : 0);
  const [first, last] = [Math.floor(lowest / step), Math.ceil(highest / step)];
  return ticks(first * step, last * step, last - first);
}

/** At most eight labels, at equal distances and without overlap. */
function pickLabels<Label extends { label: string }>(labels: Label[], width: number): Label[] {
  const room = Math.max(2, Math.min(8, Math.floor(width / (widthOf(labels) + 12)) + 1));
  const distance = Math.ceil((labels.length - 1) / (room - 1));
  return labels.filter((_, index) => index % distance === 0);
}

/** The longest label's estimated width: six pixels a letter. */
const widthOf = (labels: { label: string }[]) => 6 * Math.max(1, ...labels.map(({ label }) => label.length));
