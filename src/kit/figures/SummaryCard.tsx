import { useState } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { CardNB } from "../basics/CardNB";
import { type BaseItemProps, MemoizedBaseItem } from "./MemoizedBaseItem";
import { SegmentedHeader, type SegmentedHeaderProps } from "./SegmentedHeader";

interface SummaryCardProps extends Pick<SegmentedHeaderProps, "title" | "segmentsFullWidth"> {
  /** Groups of figures to switch between. A single one has no key, and no switch. */
  segments: readonly { key?: string; title?: string; items: readonly BaseItemProps[] }[];
  containerStyle?: StyleProp<ViewStyle>;
}

/** A few large figures under a title. */
export function SummaryCard({ title, segments, segmentsFullWidth, containerStyle }: SummaryCardProps) {
  const [activeKey, setActiveKey] = useState(segments[0]?.key);
  const items = segments.find(({ key }) => key === activeKey)?.items ?? [];

  return (
    <CardNB style={[styles.card, containerStyle]}>
      <SegmentedHeader
        title={title}
        segments={segments}
        activeKey={activeKey}
        onChange={setActiveKey}
        segmentsFullWidth={segmentsFullWidth}
      />
      <View style={styles.items}>
        {items.map((item, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: figures stay in their places
          <MemoizedBaseItem key={index} {...item} />
        ))}
      </View>
    </CardNB>
  );
}

const styles = StyleSheet.create({
  card: { marginVertical: 8, padding: 16, gap: 8 },
  items: { gap: 8 },
});
