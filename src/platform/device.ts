import { getAndroidId, nativeApplicationVersion, nativeBuildVersion } from "expo-application";
import { getLocales } from "expo-localization";
import { Platform } from "react-native";
import { keptId } from "./keptId";

const isIos = Platform.OS === "ios";

/** What the app runs on, and which app it is. */
export const device = {
  os: isIos ? ("ios" as const) : ("android" as const),
  /** Tells this device from all others, from one start to the next. */
  id: isIos ? keptId() : getAndroidId(),
  appVersion: nativeApplicationVersion ?? "",
  buildNumber: nativeBuildVersion ?? "",
  systemVersion: String(Platform.OS === "android" ? Platform.constants.Release : Platform.Version),
  /** The level of Android's interface; 0 elsewhere. */
  androidLevel: Platform.OS === "android" ? Platform.Version : 0,
  /** The language that the phone speaks, such as "ru-RU". */
  get languageTag(): string {
    return getLocales()[0].languageTag;
  },
  /** Two capital letters, if the phone knows where it is at home. */
  get country(): string | undefined {
    return getLocales()[0].regionCode ?? undefined;
  },
};
