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
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
});
