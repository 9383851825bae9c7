import { device } from "./device";
import { isNewerVersion } from "./isNewerVersion";
import { atStart } from "./phone.web";

export const appVersion: typeof import("./appVersion").appVersion = {
  check: async () => {
    const latestVersion = atStart.newVersion ?? device.appVersion;
    return {
      isNeeded: isNewerVersion(latestVersion, device.appVersion),
      latestVersion,
      storeUrl: "https://store.example/tarvelo",
    };
  },
};
