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
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  spot: { width: 8, height: 8, borderRadius: 4 },
  label: { flex: 1, fontVariant: ["tabular-nums"] },
  value: { fontVariant: ["tabular-nums"] },
});
