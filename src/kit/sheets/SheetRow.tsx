import { ActivityIndicator, StyleSheet } from "react-native";
import { colors } from "@/theme/palettes";
import { CustomText } from "../basics/CustomText";
import { NativeTouchable } from "../basics/NativeTouchable";
import { TarveloIcon, type TarveloIconName } from "../basics/TarveloIcon";

interface Props {
  text: string;
  onPress: () => void;
  icon?: TarveloIconName;
  color?: string;
  isLoading?: boolean;
}

/** One line of a sheet that lists choices or commands. */
export function SheetRow({ text, onPress, icon, color = colors.text, isLoading = false }: Props) {
  return (
    <NativeTouchable
      style={styles.row}
      onPress={onPress}
      accessibilityRole="button"
      accessibilityState={{ busy: isLoading }}
    >
      {icon && <TarveloIcon name={icon} size={18} color={color} />}
      <CustomText style={[styles.text, { color }]}>{text}</CustomText>
      {isLoading && <ActivityIndicator size="small" color={color} />}
    </NativeTouchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 8, padding: 16 },
  text: { flexShrink: 1, fontSize: 16 },
});
