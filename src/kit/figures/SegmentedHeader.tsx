import { StyleSheet, View } from "react-native";
import { CustomText, type CustomTextProps } from "../basics/CustomText";
import { SegmentButton } from "../fields/SegmentButton";

export interface SegmentedHeaderProps {
  title: { text: string; tooltip?: CustomTextProps["tooltip"] };
  /** The switch is shown only if the first one has a key. */
  segments: readonly { key?: string; title?: string }[];
  activeKey?: string;
  onChange: (key: string) => void;
  /** Puts the switch on its own line. */
  segmentsFullWidth?: boolean;
}

/** The title of a card, and the switch between its segments. */
export function SegmentedHeader({
  title,
  segments,
  activeKey,
  onChange,
  segmentsFullWidth = false,
}: SegmentedHeaderProps) {
  return (
    <View style={styles.header}>
      <View style={styles.title}>
        <CustomText type="body-medium" accessibilityRole="header" tooltip={title.tooltip}>
          {title.text}
        </CustomText>
      </View>
      {!!segments[0]?.key && (
        <View style={segmentsFullWidth && styles.fullWidth}>
          <SegmentButton
            name={title.text}
            segments={segments.map(({ key = "", title = "" }) => ({ key, title, onPress: onChange }))}
            activeKey={activeKey}
            fullWidth={segmentsFullWidth}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: 12,
    rowGap: 8,
  },
  title: { maxWidth: "100%" },
  fullWidth: { width: "100%", paddingVertical: 4 },
});
