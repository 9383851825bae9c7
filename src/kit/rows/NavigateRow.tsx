/*
 * Draws a settings row with a label and an arrow, and optionally a line below it. The line is a
 * separate view after the touchable, so it isn't part of the pressable area.
 */
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { colors } from "@/theme/palettes";
import { CustomText } from "../basics/CustomText";
import { NativeTouchable } from "../basics/NativeTouchable";
import { Chevron } from "./Chevron";
import { menuRow } from "./menuRow";

interface Props {
  label: string;
  onPress: () => void;
  /**
   * Blocks the press and greys the label. The arrow keeps its colour.
   */
  disabled?: boolean;
  withBottomBorder?: boolean;
}

/** A row of a settings screen that leads to another. */
export function NavigateRow({ label, onPress, disabled = false, withBottomBorder = false }: Props) {
  // The label gets at most 70% of the window, for example 280 of 400, and follows when the
  // window's width changes.
  const { width } = useWindowDimensions();
  return (
    <>
      <NativeTouchable onPress={onPress} disabled={disabled} style={menuRow.row}>
        <CustomText color={disabled ? "secondaryText" : "text"} style={[styles.label, { maxWidth: width * 0.7 }]}>
          {label}
        </CustomText>
        <Chevron />
      </NativeTouchable>
      {withBottomBorder && <View style={styles.border} />}
    </>
  );
}

const styles = StyleSheet.create({
  label: { flex: 1 },
  // The same line as in `SwitchRow`, which stands beside it.
  border: { height: 1, marginHorizontal: 16, backgroundColor: colors.border },
});
