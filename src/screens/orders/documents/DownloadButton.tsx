import type { ComponentProps } from "react";
import { StyleSheet } from "react-native";
import { FilledButton } from "@/kit/uiKitIndex";
import { colors } from "@/theme/palettes";

/** A button that loads a document for printing. */
export const DownloadButton = (props: Pick<ComponentProps<typeof FilledButton>, "text" | "disabled" | "onPress">) => (
  <FilledButton
    {...props}
    iconName="download"
    buttonStyle={styles.button}
    textStyle={styles.ink}
    iconStyle={styles.ink}
  />
);

const styles = StyleSheet.create({
  button: { backgroundColor: colors.filledButtonDisabled },
  ink: { color: colors.text },
});
