/*
 * Draws a white bin in the middle of a half-transparent dark layer that fills its parent; it takes
 * no props and keeps no state.
 */
import { StyleSheet, View } from "react-native";
import { TarveloIcon } from "@/kit/uiKitIndex";
import { colors } from "@/theme/palettes";

/** Covers a tile that a press deletes. */
export const DeleteVeil = () => (
  <View style={styles.veil}>
    <TarveloIcon name="delete" size={32} color={colors.white} />
  </View>
);

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "rgba(43, 45, 51, 0.4)",
  },
});
