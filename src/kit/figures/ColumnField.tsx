import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { CustomText } from "../basics/CustomText";

interface ColumnFieldProps {
  label: string;
  /** A text, or what is drawn in its place. */
  children: ReactNode;
  /** One of those by which rows are compared first. */
  isMain: boolean;
  /** Its place among the others. */
  style: StyleProp<ViewStyle>;
}

/** A figure of a table's row: its column's name at the left, the figure at the right, so that figures stand below each other. */
export const ColumnField = ({ label, children, isMain, style }: ColumnFieldProps) => (
  <View style={[styles.field, style]}>
    <CustomText type="caption1" color="secondaryText">
      {label}
    </CustomText>
    {typeof children === "string" ? (
      <CustomText type={isMain ? "body-medium" : "caption1"} style={styles.value}>
        {children}
      </CustomText>
    ) : (
      <View style={styles.value}>{children}</View>
    )}
  </View>
);

const styles = StyleSheet.create({
  field: { flexDirection: "row", flexWrap: "wrap", alignItems: "baseline", columnGap: 4 },
  value: { marginLeft: "auto", textAlign: "right", fontVariant: ["tabular-nums"] },
});
