import dayjs from "dayjs";
import { useLayoutEffect, useState } from "react";
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from "react-native";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { ChartCursor } from "./ChartCursor";
import { ChartPlot } from "./ChartPlot";
import { type ChartSpace, hasLines, layOutChart } from "./chartLayout";
import { chartSentence } from "./chartSentence";
import type { ChartSeries } from "./chartSeries";
import { EmptyBlock } from "./EmptyBlock";

interface LineChartProps extends Partial<ChartSpace> {
  charts: readonly ChartSeries[];
  /** Gets the index of the marked point: at first the last one, then the one nearest to the finger. */
  onDataActivated: (index: number) => void;
  tickXFormat?: (date: string) => string;
  /** Shows a spinner while there are no lines. */
  isLoading?: boolean;
}

/** The lines of a period, drawn over those of the previous one. The finger marks their points. */
export function LineChart({
  charts,
  onDataActivated,
  tickXFormat = monthAndDay,
  isLoading = false,
  height = 200,
  width: ownWidth,
  padding = standardPadding,
}: LineChartProps) {
  const window = useWindowDimensions();
  const width = ownWidth ?? window.width;
  const last = (charts[0]?.currentPeriod?.length ?? 0) - 1;
  const [marked, setMarked] = useState({ charts, index: last });
  const index = marked.charts === charts ? marked.index : last;

  const tell = useStableCallback(onDataActivated);
  useLayoutEffect(() => tell(last), [charts]);

  if (!hasLines(charts)) {
    if (!isLoading) return <NoDynamics />;
    return (
      <View style={[styles.waiting, { width, height }]}>
        <ActivityIndicator size="small" color={colors.primary} />
      </View>
    );
  }

  const layout = layOutChart(charts, { width, height, padding }, tickXFormat);
  const mark = (next: number) => {
    if (next === index) return;
    setMarked({ charts, index: next });
    onDataActivated(next);
  };

  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel={chartSentence(charts, tickXFormat)}
      style={{ width, height }}
    >
      <ChartPlot layout={layout} width={width} height={height} />
      <ChartCursor layout={layout} index={index} onMove={mark} />
    </View>
  );
}

/** Shown instead of a chart for a single day, or without data. */
export const NoDynamics = () => <EmptyBlock text={strings.dashboard.dynamicEmpty} style={styles.empty} />;

const monthAndDay = (date: string) => dayjs(date).format("MM.DD");
const standardPadding = { top: 16, bottom: 20, left: 20, right: 16 };

const styles = StyleSheet.create({
  waiting: { alignItems: "center", justifyContent: "center" },
  empty: { marginVertical: 0, borderTopWidth: 0 },
});
