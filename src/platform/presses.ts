import type { View } from "react-native";

let areStopped = false;

/** Makes the app deaf to presses for a while. Scrolling and typing go on. */
export const presses = {
  stop: (_view?: View | null) => {
    areStopped = true;
  },
  goOn: () => {
    areStopped = false;
  },
  /** Goes around the handler of whatever takes presses. */
  heed:
    <Args extends unknown[]>(handler: (...args: Args) => void) =>
    (...args: Args) => {
      if (!areStopped) handler(...args);
    },
};
