/*
 * Stacks an optional description and a full-width `FilledButton` in a bar with a line above it. It
 * holds no state and isn't positioned absolutely, so the parent's layout has to put it at the
 * bottom.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { colors } from "@/theme/palettes";
import { CustomText } from "./CustomText";
import { FilledButton } from "./FilledButton";

interface BottomStickyButtonProps {
  buttonText: string;
  onPress: () => void;
  description?: string;
  buttonStyle?: StyleProp<ViewStyle>;
  buttonTextStyle?: StyleProp<TextStyle>;
  /**
   * `fetching` doesn't include this: set both to stop a second press.
   */
  disabled?: boolean;
  /** Shows a spinner in place of the text. */
  fetching?: boolean;
  withSafeArea?: boolean;
}

/** The bar with the main action at the bottom of a screen. */
export function BottomStickyButton({
  buttonText,
  onPress,
  description,
  buttonStyle,
  buttonTextStyle,
  disabled = false,
  fetching,
  withSafeArea = false,
}: BottomStickyButtonProps) {
  // With `withSafeArea` the larger of 16 and the inset counts, not their sum: an inset of 34 gives
  // 34, an inset of 0 gives 16.
  const { bottom } = useSafeAreaInsets();

  // `!!` keeps an empty description from being rendered as a bare string, which React Native
  // doesn't allow in a `View`.
  return (
    <View style={[styles.bar, withSafeArea && { paddingBottom: Math.max(16, bottom) }]}>
      {!!description && (
        <CustomText type="caption1" maxFontSizeMultiplier={1.3} style={styles.description}>
          {description}
        </CustomText>
      )}
      <FilledButton
        text={buttonText}
        onPress={onPress}
        disabled={disabled}
        fetching={fetching}
        buttonStyle={[styles.button, buttonStyle]}
        textStyle={buttonTextStyle}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { padding: 16, borderTopWidth: 1, borderColor: colors.border, backgroundColor: colors.screenBackground },
  description: { marginBottom: 16, textAlign: "center" },
  button: { width: "100%" },
});
