import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { CustomText } from "../basics/CustomText";

interface ColumnFieldProps {
  label: string;
  /** A text, or an element to render instead. */
  children: ReactNode;
  /** One of the main figures, by which rows are compared. */
  isMain: boolean;
  /** Sets the width. */
  style: StyleProp<ViewStyle>;
}

/** A figure in a row: the column's name at the left, the figure at the right, so that figures line up. */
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
