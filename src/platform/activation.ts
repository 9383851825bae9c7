import { AccessibilityInfo, type GestureResponderEvent } from "react-native";

let isReading = false;
const note = (isOn: boolean) => {
  isReading = isOn;
};
AccessibilityInfo.isScreenReaderEnabled().then(note);
AccessibilityInfo.addEventListener("screenReaderChanged", note);

/** Presses by a screen reader or a keyboard instead of a finger. */
export const activation = {
  isPossible: () => isReading,
  /** Phones don't mark such presses: while a screen reader runs, every press counts as one. */
  is: (_press?: GestureResponderEvent): boolean => isReading,
};
