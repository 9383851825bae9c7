/*
 * Draws one of two spinners, or nothing while `fetching` is false. The iOS one takes up room in
 * the layout, so the content shifts when it comes and goes; the other lies over the content and
 * lets touches through.
 */
import { ActivityIndicator, Platform, StyleSheet, View } from "react-native";
import { colors } from "@/theme/palettes";

/** A screen's loading spinner: in a strip of its own on iOS, floating above the content on Android. */
export function ActivityIndicatorCustom({ fetching = false }) {
  if (!fetching) return null;
  if (Platform.OS === "ios") return <ActivityIndicator size="large" style={styles.strip} />;

  return (
    <View pointerEvents="none" style={styles.place}>
      <View style={styles.circle}>
        <ActivityIndicator size={24} color={colors.black} />
      </View>
    </View>
  );
}

/**
 * `left` and `right` of 0 stretch `place` across its parent, which lets `alignItems` centre the
 * circle.
 */
const styles = StyleSheet.create({
  strip: { width: "100%", paddingVertical: 12 },
  place: { position: "absolute", top: 24, left: 0, right: 0, zIndex: 1, alignItems: "center" },
  circle: {
    width: 40,
    height: 40,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 20,
    backgroundColor: colors.gray_6,
    boxShadow: "0 2px 6px rgba(0, 0, 0, 0.2)",
  },
});
