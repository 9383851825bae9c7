/*
 * Draws the filter button with a dot while filters are set, and beside it one of three things: the
 * caller's element, a pressable title or a plain title. It keeps no state, so the caller owns the
 * filters and passes them in again after a change.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { FILTERSBAR_HEIGHT } from "@/theme/sizes";
import { CustomText } from "../basics/CustomText";
import { NativeTouchable } from "../basics/NativeTouchable";

interface FiltersRowProps {
  filtersClick: () => void;
  hasFilters: boolean;
  rightComponent?: ReactNode;
  /** Shown if there is no `rightComponent`. */
  rightTitle?: string;
  /** Makes `rightTitle` a button. */
  rightClick?: () => void;
}

/** The row below a search field: the button for the filters and, at the right, what the list shows. */
export function FiltersRow({ filtersClick, hasFilters, rightComponent, rightTitle, rightClick }: FiltersRowProps) {
  // Serves both cases below, pressable and plain. The line is as high as the bar, which centres
  // the text, and a title that is too long is cut rather than wrapped.
  const title = (
    <CustomText color="buttonText" numberOfLines={1} allowFontScaling={false} style={[styles.text, styles.title]}>
      {rightTitle}
    </CustomText>
  );

  // A fragment, so the parent has to lay these two out side by side. The dot is only visible, so
  // the label says the same to screen readers.
  return (
    <>
      <NativeTouchable
        onPress={filtersClick}
        accessibilityLabel={hasFilters ? `${strings.refine}, ${strings.spoken.filtersSet}` : strings.refine}
        hitSlop={{ left: 16, right: 16 }}
        style={styles.refine}
      >
        <CustomText color="buttonText" allowFontScaling={false} style={styles.text}>
          {strings.refine}
        </CustomText>
        {hasFilters && <View style={styles.dot} />}
      </NativeTouchable>
      {rightComponent ||
        (rightClick ? (
          <NativeTouchable onPress={rightClick} hitSlop={{ left: 16, right: 16 }}>
            {title}
          </NativeTouchable>
        ) : (
          title
        ))}
    </>
  );
}

/**
 * The dot is positioned absolutely and hangs 10 beyond the button's right edge, so setting a
 * filter doesn't move the title. Of the margin of 24, 14 stay free beside it.
 */
const styles = StyleSheet.create({
  refine: { height: FILTERSBAR_HEIGHT, justifyContent: "center", marginRight: 24 },
  text: { fontSize: 14 },
  title: { flexShrink: 1, lineHeight: FILTERSBAR_HEIGHT },
  dot: {
    position: "absolute",
    top: FILTERSBAR_HEIGHT / 2 - 8,
    right: -10,
    width: 10,
    height: 10,
    borderRadius: 5,
    backgroundColor: colors.red,
  },
});
