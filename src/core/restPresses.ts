import { afterFirstPicture } from "@/platform/firstPicture";
import { presses } from "@/platform/presses";

let callOff = () => {};

/**
 * To be called when a screen or a sheet appears, comes back or goes away: for a moment presses do nothing, because they
 * were meant for what was there before.
 */
export function restPresses() {
  callOff();
  presses.stop();
  callOff = afterFirstPicture(presses.goOn, 300);
}
