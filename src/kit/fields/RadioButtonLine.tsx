/*
 * Renders one option of a radio group as a row that can be pressed anywhere, with an optional
 * icon, a label, a description and a mark at the right end. It keeps no state: the parent passes
 * `value` and has to change it when `onChange` is called.
 */
import type { ReactNode } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { CustomText } from "../basics/CustomText";
import { NativeTouchable } from "../basics/NativeTouchable";
import { CheckBox } from "./CheckBox";

interface RadioButtonLineProps {
  value: boolean;
  label: string;
  description?: string;
  icon?: ReactNode;
  required?: boolean;
  disabled?: boolean;
  /**
   * Gets no argument and is also called for a row that is already checked, so the parent must cope
   * with a repeated choice.
   */
  onChange: () => void;
}

export function RadioButtonLine({
  value,
  label,
  description,
  icon,
  required = false,
  disabled = false,
  onChange,
}: RadioButtonLineProps) {
  const { width } = useWindowDimensions();
  // A required "Size" becomes "Size *", both on screen and, joined with the description, for
  // screen readers.
  const caption = required ? `${label} *` : label;

  return (
    <NativeTouchable
      onPress={onChange}
      disabled={disabled}
      accessibilityRole="radio"
      accessibilityLabel={description ? `${caption}, ${description}` : caption}
      accessibilityState={{ checked: value }}
      style={styles.row}
    >
      {icon}
      <View style={[styles.texts, { maxWidth: width * 0.8 }]}>
        <CustomText>{caption}</CustomText>
        {!!description && (
          <CustomText type="caption1" color="secondaryText">
            {description}
          </CustomText>
        )}
      </View>
      <CheckBox value={value} disabled={disabled} style={styles.circle} />
    </NativeTouchable>
  );
}

const styles = StyleSheet.create({
  row: { padding: 16, flexDirection: "row", alignItems: "center", gap: 12 },
  texts: { flexShrink: 1, gap: 2 },
  circle: { marginLeft: "auto", borderRadius: 10 },
});
