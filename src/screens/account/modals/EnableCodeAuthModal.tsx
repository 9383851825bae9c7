import { navigate } from "@/core/navigation";
import { SheetButtons } from "@/kit/SheetButtons";
import { CustomText } from "@/kit/uiKitIndex";
import { type InSheet, withAnimation } from "@/kit/withAnimation";
import { strings } from "@/texts/strings";

const texts = strings.entrySettings;

function EnableCodeAuth({ closeModal }: InSheet) {
  const openSettings = () => {
    navigate("HomeStack", { screen: "EntrySettings", initial: false });
    closeModal();
  };
  return (
    <>
      <CustomText type="h4" accessibilityRole="header" style={{ marginBottom: 12 }}>
        {texts.installCode}
      </CustomText>
      <CustomText style={{ lineHeight: 22 }}>{texts.protectYourAccount}</CustomText>
      <SheetButtons
        cancel={{ text: strings.buttons.cancel, onPress: closeModal }}
        accept={{ text: strings.buttons.install, onPress: openSettings }}
      />
    </>
  );
}

/** Advises protecting the app with an entry code. */
export const EnableCodeAuthModal = withAnimation(EnableCodeAuth);
