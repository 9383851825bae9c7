import { StyleSheet, useWindowDimensions } from "react-native";
import { CustomText, NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { colors } from "@/theme/palettes";
import { menuRow } from "./menuRow";

interface Props {
  label: string;
  onPress: () => void;
  disabled?: boolean;
  withBottomBorder?: boolean;
}

/** A row of a settings screen that leads to another. */
export function NavigateRow({ label, onPress, disabled = false, withBottomBorder = false }: Props) {
  const { width } = useWindowDimensions();
  return (
    <NativeTouchable onPress={onPress} disabled={disabled} style={[menuRow.row, withBottomBorder && menuRow.border]}>
      <CustomText color={disabled ? "secondaryText" : "text"} style={[styles.label, { maxWidth: width * 0.7 }]}>
        {label}
      </CustomText>
      <TarveloIcon name="menu-right" size={24} color={colors.chevron} />
    </NativeTouchable>
  );
}

const styles = StyleSheet.create({ label: { flex: 1 } });
