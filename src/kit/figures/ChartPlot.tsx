import Svg, { G, Line, Path, Text } from "react-native-svg";
import { fonts } from "@/theme/fonts";
import { colors } from "@/theme/palettes";
import type { ChartLayout } from "./chartLayout";

interface ChartPlotProps {
  layout: ChartLayout;
  width: number;
  height: number;
}

/** The lines and axes of a chart. Apart from the cursor, since they don't change while the finger moves. */
export function ChartPlot({ layout: { plot, lines, xTicks, yTicks }, width, height }: ChartPlotProps) {
  return (
    <Svg width={width} height={height}>
      <G stroke={colors.gray_5}>
        <Line x1={plot.left} x2={plot.right} y1={plot.bottom} y2={plot.bottom} />
        <Line x1={plot.left} x2={plot.left} y1={plot.top} y2={plot.bottom} />
        {xTicks.map(({ x }) => (
          <Line key={x} x1={x} x2={x} y1={plot.bottom} y2={plot.bottom + 5} />
        ))}
      </G>
      <G stroke={colors.gray_4} strokeDasharray="3, 2">
        {yTicks.map(({ y }) => y < plot.bottom && <Line key={y} x1={plot.left} x2={plot.right} y1={y} y2={y} />)}
      </G>
      <G fill={colors.secondaryText} fontFamily={fonts.regular.fontFamily} fontSize={11}>
        {xTicks.map(({ x, label }) => (
          <Text key={x} x={x} y={plot.bottom + 16} textAnchor="middle">
            {label}
          </Text>
        ))}
        {yTicks.map(({ y, label }) => (
          <Text key={y} x={plot.left - 6} y={y + 4} textAnchor="end">
            {label}
          </Text>
        ))}
      </G>
      <G fill="none" strokeWidth={2} strokeLinejoin="round">
        {lines.map(({ path, color, isDashed }, index) => (
          <Path
            // biome-ignore lint/suspicious/noArrayIndexKey: lines stay in their places
            key={index}
            d={path}
            stroke={colors[color]}
            strokeDasharray={isDashed ? "3, 2" : undefined}
          />
        ))}
      </G>
    </Svg>
  );
}
