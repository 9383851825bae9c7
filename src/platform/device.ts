import { getAndroidId, nativeApplicationVersion, nativeBuildVersion } from "expo-application";
import { getLocales } from "expo-localization";
import { Platform } from "react-native";
import { keptId } from "./keptId";

const isIos = Platform.OS === "ios";

/** The device, its system and the app's version. */
export const device = {
  os: isIos ? ("ios" as const) : ("android" as const),
  /** Unique to this device, and the same after a restart. */
  id: isIos ? keptId() : getAndroidId(),
  appVersion: nativeApplicationVersion ?? "",
  buildNumber: nativeBuildVersion ?? "",
  systemVersion: String(Platform.OS === "android" ? Platform.constants.Release : Platform.Version),
  /** Android's API level; 0 on iOS. */
  androidLevel: Platform.OS === "android" ? Platform.Version : 0,
  /** The phone's language, such as "ru-RU". */
  get languageTag(): string {
    return getLocales()[0].languageTag;
  },
  /** The phone's region as two capital letters, if one is set. */
  get country(): string | undefined {
    return getLocales()[0].regionCode ?? undefined;
  },
};
