/*
 * Tells the user that a newer version exists and leads to the store page. The caller supplies the
 * version and the address when showing the sheet; the version appears in the heading and in the
 * title given to the sheet wrapper. Either button closes the sheet.
 */
import { StyleSheet } from "react-native";
import { SheetButtons } from "@/kit/sheets/SheetButtons";
import { type InSheet, withAnimation } from "@/kit/sheets/withAnimation";
import { CustomText } from "@/kit/uiKitIndex";
import { Image } from "@/platform/image";
import { openUrl } from "@/platform/links";
import { strings } from "@/texts/strings";
import picture from "../../../../assets/update_app.png";

/**
 * The data the sheet must be shown with.
 */
export interface AppUpdate {
  latestVersion: string;
  /** The app's page in the store. */
  storeUrl: string;
}

function UpdateApp({ data: { latestVersion, storeUrl }, closeModal }: InSheet<AppUpdate>) {
  // The sheet closes without waiting for the link. A link that can't be opened is ignored, so it
  // causes no unhandled rejection and shows no error here.
  const update = () => {
    openUrl(storeUrl).catch(() => undefined);
    closeModal();
  };
  return (
    <>
      <CustomText type="h4" accessibilityRole="header" style={styles.text}>
        {strings.texts.newAppVersionAvailable(latestVersion)}
      </CustomText>
      <Image source={picture} style={styles.picture} contentFit="contain" aria-hidden />
      <CustomText style={styles.text}>{strings.texts.updateAppVersion}</CustomText>
      <SheetButtons
        cancel={{ text: strings.buttons.cancel, onPress: closeModal }}
        accept={{ text: strings.buttons.update, onPress: update }}
      />
    </>
  );
}

/** Offers a newer version of the app. */
export const UpdateAppModal = withAnimation(UpdateApp, ({ data }) =>
  strings.texts.newAppVersionAvailable(data.latestVersion),
);

const styles = StyleSheet.create({
  text: { textAlign: "center", lineHeight: 22 },
  picture: { height: 160, marginVertical: 20 },
});
