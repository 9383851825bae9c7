import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { keyboard } from "@/platform/keyboard";
import { colors } from "@/theme/palettes";
import { CustomText } from "../basics/CustomText";
import { NativeTouchable } from "../basics/NativeTouchable";
import { TarveloIcon, type TarveloIconName } from "../basics/TarveloIcon";
import { FieldLine } from "./FieldLine";
import { fieldSizes, TEXT_BOTTOM } from "./fieldSizes";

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
  const captionHeight = labelHeight * scale;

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
          {!!shown && (
            <CustomText
              color="secondaryText"
              numberOfLines={1}
              style={{ fontSize: fontSize * scale, lineHeight: captionHeight }}
            >
              {label}
            </CustomText>
          )}
          <View style={[styles.value, { paddingTop: shown ? labelHeight - captionHeight : labelHeight }]}>
            {(shown && children) || (
              <CustomText numberOfLines={3} color={value ? "text" : "secondaryText"} style={{ fontSize }}>
                {shown || label}
              </CustomText>
            )}
          </View>
        </View>
        {icon && !disabled && <TarveloIcon name={icon} size={fontSize} color={colors.chevron} />}
      </NativeTouchable>
    </FieldLine>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: "row", alignItems: "center", gap: 8 },
  texts: { flex: 1, alignSelf: "stretch" },
  value: { flexGrow: 1, justifyContent: "center", paddingBottom: TEXT_BOTTOM },
});
