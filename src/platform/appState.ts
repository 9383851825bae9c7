import { AppState, Platform } from "react-native";

export const appState = {
  /** A push starts an iPhone's closed app out of sight. On Android it runs only what handles it. */
  isUnseen: (): boolean => Platform.OS === "ios" && AppState.currentState === "background",
  /** The app comes to the front, leaves it, or is covered for a moment by something of the phone's. */
  onChange(listener: (state: "active" | "background" | "inactive") => void) {
    const subscription = AppState.addEventListener("change", (state) => {
      if (state === "active" || state === "background" || state === "inactive") listener(state);
    });
    return () => subscription.remove();
  },
};
