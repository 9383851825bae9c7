/*
 * Draws a small red circle that screen readers announce as an image with its own label, since
 * colour alone says nothing to them.
 */
import { StyleSheet, View } from "react-native";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

/** Marks a row with an unread answer. */
export const UnreadDot = () => <View accessibilityLabel={strings.spoken.unread} role="img" style={styles.dot} />;

const styles = StyleSheet.create({
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.red },
});
