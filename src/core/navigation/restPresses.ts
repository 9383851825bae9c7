import type { View } from "react-native";
import { afterFirstPicture } from "@/platform/firstPicture";
import { presses } from "@/platform/presses";

let callOff = () => {};

/**
 * Ignores presses for a moment. Called when a screen or a sheet appears, comes back or closes, because a second tap would
 * hit it that was meant for what was there before. A screen passes its `view`, the only one that can be pressed then.
 */
export function restPresses(view?: View | null) {
  callOff();
  presses.stop(view);
  callOff = afterFirstPicture(presses.goOn, 300);
}
