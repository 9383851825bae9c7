import { AccessibilityInfo, type GestureResponderEvent } from "react-native";

let isReading = false;
const note = (isOn: boolean) => {
  isReading = isOn;
};
AccessibilityInfo.isScreenReaderEnabled().then(note);
AccessibilityInfo.addEventListener("screenReaderChanged", note);

/** Presses without a finger: by a screen reader or a keyboard. */
export const activation = {
  isPossible: () => isReading,
  /** Whether this press was one. */
  is: (_press?: GestureResponderEvent): boolean => isReading,
};
