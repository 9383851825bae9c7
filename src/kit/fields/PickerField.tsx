import type { ReactNode, Ref } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { keyboard } from "@/platform/keyboard";
import { colors } from "@/theme/palettes";
import { CustomText } from "../basics/CustomText";
import { DoublePressArea } from "../basics/DoublePressArea";
import { TarveloIcon, type TarveloIconName } from "../basics/TarveloIcon";
import { FieldLine } from "./FieldLine";
import { TEXT_BOTTOM, useFieldSizes } from "./fieldSizes";
import { type Focusable, useFocusable } from "./useFocusable";

interface PickerFieldProps {
  ref?: Ref<Focusable>;
  /** Above the value, or in its place while there is neither a value nor a placeholder. */
  label: string;
  value?: string;
  /** Shown while nothing is chosen. */
  placeholder?: string;
  /** Shown instead of the value, which then is only read out. */
  children?: ReactNode;
  icon?: TarveloIconName;
  error?: string;
  disabled?: boolean;
  fontSize?: number;
  onPress: () => void;
  /** Opens on a double press, not on a single one. */
  doublePress?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A field that looks like a text field and opens something to choose from. */
export function PickerField({
  ref,
  label,
  value,
  placeholder,
  children,
  icon,
  error,
  disabled = false,
  fontSize = 17,
  onPress,
  doublePress = false,
  style,
}: PickerFieldProps) {
  const area = useFocusable(ref);
  const { height, labelHeight, scale, textScale } = useFieldSizes(fontSize);
  const shown = value || placeholder;
  const captionHeight = labelHeight * scale;

  const open = () => {
    keyboard.hide();
    onPress();
  };

  return (
    <FieldLine error={error} style={style}>
      <DoublePressArea
        ref={area}
        onPress={doublePress ? undefined : open}
        onDoublePress={doublePress ? open : undefined}
        disabled={disabled}
        accessibilityLabel={shown ? `${label}, ${shown}` : label}
        accessibilityHint={error}
        style={[styles.row, { minHeight: height }]}
      >
        <View style={styles.texts}>
          {!!shown && (
            <CustomText
              color="secondaryText"
              numberOfLines={2}
              style={{ fontSize: fontSize * scale, lineHeight: captionHeight / textScale }}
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
      </DoublePressArea>
    </FieldLine>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: "row", alignItems: "center", gap: 8 },
  texts: { flex: 1, alignSelf: "stretch" },
  value: { flexGrow: 1, justifyContent: "center", paddingBottom: TEXT_BOTTOM },
});
