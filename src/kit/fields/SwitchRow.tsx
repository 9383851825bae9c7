import { StyleSheet, Switch, useWindowDimensions, View } from "react-native";
import { presses } from "@/platform/presses";
import { colors } from "@/theme/palettes";
import { CustomText, type CustomTextProps } from "../basics/CustomText";

interface SwitchRowProps<Field extends string> {
  label: string;
  /** The key of the new value in `onChange`. */
  field: Field;
  value?: boolean;
  onChange: (change: Record<Field, boolean>) => void;
  disabled?: boolean;
  withBottomBorder?: boolean;
  tooltip?: CustomTextProps["tooltip"];
}

export function SwitchRow<Field extends string>({
  label,
  field,
  value = false,
  onChange,
  disabled = false,
  withBottomBorder = false,
  tooltip,
}: SwitchRowProps<Field>) {
  const { width } = useWindowDimensions();

  return (
    <>
      <View style={styles.row}>
        <View style={{ flexShrink: 1, maxWidth: width * 0.7 }}>
          {/* Screen readers get the label from the switch. */}
          <CustomText aria-hidden color={disabled ? "secondaryText" : "text"} tooltip={tooltip}>
            {label}
          </CustomText>
        </View>
        <Switch
          value={value && !disabled}
          disabled={disabled}
          onValueChange={presses.heed((isOn: boolean) => onChange({ [field]: isOn } as Record<Field, boolean>))}
          accessibilityLabel={label}
          trackColor={{ true: colors.switchTrack, false: colors.border }}
          thumbColor={disabled ? colors.switchThumbInactive : colors.switchThumb}
          {...{ activeThumbColor: colors.switchThumb }}
        />
      </View>
      {withBottomBorder && <View style={styles.border} />}
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    paddingVertical: 12,
    paddingHorizontal: 16,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 12,
  },
  border: { height: 1, marginHorizontal: 16, backgroundColor: colors.border },
});
