import { applicationId } from "expo-application";
import { isAvailableAsync, requestReview } from "expo-store-review";
import { device } from "./device";
import { openUrl } from "./links";
import { settings } from "./settings";

export const rating = {
  /** Asks for a rating: on Android within the app, on iOS on the store's page. Gives false if neither could be opened. */
  async ask(): Promise<boolean> {
    try {
      if (device.os === "ios") {
        if (!settings.APP_STORE_ID) return false;
        await openUrl(`https://apps.apple.com/app/id${settings.APP_STORE_ID}?action=write-review`);
      } else if (await isAvailableAsync()) await requestReview();
      else await openUrl(`https://play.google.com/store/apps/details?id=${applicationId}`);
      return true;
    } catch {
      return false;
    }
  },
};
