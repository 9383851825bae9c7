import { BackHandler } from "react-native";

let guard: (() => void) | undefined;

/** Listens to the phone's back button. The newest handler is called first; true means handled. */
export function onBack(handler: () => boolean) {
  const subscription = BackHandler.addEventListener("hardwareBackPress", () => {
    if (!guard) return handler();
    guard();
    return true;
  });
  return () => subscription.remove();
}

/** For an overlay above the whole app: it alone gets the back button, even if other handlers are added later. */
export function guardBack(handler: () => void) {
  guard = handler;
  const stop = onBack(() => true);
  return () => {
    guard = undefined;
    stop();
  };
}

/** Sends the app to the background. On Androids before 12 as well: Expo's `MainActivity` keeps the app running there. */
export const leaveApp = () => BackHandler.exitApp();
