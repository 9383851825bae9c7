/*
 * Draws a row of tabs of which one is active. The active key comes from the caller if `activeKey`
 * is given, otherwise from state that follows the presses. The lengths of the titles and the
 * system's text size decide how the segments share the width.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useTextScale } from "@/platform/textSize";
import { spokenName } from "@/texts/spokenName";
import { colors } from "@/theme/palettes";
import { CustomText } from "../basics/CustomText";
import { NativeTouchable } from "../basics/NativeTouchable";
import { TarveloIcon, type TarveloIconName } from "../basics/TarveloIcon";

/** Null is a filter's "all" or "none". */
export type SegmentKey = string | number | boolean | null;

/**
 * `Key` ties the three uses together: a segment's `onPress` takes the same type of key that the
 * control accepts as active.
 */
export interface Segment<Key extends SegmentKey> {
  key: Key;
  title: string;
  icon?: TarveloIconName;
  /**
   * Also called for the segment that is already active.
   */
  onPress: (key: Key) => void;
}

interface SegmentButtonProps<Key extends SegmentKey> {
  /** What it chooses, for screen readers. */
  name: string;
  segments: readonly Segment<Key>[];
  /** The first active segment, if the control keeps its own state. */
  startActiveKey?: Key;
  /** The active segment, if the caller controls it. */
  activeKey?: Key;
  /**
   * Stretches the segments over the whole bar. Without it the bar is as wide as its content, up to
   * its parent's width.
   */
  fullWidth?: boolean;
}

export function SegmentButton<Key extends SegmentKey>({
  name,
  segments,
  startActiveKey,
  activeKey,
  fullWidth = false,
}: SegmentButtonProps<Key>) {
  // Read on the first render only, so a later change of `startActiveKey` has no effect. The first
  // segment is active by default, and an empty list gives undefined.
  const [pressedKey, setPressedKey] = useState(startActiveKey ?? segments[0]?.key);
  // With a full-width bar, equal shares would cut long titles at large text sizes. Above 1.2 the
  // segments start from their own text width and share only what is left.
  const areTextsLarge = useTextScale() > 1.2;
  // For "Day" and "Quarter" this is (3 + 7) / 2 = 5, so only "Quarter" may shrink. Titles of equal
  // length all reach the average and all may shrink.
  const averageLength = segments.reduce((sum, { title }) => sum + title.length, 0) / segments.length;

  return (
    <View accessibilityRole="tablist" style={[styles.bar, !fullWidth && styles.narrow]}>
      {segments.map(({ key, title, icon, onPress }) => {
        // Compared with undefined, not by `??`, because null is a valid key that a caller may set
        // as active.
        const isActive = key === (activeKey === undefined ? pressedKey : activeKey);
        return (
          <NativeTouchable
            key={String(key)}
            onPress={() => {
              // Runs in controlled use as well, where the state has no influence on what is shown.
              setPressedKey(key);
              onPress(key);
            }}
            accessibilityRole="tab"
            accessibilityLabel={spokenName(title, name)}
            accessibilityState={{ selected: isActive }}
            hitSlop={{ top: 6, bottom: 6 }}
            style={[
              styles.segment,
              // When space is short, only the long titles shrink.
              title.length >= averageLength && styles.flexible,
              fullWidth && (areTextsLarge ? styles.byText : styles.equal),
              isActive && styles.active,
            ]}
          >
            {icon && <TarveloIcon name={icon} size={16} color={isActive ? colors.text : colors.secondaryText} />}
            <CustomText
              type={isActive ? "caption1-medium" : "caption1"}
              color={isActive ? "text" : "secondaryText"}
              numberOfLines={1}
              maxFontSizeMultiplier={1.35}
              style={styles.title}
            >
              {title}
            </CustomText>
          </NativeTouchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: "row", padding: 2, borderRadius: 6, backgroundColor: colors.gray_7 },
  narrow: { alignSelf: "flex-start", maxWidth: "100%" },
  segment: {
    minHeight: 32,
    paddingHorizontal: 12,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 6,
    borderRadius: 5,
  },
  flexible: { flexShrink: 1 },
  equal: { flex: 1, paddingHorizontal: 4 },
  byText: { flexGrow: 1, paddingHorizontal: 4 },
  active: { backgroundColor: colors.white },
  title: { flexShrink: 1 },
});
