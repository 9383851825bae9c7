/*
 * Draws a button with an optional icon followed by its text or a spinner, centred in a container.
 * The default size follows the window, and `buttonStyle` can override it. The disabled colours are
 * applied after the caller's styles, so a disabled button looks disabled whatever colours it was
 * given.
 */
import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  View,
  type ViewStyle,
} from "react-native";
import { colors } from "@/theme/palettes";
import { CustomText } from "./CustomText";
import { NativeTouchable } from "./NativeTouchable";
import { TarveloIcon, type TarveloIconName } from "./TarveloIcon";

interface FilledButtonProps {
  text: string;
  /** The label for screen readers, where `text` alone isn't clear. */
  spokenText?: string;
  onPress?: () => void;
  disabled?: boolean;
  /** Shows a spinner in place of the text. The button still works: disable it too if it must not be pressed twice. */
  fetching?: boolean;
  iconName?: TarveloIconName;
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Can replace the computed size, as `{ width: "100%" }` does for a button that fills its
   * container.
   */
  buttonStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<TextStyle>;
}

/**
 * `spokenText` falls back to `text`, so the button keeps its name for screen readers while the
 * spinner hides the text.
 */
export function FilledButton({
  text,
  spokenText = text,
  onPress,
  disabled = false,
  fetching = false,
  iconName,
  containerStyle,
  buttonStyle,
  textStyle,
  iconStyle,
}: FilledButtonProps) {
  const { width, height } = useWindowDimensions();
  // A window of 400 by 800 gives a minimum height of 48, a width of 368 and a radius of 6.4. In
  // windows lower than about 733 the 44 takes over. As a minimum, it lets the button grow with a
  // text that wraps.
  const size = { minHeight: Math.max(44, height * 0.06), width: width - 32, borderRadius: width * 0.016 };
  const disabledText = disabled && { color: colors.secondaryText };

  return (
    <View style={[styles.container, containerStyle]}>
      <NativeTouchable
        onPress={onPress}
        disabled={disabled}
        accessibilityLabel={spokenText}
        accessibilityState={{ busy: fetching }}
        style={[styles.button, size, buttonStyle, disabled && { backgroundColor: colors.filledButtonDisabled }]}
      >
        {iconName && <TarveloIcon name={iconName} style={[styles.icon, iconStyle, disabledText]} />}
        {fetching ? (
          <ActivityIndicator size="small" color={disabled ? colors.secondaryText : colors.lightText} />
        ) : (
          <CustomText type="body-medium" style={[styles.text, textStyle, disabledText]}>
            {text}
          </CustomText>
        )}
      </NativeTouchable>
    </View>
  );
}

/**
 * `maxWidth` holds back the width taken from the window where the container is narrower, as in a
 * pair of buttons.
 */
const styles = StyleSheet.create({
  container: { alignItems: "center" },
  button: {
    maxWidth: "100%",
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 6,
    backgroundColor: colors.filledButton,
  },
  icon: { fontSize: 20, color: colors.lightText },
  text: { flexShrink: 1, textAlign: "center", color: colors.lightText },
});
