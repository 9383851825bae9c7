import { Keyboard, Platform } from "react-native";

// An iPhone tells before the keyboard moves, Android only afterwards.
const [showEvent, hideEvent] =
  Platform.OS === "ios"
    ? (["keyboardWillShow", "keyboardWillHide"] as const)
    : (["keyboardDidShow", "keyboardDidHide"] as const);

export const keyboard = {
  hide: () => Keyboard.dismiss(),
  isShown: (): boolean => Keyboard.isVisible(),
  /** Tells whether the keyboard is shown, and how far down the screen it begins. */
  onChange(listener: (isShown: boolean, top: number) => void) {
    const subscriptions = [
      Keyboard.addListener(showEvent, ({ endCoordinates }) => listener(true, endCoordinates.screenY || Infinity)),
      Keyboard.addListener(hideEvent, () => listener(false, Infinity)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  },
};
