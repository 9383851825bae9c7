/*
 * Wraps its children in a padded `View` and in `FailsAlone`, which also gets them as its
 * `subject`.
 */
import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { colors } from "@/theme/palettes";
import { FailsAlone } from "../overlays/FailsAlone";

interface CardProps extends ComponentProps<typeof View> {
  /**
   * False removes the fill and the lines but keeps the padding and the margin.
   */
  withBackground?: boolean;
}

/** A padded block of a screen. */
export function Card({ withBackground = true, style, children, ...props }: CardProps) {
  // `style` comes last, so the caller's values win over the card's.
  return (
    <View {...props} style={[styles.card, withBackground && styles.background, style]}>
      <FailsAlone subject={children}>{children}</FailsAlone>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: 16, paddingVertical: 8, marginBottom: 16 },
  background: {
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.screenBackground,
  },
});
