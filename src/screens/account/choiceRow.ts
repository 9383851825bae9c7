import { StyleSheet } from "react-native";
import { colors } from "@/theme/palettes";

/** How the rows of users, stores and invites look. */
export const choiceRow = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    minHeight: 64,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.border,
  },
  texts: { flex: 1, gap: 4 },
  shrinks: { flexShrink: 1 },
});
