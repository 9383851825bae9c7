import { Platform, StyleSheet, View } from "react-native";
import { keyboard } from "@/platform/keyboard";
import { strings } from "@/texts/strings";
import { colors, redesignColors } from "@/theme/palettes";
import { standardBorderWidth } from "@/theme/sizes";
import { CustomText } from "../basics/CustomText";
import { NativeTouchable } from "../basics/NativeTouchable";
import { KeyboardSpacer } from "./KeyboardSpacer";

interface KeyboardButtonsProps {
  acceptFunction?: () => void;
  cancelFunction?: () => void;
  /** Leaves only the space that keeps the screen above the keyboard. */
  hideButtons?: boolean;
  disabled?: boolean;
}

/** The bar with Cancel and Save, below a screen's scroll view or on top of the keyboard. */
export function KeyboardButtons({
  acceptFunction,
  cancelFunction,
  hideButtons = false,
  disabled = false,
}: KeyboardButtonsProps) {
  const cancel = () => {
    keyboard.hide();
    cancelFunction?.();
  };
  const save = () => {
    acceptFunction?.();
    keyboard.hide();
  };

  return (
    <>
      {!hideButtons && (
        <View style={styles.bar} {...(Platform.OS === "web" && { onMouseDown: keepFocus })}>
          <BarButton text={strings.buttons.cancel} onPress={cancel} disabled={disabled} />
          <View style={styles.separator} />
          <BarButton text={strings.buttons.save} onPress={save} disabled={disabled} />
        </View>
      )}
      <KeyboardSpacer />
    </>
  );
}

const BarButton = ({ text, onPress, disabled }: { text: string; onPress: () => void; disabled: boolean }) => (
  <NativeTouchable onPress={onPress} disabled={disabled} style={[styles.button, disabled && styles.disabled]}>
    <CustomText numberOfLines={2} style={styles.text}>
      {text}
    </CustomText>
  </NativeTouchable>
);

/** In the browser a pressed button takes the focus from the text field: the bar would be gone before the press ends. */
const keepFocus = (event: { preventDefault: () => void }) => event.preventDefault();

const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    height: 50,
    borderTopWidth: standardBorderWidth,
    borderColor: colors.gray_4,
    backgroundColor: colors.screenBackground,
  },
  separator: { width: standardBorderWidth, backgroundColor: colors.gray_4 },
  button: { flex: 1, alignItems: "center", justifyContent: "center", paddingHorizontal: 8 },
  disabled: { opacity: 0.4 },
  text: { fontSize: 16, textAlign: "center", color: redesignColors.accentColor },
});
