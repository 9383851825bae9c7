/*
 * Shows a large spinner while `fetching` is true and otherwise renders nothing, so that it takes
 * no height below the rows.
 */
import { ActivityIndicator, Platform, StyleSheet } from "react-native";
import { colors } from "@/theme/palettes";

interface FooterActivityIndicatorCustomProps {
  fetching?: boolean;
  /** iOS only. */
  bgColor?: string;
}

/** The spinner below a list's last row while the next page loads. */
export function FooterActivityIndicatorCustom({ fetching = false, bgColor }: FooterActivityIndicatorCustomProps) {
  if (!fetching) return null;
  // Here the spinner keeps the platform's own colour and fills the width, so that `bgColor` covers
  // the whole strip.
  if (Platform.OS === "ios")
    return <ActivityIndicator size="large" style={[styles.ios, { backgroundColor: bgColor }]} />;
  return <ActivityIndicator size="large" color={colors.black} style={styles.android} />;
}

const styles = StyleSheet.create({
  ios: { width: "100%", paddingVertical: 12 },
  android: { alignSelf: "center", padding: 5, zIndex: 1 },
});
