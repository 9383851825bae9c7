/*
 * Describes a simulated phone: the system is fixed from `atStart` when the module loads, while
 * language and country are read anew at each access.
 */
import Constants from "expo-constants";
import { keptId } from "./keptId";
import { atStart, traits } from "./phone.web";

export const device: typeof import("./device").device = {
  os: atStart.os,
  id: keptId(),
  appVersion: Constants.expoConfig?.version ?? "",
  buildNumber: "1",
  systemVersion: atStart.os === "ios" ? "18.0" : "15",
  androidLevel: atStart.os === "ios" ? 0 : 35,
  get languageTag() {
    return navigator.language;
  },
  get country() {
    return traits.country ?? undefined;
  },
};
