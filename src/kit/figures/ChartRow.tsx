import { StyleSheet, View } from "react-native";
import { type ColorName, colors } from "@/theme/palettes";
import { CustomText } from "../basics/CustomText";

interface ChartRowProps {
  /** The colour of the line in the chart. */
  spot?: ColorName;
  label: string;
  value: string;
  color?: ColorName;
}

export const ChartRow = ({ spot, label, value, color = "text" }: ChartRowProps) => (
  <View style={styles.row}>
    {spot && <View style={[styles.spot, { backgroundColor: colors[spot] }]} />}
    <CustomText color={color} style={styles.label}>
      {label}
    </CustomText>
    <CustomText type="body-medium" color={color} style={styles.value}>
      {value}
    </CustomText>
  </View>
);

const styles = StyleSheet.create({
  // A long period in large texts has a line of its own.
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 8 },
  spot: { width: 8, height: 8, borderRadius: 4 },
  label: { flexGrow: 1, flexShrink: 1, fontVariant: ["tabular-nums"] },
  value: { marginLeft: "auto", fontVariant: ["tabular-nums"] },
});
