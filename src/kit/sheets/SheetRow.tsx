/*
 * Draws one pressable line: an optional logo and icon, the text, then a check mark or a spinner.
 * It keeps no state; the sheet that renders it decides what is chosen or loading. The same props
 * set the look and what a screen reader hears.
 */
import { ActivityIndicator, StyleSheet } from "react-native";
import { colors } from "@/theme/palettes";
import { ChannelLogo } from "../basics/ChannelLogo";
import { CustomText } from "../basics/CustomText";
import { NativeTouchable } from "../basics/NativeTouchable";
import { TarveloIcon, type TarveloIconName } from "../basics/TarveloIcon";

interface Props {
  text: string;
  onPress: () => void;
  icon?: TarveloIconName;
  channel?: string;
  /**
   * Tints the icon, text, check mark and spinner alike. By default it is the primary colour for a
   * chosen row and the text colour for others.
   */
  color?: string;
  /**
   * Adds the spinner and the busy state but doesn't block presses: the caller must ignore repeated
   * ones, as the menu does.
   */
  isLoading?: boolean;
  /** Makes the row a radio button. */
  isChosen?: boolean;
}

/** One line of a sheet that lists choices or commands. */
export function SheetRow({
  text,
  onPress,
  icon,
  channel,
  isChosen,
  color = isChosen ? colors.primary : colors.text,
  isLoading = false,
}: Props) {
  // `isChosen` has three cases: undefined gives a button, false an unchecked radio button, true a
  // checked one with its mark.
  return (
    <NativeTouchable
      style={styles.row}
      onPress={onPress}
      accessibilityRole={isChosen === undefined ? "button" : "radio"}
      accessibilityState={{ busy: isLoading, checked: isChosen }}
    >
      {channel && <ChannelLogo handle={channel} size={18} />}
      {icon && <TarveloIcon name={icon} size={18} color={color} />}
      <CustomText style={[styles.text, { color }]}>{text}</CustomText>
      {isChosen && <TarveloIcon name="check" size={22} color={color} />}
      {isLoading && <ActivityIndicator size="small" color={color} />}
    </NativeTouchable>
  );
}

/**
 * The text takes all the free width, which pushes the check mark and the spinner to the row's end.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 8, padding: 16 },
  text: { flex: 1, fontSize: 16 },
});
