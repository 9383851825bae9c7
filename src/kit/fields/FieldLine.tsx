import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { colors } from "@/theme/palettes";
import { FieldError } from "./FieldError";

interface FieldLineProps {
  children: ReactNode;
  error?: string;
  /** The error's id, for the field's `aria-describedby`. */
  errorId?: string;
  isFocused?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Underlines a field and reserves room for its error, so that nothing moves when one appears. */
export function FieldLine({ children, error, errorId, isFocused = false, style }: FieldLineProps) {
  return (
    <View style={style}>
      <View style={[styles.line, { borderColor: error ? colors.danger : isFocused ? colors.primary : colors.border }]}>
        {children}
      </View>
      <View id={errorId} style={styles.below}>
        <FieldError error={error} />
      </View>
    </View>
  );
}

/** Between a field's line and the next field. */
export const FIELD_GAP = 24;

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 8, borderBottomWidth: 1 },
  below: { minHeight: FIELD_GAP, paddingTop: 2, paddingBottom: 6 },
});
