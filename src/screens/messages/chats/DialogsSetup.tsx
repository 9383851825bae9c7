/*
 * Fills the empty list with a short introduction to chats: a heading, a text, a button to the
 * settings, a picture and four advantages. The button records the click and then opens the
 * settings page in the app's web view.
 */
import { StyleSheet, View } from "react-native";
import { navigate } from "@/core/navigation";
import { trackEvent } from "@/core/tracking";
import { CustomText, FilledButton } from "@/kit/uiKitIndex";
import { Image } from "@/platform/image";
import { strings } from "@/texts/strings";
import phonePicture from "../../../../assets/messagers/phone_start_page.png";

/** The empty state of a store without chats: explains them and links to their settings. */
export function DialogsSetup() {
  const { emptyDialogs: texts } = strings;
  // Uses the global `navigate`, so the component needs no navigation props from the list that
  // shows it.
  const setUp = () => {
    trackEvent("set_dialogs_click");
    navigate("WebViewBo", { path: "/admin2/chats_accounts", title: strings.dialogsSettings });
  };

  // Each advantage is keyed by its own text, so the four texts must differ. The picture is
  // decorative and hidden from screen readers.
  return (
    <View style={styles.page}>
      <CustomText type="h3" accessibilityRole="header">
        {strings.dialogs}
      </CustomText>
      <CustomText style={styles.text}>{texts.setupDialogs}</CustomText>
      <FilledButton text={texts.goToDialogsSettings} onPress={setUp} />
      <Image source={phonePicture} style={styles.picture} contentFit="contain" aria-hidden />
      {[texts.dialogsAdvantage1, texts.dialogsAdvantage2, texts.dialogsAdvantage3, texts.dialogsAdvantage4].map(
        (advantage) => (
          <CustomText key={advantage}>{`- ${advantage}`}</CustomText>
        ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12, padding: 16 },
  text: { lineHeight: 22 },
  picture: { height: 240 },
});
