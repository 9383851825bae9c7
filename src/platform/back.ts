import { BackHandler } from "react-native";

/** The phone's back button asks the newest handler first; true means handled. */
export function onBack(handler: () => boolean) {
  const subscription = BackHandler.addEventListener("hardwareBackPress", handler);
  return () => subscription.remove();
}
