import { StyleSheet } from "react-native";
import { colors } from "@/theme/palettes";

/** The styles that the steps of the questionnaire share. */
export const stepStyles = StyleSheet.create({
  title: { paddingHorizontal: 16 },
  subtitle: { paddingHorizontal: 16, paddingTop: 4, lineHeight: 20 },
  question: { paddingHorizontal: 16, paddingTop: 24, paddingBottom: 8 },
  card: {
    backgroundColor: colors.screenBackground,
    borderColor: colors.border,
    borderTopWidth: 1,
    borderBottomWidth: 1,
  },
  inset: { paddingHorizontal: 16 },
  fields: { marginTop: 16, paddingHorizontal: 16, paddingTop: 12 },
});
