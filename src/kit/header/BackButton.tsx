import { StyleSheet } from "react-native";
import { strings } from "@/texts/strings";
import { baseColors } from "@/theme/palettes";
import { NativeTouchable } from "../basics/NativeTouchable";
import { TarveloIcon, type TarveloIconName } from "../basics/TarveloIcon";

interface Props {
  onPress: () => void;
  iconName?: TarveloIconName;
  iconColor?: string;
}

export function BackButton({ onPress, iconName = "arrow-left", iconColor = baseColors.primary }: Props) {
  return (
    <NativeTouchable
      onPress={onPress}
      style={styles.area}
      accessibilityLabel={iconName === "close" ? strings.buttons.close : strings.back}
    >
      <TarveloIcon name={iconName} size={28} color={iconColor} />
    </NativeTouchable>
  );
}

const styles = StyleSheet.create({
  area: { paddingHorizontal: 16, height: "100%", minHeight: 44, justifyContent: "center", alignItems: "center" },
});
