import type { View } from "react-native";
import { afterFirstPicture } from "@/platform/firstPicture";
import { presses } from "@/platform/presses";

let callOff = () => {};

/**
 * Ignores presses for a moment. Called when a screen or a sheet appears, comes back or closes: a double tap on what was
 * there before would press it. The browser build blocks only the `view`, if there is one, which is faster.
 */
export function restPresses(view?: View | null) {
  callOff();
  presses.stop(view);
  callOff = afterFirstPicture(presses.goOn, 300);
}
