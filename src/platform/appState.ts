import { AppState, Platform } from "react-native";

export const appState = {
  /** Whether the app runs in the background: iOS starts it there for a push, Android runs only the push handler. */
  isUnseen: (): boolean => Platform.OS === "ios" && AppState.currentState === "background",
  /** "inactive" is sent on iOS while a system dialog or the app switcher covers the app. */
  onChange(listener: (state: "active" | "background" | "inactive") => void) {
    const subscription = AppState.addEventListener("change", (state) => {
      if (state === "active" || state === "background" || state === "inactive") listener(state);
    });
    return () => subscription.remove();
  },
};
