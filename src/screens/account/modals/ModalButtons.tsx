import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { FilledButton } from "@/kit/FilledButton";
import { colors } from "@/theme/palettes";

type Button = Pick<ComponentProps<typeof FilledButton>, "text" | "onPress" | "disabled">;

/** The two ways out of a sheet: one leaves everything as it is, the other does what the sheet proposes. */
export const ModalButtons = ({ cancel, accept }: { cancel: Button; accept: Button }) => (
  <View style={styles.row}>
    <FilledButton
      {...cancel}
      containerStyle={styles.half}
      buttonStyle={[styles.button, styles.secondary]}
      textStyle={styles.secondaryText}
    />
    <FilledButton {...accept} containerStyle={styles.half} buttonStyle={styles.button} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 12, paddingTop: 24 },
  half: { flex: 1 },
  button: { width: "100%" },
  secondary: { backgroundColor: colors.filledButtonDisabled },
  secondaryText: { color: colors.text },
});
