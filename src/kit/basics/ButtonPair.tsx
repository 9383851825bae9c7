import type { ComponentProps } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { colors } from "@/theme/palettes";
import { FilledButton } from "./FilledButton";
import { useRoomBeside } from "./useRoomBeside";

type Button = Pick<ComponentProps<typeof FilledButton>, "text" | "spokenText" | "onPress" | "disabled" | "fetching">;

interface ButtonPairProps {
  /** Leaves everything as it is. */
  cancel: Button;
  /** The main answer; outlined where it undoes something, such as reopening a task. */
  accept: Button & { isOutlined?: boolean };
  style?: StyleProp<ViewStyle>;
}

/** The two answers to a question: side by side, or stacked where large texts leave no room for that. */
export function ButtonPair({ cancel, accept: { isOutlined = false, ...accept }, style }: ButtonPairProps) {
  const place = useRoomBeside() ? styles.half : styles.whole;
  return (
    <View style={[styles.row, style]}>
      <FilledButton
        {...cancel}
        containerStyle={place}
        buttonStyle={[styles.button, styles.cancel]}
        textStyle={styles.cancelText}
      />
      <FilledButton
        {...accept}
        containerStyle={place}
        buttonStyle={[styles.button, isOutlined && styles.outlined]}
        textStyle={isOutlined && styles.outlinedText}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", rowGap: 12 },
  half: { width: "48%" },
  whole: { width: "100%" },
  button: { width: "100%" },
  cancel: { backgroundColor: colors.filledButtonDisabled },
  cancelText: { color: colors.text },
  outlined: { borderWidth: 1, borderColor: colors.filledButton, backgroundColor: colors.screenBackground },
  outlinedText: { color: colors.buttonText },
});
