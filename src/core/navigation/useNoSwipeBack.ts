import { NavigationContext, type NavigationProp, type ParamListBase } from "@react-navigation/native";
import { useContext, useEffect } from "react";
import { Platform } from "react-native";

/** How many of its parts want to keep a screen. */
const keepers = new WeakMap<NavigationProp<ParamListBase>, number>();

/** While `isKept`, an iPhone's swipe from the left edge doesn't take the screen away. */
export function useNoSwipeBack(isKept = true) {
  const navigation = useContext(NavigationContext);

  useEffect(() => {
    if (!isKept || Platform.OS !== "ios") return;
    const count = (change: number) => {
      // The first screen of a stack goes with the one that holds the stack.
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
