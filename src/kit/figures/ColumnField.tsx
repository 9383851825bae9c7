import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { CustomText } from "../basics/CustomText";

interface ColumnFieldProps {
  label: string;
  /** A text, or what is drawn in its place. */
  children: ReactNode;
  /** Its place among the others. */
  style: StyleProp<ViewStyle>;
}

/** A figure of a table's row after the name of its column. A row has many of them: a text does without a frame. */
export function ColumnField({ label, children, style }: ColumnFieldProps) {
  if (typeof children !== "string") {
    return (
      <View style={[styles.row, style]}>
        <CustomText type="caption1" color="secondaryText">
          {label}
        </CustomText>
        {children}
      </View>
    );
  }
  return (
    <CustomText type="caption1" color="secondaryText" style={style}>
      {label}
      <CustomText type="caption1" style={styles.value}>
        {children}
      </CustomText>
    </CustomText>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center" },
  value: { fontVariant: ["tabular-nums"] },
});
