import type { StyleProp, ViewStyle } from "react-native";
import { StyleSheet } from "react-native";
import { baseColors } from "@/theme/palettes";
import { NativeTouchable } from "../NativeTouchable";
import { TarveloIcon, type TarveloIconName } from "../TarveloIcon";

interface Props {
  name: TarveloIconName;
  size: number;
  /** What a screen reader says. */
  label: string;
  onPress: () => void;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** An icon at the right of a header. */
export function HeaderIconButton({ name, size, label, onPress, color = baseColors.primary, style }: Props) {
  return (
    <NativeTouchable
      onPress={onPress}
      style={[styles.area, style]}
      accessibilityRole="button"
      accessibilityLabel={label}
      hitSlop={8}
    >
      <TarveloIcon name={name} size={size} color={color} />
    </NativeTouchable>
  );
}

const styles = StyleSheet.create({
  area: { minHeight: 44, justifyContent: "center", alignItems: "center" },
});
