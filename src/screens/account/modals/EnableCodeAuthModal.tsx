/*
 * Shows a sheet that suggests setting an entry code. Both buttons close it through the closeModal
 * that the sheet wrapper passes in; accepting also leads to the settings where the code is set.
 * Nothing is saved here.
 */
import { StyleSheet } from "react-native";
import { visit } from "@/core/navigation";
import { SheetButtons } from "@/kit/sheets/SheetButtons";
import { type InSheet, withAnimation } from "@/kit/sheets/withAnimation";
import { CustomText } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";

const texts = strings.entrySettings;

function EnableCodeAuth({ closeModal }: InSheet) {
  // EntrySettings is a screen inside HomeStack, so the stack is named first and the screen is
  // passed as its parameter.
  const openSettings = () => {
    visit("HomeStack", { screen: "EntrySettings" });
    closeModal();
  };
  return (
    <>
      <CustomText type="h4" accessibilityRole="header" style={styles.title}>
        {texts.installCode}
      </CustomText>
      <CustomText style={styles.text}>{texts.protectYourAccount}</CustomText>
      <SheetButtons
        cancel={{ text: strings.buttons.cancel, onPress: closeModal }}
        accept={{ text: strings.buttons.install, onPress: openSettings }}
      />
    </>
  );
}

/** Suggests protecting the app with an entry code. */
export const EnableCodeAuthModal = withAnimation(EnableCodeAuth, texts.installCode);

const styles = StyleSheet.create({
  title: { marginBottom: 12, textAlign: "center" },
  text: { lineHeight: 22, textAlign: "center" },
});
