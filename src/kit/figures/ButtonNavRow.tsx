import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { colors } from "@/theme/palettes";
import { CustomText } from "../basics/CustomText";
import { NativeTouchable } from "../basics/NativeTouchable";
import { TarveloIcon } from "../basics/TarveloIcon";

interface ButtonNavRowProps {
  title: string;
  onPress: () => void;
  /** Left of the arrow. */
  renderRight?: () => ReactNode;
  withTopBorder?: boolean;
  withBottomBorder?: boolean;
}

/** A row below figures that opens a screen with the details. */
export function ButtonNavRow({
  title,
  onPress,
  renderRight,
  withTopBorder = false,
  withBottomBorder = true,
}: ButtonNavRowProps) {
  return (
    <NativeTouchable
      onPress={onPress}
      style={[styles.row, { borderTopWidth: withTopBorder ? 1 : 0, borderBottomWidth: withBottomBorder ? 1 : 0 }]}
    >
      <CustomText style={styles.title}>{title}</CustomText>
      {renderRight?.()}
      <TarveloIcon name="chevron-right" size={18} color={colors.secondaryText} />
    </NativeTouchable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    paddingHorizontal: 16,
    paddingVertical: 8,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    borderColor: colors.border,
    backgroundColor: colors.screenBackground,
  },
  title: { flex: 1 },
});
