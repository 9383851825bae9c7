import { AccessibilityInfo } from "react-native";

let reduced = false;

AccessibilityInfo.isReduceMotionEnabled().then((value) => {
  reduced = value;
});
AccessibilityInfo.addEventListener("reduceMotionChanged", (value) => {
  reduced = value;
});

/** Whether "reduce motion" is on in the phone's settings. */
export const isMotionReduced = () => reduced;
