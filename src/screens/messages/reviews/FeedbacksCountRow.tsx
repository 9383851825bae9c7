/*
 * Draws a navigation row with a coloured badge that holds a formatted count; the remaining
 * properties go to the row unchanged.
 */
import { StyleSheet } from "react-native";
import { ButtonNavRow } from "@/kit/sharedComponentsIndex";
import { CustomText } from "@/kit/uiKitIndex";
import { formatNumber } from "@/texts/format";
import { colors } from "@/theme/palettes";

interface FeedbacksCountRowProps {
  title: string;
  /**
   * Limited to the keys of the colour table below, so a new kind needs a colour there first.
   */
  kind: keyof typeof kinds;
  count: number;
  onPress: () => void;
  withTopBorder?: boolean;
}

/** A number of reviews that links to them. */
export const FeedbacksCountRow = ({ kind, count, ...row }: FeedbacksCountRowProps) => (
  <ButtonNavRow
    {...row}
    renderRight={() => (
      <CustomText
        type="caption1-medium"
        color="lightText"
        numberOfLines={1}
        style={[styles.badge, { backgroundColor: kinds[kind] }]}
      >
        {formatNumber(count, 0)}
      </CustomText>
    )}
  />
);

const kinds = { good: colors.green, bad: colors.red, all: colors.gray_2 };

/**
 * The minimum width keeps one-digit badges from becoming too narrow, and the hidden overflow clips
 * the background to the rounded corners.
 */
const styles = StyleSheet.create({
  badge: {
    flexShrink: 0,
    minWidth: 28,
    overflow: "hidden",
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 12,
    textAlign: "center",
    fontVariant: ["tabular-nums"],
  },
});
