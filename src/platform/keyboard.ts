import { Keyboard, Platform } from "react-native";

// iOS sends events before the keyboard moves, Android only afterwards.
const [showEvent, hideEvent] =
  Platform.OS === "ios"
    ? (["keyboardWillShow", "keyboardWillHide"] as const)
    : (["keyboardDidShow", "keyboardDidHide"] as const);

export const keyboard = {
  hide: () => Keyboard.dismiss(),
  isShown: (): boolean => Keyboard.isVisible(),
  /** `top` is the distance from the top of the screen to the keyboard. */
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
