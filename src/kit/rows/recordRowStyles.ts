import { StyleSheet } from "react-native";
import { colors } from "@/theme/palettes";

/** How the rows of records look. Orders, tasks and supplies have a pill and a time at the top, in a `line`. */
export const recordRow = StyleSheet.create({
  row: {
    minHeight: 48,
    justifyContent: "center",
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
