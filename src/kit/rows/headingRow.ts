import type { ViewStyle } from "react-native";

/** A heading and a button at the two ends of a row. Where texts are large, the button takes the next line. */
export const headingRow: ViewStyle = {
  minHeight: 48,
  flexDirection: "row",
  flexWrap: "wrap",
  alignContent: "center",
  alignItems: "center",
  justifyContent: "space-between",
  columnGap: 12,
  paddingHorizontal: 16,
};
