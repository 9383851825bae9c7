/*
 * Puts a chart below its title, its sums and a legend for one marked point, with a switch between
 * segments. The chosen key selects the charts and the total on every render. LineChart reports the
 * index of the marked point, which is kept here and handed to ChartLegend, so that the legend
 * follows the finger. For a single day, the sums, legend and chart give way to NoDynamics.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { Period } from "@/data/filters/period";
import { formatDateByGroupPeriod, withUnit } from "@/texts/format";
import { CardNB } from "../basics/CardNB";
import { ChartLegend } from "./ChartLegend";
import { ChartRow } from "./ChartRow";
import type { ChartSeries } from "./chartSeries";
import { LineChart, NoDynamics } from "./LineChart";
import { SegmentedHeader, type SegmentedHeaderProps } from "./SegmentedHeader";

/** The formatted sums of both periods. */
export interface ChartTotal {
  /** The periods' names. */
  currentPeriod: string;
  previousPeriod: string;
  currentValue?: string;
  previousValue?: string;
  unit?: string;
}

/** One view of a chart, such as money or pieces. */
export interface ChartSegment {
  key: string;
  title: string;
  /**
   * Keep the same array while the data is unchanged: LineChart compares it by identity and moves
   * the mark back to the last point when it gets another one.
   */
  charts: readonly ChartSeries[];
  total?: ChartTotal;
}

interface LineChartCardProps extends Pick<SegmentedHeaderProps, "title" | "segmentsFullWidth"> {
  segments: readonly ChartSegment[];
  isOneDay: boolean;
  groupingDatePeriod?: Period["grouping_date_period"];
  isLoading?: boolean;
}

/** A chart with its sums and the figures of the marked point. */
export function LineChartCard({
  title,
  segments,
  segmentsFullWidth,
  isOneDay,
  groupingDatePeriod,
  isLoading,
}: LineChartCardProps) {
  // The key is stored, not the segment, so refreshed segments show their new figures under the
  // same choice.
  const [activeKey, setActiveKey] = useState(segments[0]?.key);
  // Zero holds only until LineChart has mounted: its layout effect then reports the last point,
  // such as 29 for 30 days.
  const [index, setIndex] = useState(0);
  // If no segment has the key, there are no charts and no total, and the rows with the sums are
  // left out.
  const { charts = [], total } = segments.find(({ key }) => key === activeKey) ?? {};
  const formatDate = (date: string) => formatDateByGroupPeriod(date, groupingDatePeriod);

  return (
    <CardNB style={styles.card}>
      <View style={styles.inset}>
        <SegmentedHeader
          title={title}
          segments={segments}
          activeKey={activeKey}
          onChange={setActiveKey}
          segmentsFullWidth={segmentsFullWidth}
        />
        {!isOneDay && total && (
          <View>
            <ChartRow label={total.currentPeriod} value={withUnit(total.currentValue, total.unit)} />
            <ChartRow
              label={total.previousPeriod}
              value={withUnit(total.previousValue, total.unit)}
              color="secondaryText"
            />
          </View>
        )}
        {!isOneDay && <ChartLegend charts={charts} index={index} formatDate={formatDate} />}
      </View>
      {isOneDay ? (
        <NoDynamics />
      ) : (
        <LineChart charts={charts} onDataActivated={setIndex} tickXFormat={formatDate} isLoading={isLoading} />
      )}
    </CardNB>
  );
}

const styles = StyleSheet.create({
  card: { marginVertical: 8, paddingTop: 16, paddingBottom: 8 },
  inset: { gap: 8, paddingHorizontal: 16 },
});
