import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { baseColors } from "@/theme/palettes";
import { NativeTouchable } from "../basics/NativeTouchable";
import { TarveloIcon, type TarveloIconName } from "../basics/TarveloIcon";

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
    <NativeTouchable onPress={onPress} style={[styles.area, style]} accessibilityLabel={label} hitSlop={8}>
      <TarveloIcon name={name} size={size} color={color} />
    </NativeTouchable>
  );
}

export const TOUCH_HEIGHT = 44;

const styles = StyleSheet.create({
  area: { minHeight: TOUCH_HEIGHT, justifyContent: "center", alignItems: "center" },
});
