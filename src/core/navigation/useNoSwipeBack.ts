import { NavigationContext, type NavigationProp, type ParamListBase } from "@react-navigation/native";
import { useContext, useEffect } from "react";
import { Platform } from "react-native";

/** How many components of a screen disable its swipe. */
const keepers = new WeakMap<NavigationProp<ParamListBase>, number>();

/** Disables the iOS swipe back from the left edge while `isKept`. */
export function useNoSwipeBack(isKept = true) {
  const navigation = useContext(NavigationContext);

  useEffect(() => {
    if (!isKept || Platform.OS !== "ios") return;
    const count = (change: number) => {
      // On a stack's first screen, the swipe removes the screen that holds the stack.
      for (let screen = navigation; screen; screen = screen.getParent()) {
        const number = (keepers.get(screen) ?? 0) + change;
        keepers.set(screen, number);
        if (screen.getState().type === "stack") screen.setOptions({ gestureEnabled: number === 0 });
      }
    };
    count(1);
    return () => count(-1);
  }, [isKept, navigation]);
}
