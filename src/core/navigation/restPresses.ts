import type { View } from "react-native";
import { afterFirstPicture } from "@/platform/firstPicture";
import { presses } from "@/platform/presses";

let callOff = () => {};

/**
 * To be called when a screen or a sheet appears, comes back or goes away: for a moment presses do nothing, because they
 * were meant for what was there before. A screen names its `view`, which is all that can be pressed then.
 */
export function restPresses(view?: View | null) {
  callOff();
  presses.stop(view);
  callOff = afterFirstPicture(presses.goOn, 300);
}
