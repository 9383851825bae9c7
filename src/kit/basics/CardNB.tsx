/*
 * Wraps its children in a `View` with lines above and below, and in `FailsAlone`, which also gets
 * them as its `subject`.
 */
import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { colors } from "@/theme/palettes";
import { FailsAlone } from "../overlays/FailsAlone";

/** A block of a screen whose rows reach from edge to edge. */
export function CardNB({ style, children, ...props }: ComponentProps<typeof View>) {
  return (
    <View {...props} style={[styles.card, style]}>
      <FailsAlone subject={children}>{children}</FailsAlone>
    </View>
  );
}

/**
 * There is no padding here: rows that need some must bring their own.
 */
const styles = StyleSheet.create({
  card: {
    marginVertical: 4,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.screenBackground,
  },
});
