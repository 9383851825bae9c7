/*
 * Builds one text from a chart: the dates it spans, then a part for each line and for its previous
 * period. Parts without points come out undefined and are filtered out before joining, so they
 * leave no stray separators.
 */
import { withUnit } from "@/texts/format";
import { strings } from "@/texts/strings";
import { type ChartPoint, type ChartSeries, comparedPoints } from "./chartSeries";

/** A chart's label for screen readers: each line's first, last and highest value. */
export function chartSentence(charts: readonly ChartSeries[], formatDate: (date: string) => string): string {
  const { period, line, before } = strings.spoken.chart;

  const describe = (points: readonly ChartPoint[] = [], { formatValue = String, unit }: ChartSeries) => {
    const [first, last] = [points[0], points.at(-1)];
    if (!first || !last) return;
    // The strict comparison keeps the earliest of equal highs: of 3, 7, 7 it names the day of the
    // first 7.
    const top = points.reduce((highest, point) => (point[1] > highest[1] ? point : highest));
    const textOf = ([, value]: ChartPoint) => withUnit(formatValue(value), unit);
    return line({ first: textOf(first), last: textOf(last), most: textOf(top), day: formatDate(top[0]) });
  };
  const name = (title: string | undefined, text: string | undefined) => text && (title ? `${title}: ${text}` : text);

  const dates = charts[0]?.currentPeriod ?? [];
  // The previous period is described with its own dates, and left out if its number of points
  // differs from the current one's.
  const lines = charts.flatMap((series) => [
    name(series.title, describe(series.currentPeriod, series)),
    name([series.title, before].filter(Boolean).join(", "), describe(comparedPoints(series), series)),
  ]);
  return [period({ from: formatDate(dates[0]?.[0] ?? ""), to: formatDate(dates.at(-1)?.[0] ?? "") }), ...lines]
    .filter(Boolean)
    .join(". ");
}
