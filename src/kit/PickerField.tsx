import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { keyboard } from "@/platform/keyboard";
import { colors } from "@/theme/palettes";
import { CustomText } from "./CustomText";
import { FieldLine } from "./FieldLine";
import { fieldSizes, TEXT_BOTTOM } from "./fieldSizes";
import { NativeTouchable } from "./NativeTouchable";
import { TarveloIcon, type TarveloIconName } from "./TarveloIcon";

interface PickerFieldProps {
  /** Over the value; in its place while there is neither a value nor a placeholder. */
  label: string;
  value?: string;
  /** Stands where nothing is chosen. */
  placeholder?: string;
  /** Drawn in place of the value, which is then only spoken. */
  children?: ReactNode;
  icon?: TarveloIconName;
  error?: string;
  disabled?: boolean;
  fontSize?: number;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A field that looks like a text field and opens something to choose from. */
export function PickerField({
  label,
  value,
  placeholder,
  children,
  icon,
  error,
  disabled = false,
  fontSize = 17,
  onPress,
  style,
}: PickerFieldProps) {
  const { height, labelHeight, scale } = fieldSizes(fontSize);
  const shown = value || placeholder;

  return (
    <FieldLine error={error} style={style}>
      <NativeTouchable
        onPress={() => {
          keyboard.hide();
          onPress();
        }}
        disabled={disabled}
        accessibilityLabel={shown ? `${label}, ${shown}` : label}
        accessibilityHint={error}
        style={[styles.row, { minHeight: height }]}
      >
        <View style={styles.texts}>
          <CustomText
            color="secondaryText"
            numberOfLines={1}
            style={shown ? { fontSize: fontSize * scale, lineHeight: labelHeight * scale } : { fontSize }}
          >
            {label}
          </CustomText>
          {children ??
            (!!shown && (
              <CustomText
                numberOfLines={3}
                color={value ? "text" : "secondaryText"}
                style={[styles.value, { fontSize }]}
              >
                {shown}
              </CustomText>
            ))}
        </View>
        {icon && !disabled && <TarveloIcon name={icon} size={fontSize} color={colors.chevron} />}
      </NativeTouchable>
    </FieldLine>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: "row", alignItems: "center", gap: 8 },
  texts: { flex: 1 },
  value: { paddingTop: 5, paddingBottom: TEXT_BOTTOM },
});
