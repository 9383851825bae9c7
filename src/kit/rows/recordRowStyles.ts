import { StyleSheet } from "react-native";
import { colors } from "@/theme/palettes";

/** How the rows of orders, tasks, supplies and the like look: a pill and a time, under them line after line. */
export const recordRow = StyleSheet.create({
  row: {
    gap: 6,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
    backgroundColor: colors.screenBackground,
  },
  line: { flexDirection: "row", alignItems: "flex-start", justifyContent: "space-between", gap: 12 },
  // Lines up with the text in the first pill.
  time: { paddingTop: 3, textAlign: "right" },
});
