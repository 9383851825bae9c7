import type { View } from "react-native";

let areStopped = false;

/** Ignores presses for a while, but not scrolling and typing. */
export const presses = {
  stop: (_view?: View | null) => {
    areStopped = true;
  },
  goOn: () => {
    areStopped = false;
  },
  /** Wraps a press handler so that it is ignored while presses are stopped. */
  heed:
    <Args extends unknown[]>(handler: (...args: Args) => void) =>
    (...args: Args) => {
      if (!areStopped) handler(...args);
    },
};
