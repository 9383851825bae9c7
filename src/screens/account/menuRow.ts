import { StyleSheet } from "react-native";
import { colors } from "@/theme/palettes";

/** How the rows of menus and settings look. */
export const menuRow = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 12,
    minHeight: 52,
    paddingVertical: 12,
    paddingHorizontal: 16,
  },
  border: { borderBottomWidth: 1, borderBottomColor: colors.border },
});
