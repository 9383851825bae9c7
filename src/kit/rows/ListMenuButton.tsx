/*
 * Draws a menu entry: an optional icon, the title and an arrow, in the row style shared with other
 * menus and settings.
 */
import { StyleSheet } from "react-native";
import { colors } from "@/theme/palettes";
import { CustomText } from "../basics/CustomText";
import { NativeTouchable } from "../basics/NativeTouchable";
import { TarveloIcon, type TarveloIconName } from "../basics/TarveloIcon";
import { Chevron } from "./Chevron";
import { menuRow } from "./menuRow";

interface Props {
  title: string;
  onPress: () => void;
  /**
   * Without a name no icon is rendered, and the title starts at the row's left padding.
   */
  iconName?: TarveloIconName;
  iconColor?: string;
  iconSize?: number;
  withBottomBorder?: boolean;
}

/** An entry of a menu that fills a screen. */
export function ListMenuButton({
  title,
  onPress,
  iconName,
  iconColor = colors.icon,
  iconSize,
  withBottomBorder = false,
}: Props) {
  return (
    <NativeTouchable onPress={onPress} style={[menuRow.row, withBottomBorder && styles.border]}>
      {iconName && <TarveloIcon name={iconName} size={iconSize} color={iconColor} />}
      <CustomText style={styles.title}>{title}</CustomText>
      <Chevron />
    </NativeTouchable>
  );
}

/**
 * The title fills the free width, which keeps the arrow at the right end however short the text
 * is.
 */
const styles = StyleSheet.create({
  title: { flex: 1 },
  border: { borderBottomWidth: 1, borderBottomColor: colors.border },
});
