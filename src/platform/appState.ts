import { AppState } from "react-native";

export const appState = {
  /** Also at the start: a push may wake the closed app unseen. */
  isAway: (): boolean => AppState.currentState === "background",
  /** The app comes to the front, leaves it, or is covered for a moment by something of the phone's. */
  onChange(listener: (state: "active" | "background" | "inactive") => void) {
    const subscription = AppState.addEventListener("change", (state) => {
      if (state === "active" || state === "background" || state === "inactive") listener(state);
    });
    return () => subscription.remove();
  },
};
