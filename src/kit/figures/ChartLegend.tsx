import { View } from "react-native";
import { withUnit } from "@/texts/format";
import type { ColorName } from "@/theme/palettes";
import { CustomText } from "../basics/CustomText";
import { ChartRow } from "./ChartRow";
import { type ChartPoint, type ChartSeries, comparedPoints } from "./chartSeries";

interface ChartLegendProps {
  charts: readonly ChartSeries[];
  /** Of the marked point. */
  index: number;
  formatDate: (date: string) => string;
}

/** The figures of the marked point and, below them, those of the previous period. */
export const ChartLegend = ({ charts, index, formatDate }: ChartLegendProps) => (
  <View>
    <Figures
      lines={charts.map((series) => ({ ...series, points: series.currentPeriod ?? [] }))}
      index={index}
      formatDate={formatDate}
      textColor="text"
    />
    <Figures
      lines={charts.map((series) => ({
        ...series,
        points: comparedPoints(series),
        color: series.matchColor ?? series.color,
      }))}
      index={index}
      formatDate={formatDate}
      textColor="secondaryText"
    />
  </View>
);

interface FiguresProps extends Omit<ChartLegendProps, "charts"> {
  lines: readonly (ChartSeries & { points: readonly ChartPoint[] })[];
  textColor: ColorName;
}

/** The figures of one period. Several lines are listed by name, below their date. */
function Figures({ lines, index, formatDate, textColor }: FiguresProps) {
  const date = lines[0]?.points[index]?.[0];
  if (date === undefined) return null;

  return (
    <>
      {lines.length > 1 && <CustomText color="secondaryText">{formatDate(date)}</CustomText>}
      {lines.map(({ title, color, unit, points, formatValue = plainText }, place) => (
        <ChartRow
          // biome-ignore lint/suspicious/noArrayIndexKey: lines stay in their places
          key={place}
          spot={color}
          label={(lines.length > 1 && title) || formatDate(date)}
          value={withUnit(formatValue(points.find(([day]) => day === date)?.[1]), unit)}
          color={textColor}
        />
      ))}
    </>
  );
}

const plainText = (value?: number) => String(value ?? "-");
