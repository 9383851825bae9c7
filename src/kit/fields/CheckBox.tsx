import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { colors } from "@/theme/palettes";
import { NativeTouchable } from "../basics/NativeTouchable";

interface Look {
  value: boolean;
  disabled?: boolean;
  hasError?: boolean;
  /** Of the box itself, such as a `borderRadius`. */
  style?: StyleProp<ViewStyle>;
}

type CheckBoxProps = Look &
  (
    | { onChange: () => void /** What a screen reader says. */; label: string }
    /** Only the picture, for a row that can be pressed as a whole. */
    | { onChange?: undefined; label?: undefined }
  );

/** Controlled: it shows `value`, and `onChange` asks the caller to change that. */
export function CheckBox({ onChange, label, ...look }: CheckBoxProps) {
  if (!onChange) return <Box {...look} />;

  return (
    <NativeTouchable
      onPress={onChange}
      disabled={look.disabled}
      accessibilityRole="checkbox"
      accessibilityLabel={label}
      accessibilityState={{ checked: look.value }}
      hitSlop={12}
    >
      <Box {...look} />
    </NativeTouchable>
  );
}

function Box({ value, disabled = false, hasError = false, style }: Look) {
  const color = disabled ? (value ? colors.gray_5 : colors.gray_3) : hasError ? colors.danger : colors.primary;
  const border = value || disabled || hasError ? color : colors.gray_3;
  return (
    <View
      aria-hidden
      style={[
        styles.box,
        style,
        { borderColor: border, backgroundColor: value ? color : colors.white },
        disabled && styles.disabled,
      ]}
    >
      {value && <View style={[styles.mark, { borderColor: disabled ? colors.gray_3 : colors.white }]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: 20, height: 20, borderWidth: 2, borderRadius: 4, alignItems: "center", justifyContent: "center" },
  mark: {
    width: 6,
    height: 11,
    marginTop: -3,
    borderRightWidth: 2,
    borderBottomWidth: 2,
    transform: [{ rotate: "45deg" }],
  },
  disabled: { opacity: 0.6 },
});
