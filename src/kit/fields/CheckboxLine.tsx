/*
 * Makes a whole row act as one checkbox, with the caption on the left and the box on the right. It
 * keeps no state of its own: a press passes the opposite of `value` to the caller, and the tick
 * moves once the new value comes back. The same row is used bare or set in a `FieldLine`.
 */
import type { ReactNode, Ref } from "react";
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from "react-native";
import { CustomText } from "../basics/CustomText";
import { NativeTouchable } from "../basics/NativeTouchable";
import { CheckBox } from "./CheckBox";
import { FieldLine } from "./FieldLine";
import { type Focusable, useFocusable } from "./useFocusable";

interface CheckboxLineProps {
  ref?: Ref<Focusable>;
  value: boolean;
  label: string;
  icon?: ReactNode;
  onChange: (value: boolean) => void;
  required?: boolean;
  disabled?: boolean;
  /** Also reserves room for the text of `error`. Without it an error only colours the box. */
  withBorderBottom?: boolean;
  /**
   * Colours the box only while the row is enabled, since in `CheckBox` the grey of a disabled box
   * goes first.
   */
  error?: string;
  fontSize?: number;
  checkboxStyle?: StyleProp<ViewStyle>;
}

export function CheckboxLine({
  ref,
  value,
  label,
  icon,
  onChange,
  required = false,
  disabled = false,
  withBorderBottom = false,
  error,
  fontSize = 15,
  checkboxStyle,
}: CheckboxLineProps) {
  const { width } = useWindowDimensions();
  // Connects the caller's `ref` to the touchable row, the part that takes presses.
  const line = useFocusable(ref);
  const caption = required ? `${label} *` : label;

  // The inner `CheckBox` gets no `onChange` and is therefore only a picture. With one, there would
  // be a second checkbox inside the row for presses and screen readers.
  const row = (
    <NativeTouchable
      ref={line}
      onPress={() => onChange(!value)}
      disabled={disabled}
      accessibilityRole="checkbox"
      accessibilityLabel={caption}
      accessibilityState={{ checked: value }}
      style={[styles.row, withBorderBottom && styles.onLine]}
    >
      <View style={[styles.label, { maxWidth: width * 0.8 }]}>
        {icon}
        <CustomText style={[styles.text, { fontSize }]}>{caption}</CustomText>
      </View>
      <CheckBox value={value} disabled={disabled} hasError={!!error} style={checkboxStyle} />
    </NativeTouchable>
  );
  return withBorderBottom ? <FieldLine error={error}>{row}</FieldLine> : row;
}

const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    paddingVertical: 12,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 12,
  },
  onLine: { flex: 1 },
  label: { flexShrink: 1, flexDirection: "row", alignItems: "center", gap: 12 },
  text: { flexShrink: 1 },
});
