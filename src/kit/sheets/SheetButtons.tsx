import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { colors } from "@/theme/palettes";
import { FilledButton } from "../basics/FilledButton";

type Button = Pick<ComponentProps<typeof FilledButton>, "text" | "onPress" | "disabled">;

/** The two ways out of a sheet: one leaves everything as it is, the other does what the sheet proposes. */
export const SheetButtons = ({ cancel, accept }: { cancel: Button; accept: Button }) => (
  <View style={styles.row}>
    <FilledButton
      {...cancel}
      containerStyle={styles.half}
      buttonStyle={[styles.button, styles.cancel]}
      textStyle={styles.cancelText}
    />
    <FilledButton {...accept} containerStyle={styles.half} buttonStyle={styles.button} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row", justifyContent: "space-between", paddingTop: 16 },
  half: { width: "47%" },
  button: { width: "100%" },
  cancel: { backgroundColor: colors.filledButtonDisabled },
  cancelText: { color: colors.text },
});
