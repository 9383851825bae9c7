import { BackHandler } from "react-native";
import { device } from "./device";

let guard: (() => void) | undefined;

/** The phone's back button asks the newest handler first; true means handled. */
export function onBack(handler: () => boolean) {
  const subscription = BackHandler.addEventListener("hardwareBackPress", () => {
    if (!guard) return handler();
    guard();
    return true;
  });
  return () => subscription.remove();
}

/** For what covers everything: only this hears the back button, whoever asks for it later. */
export function guardBack(handler: () => void) {
  guard = handler;
  const stop = onBack(() => true);
  return () => {
    guard = undefined;
    stop();
  };
}

/** Puts the app into the background. Androids before 12 would end it, and with it what is typed. */
export function leaveApp() {
  if (device.androidLevel >= 31) BackHandler.exitApp();
}
