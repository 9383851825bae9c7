import { applicationId } from "expo-application";
import { device } from "./device";
import { isNewerVersion } from "./isNewerVersion";

export const appVersion = {
  /** Looks for a newer version in the app store. Rejects if the store names no version. */
  async check(): Promise<{ isNeeded: boolean; latestVersion: string; storeUrl: string }> {
    const { latestVersion, storeUrl } = await (device.os === "ios" ? askAppStore() : askGooglePlay());
    return { isNeeded: isNewerVersion(latestVersion, device.appVersion), latestVersion, storeUrl };
  },
};

async function askAppStore() {
  const response = await fetch(
    `https://itunes.apple.com/lookup?bundleId=${applicationId}&country=${device.country ?? "US"}`,
  );
  const { results }: { results: { version: string; trackViewUrl: string }[] } = await response.json();
  if (!results[0]) throw new Error("The app is not in the store");
  return { latestVersion: results[0].version, storeUrl: results[0].trackViewUrl };
}

async function askGooglePlay() {
  const storeUrl = `https://play.google.com/store/apps/details?id=${applicationId}`;
  const page = await (await fetch(storeUrl)).text();
  // Google Play has no API for this: in the page's data, only the version stands alone in triple brackets.
  const latestVersion = /\[\[\["(\d+(?:\.\d+)*)"\]\]/.exec(page)?.[1];
  if (!latestVersion) throw new Error("The app's store page has no version number");
  return { latestVersion, storeUrl };
}
