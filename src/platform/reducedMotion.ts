import { AccessibilityInfo } from "react-native";

let reduced = false;

AccessibilityInfo.isReduceMotionEnabled().then((value) => {
  reduced = value;
});
AccessibilityInfo.addEventListener("reduceMotionChanged", (value) => {
  reduced = value;
});

/** Whether the user asked the phone for less movement. */
export const isMotionReduced = () => reduced;
