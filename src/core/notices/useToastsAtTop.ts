import { NavigationContext } from "@react-navigation/native";
import { use, useEffect } from "react";
import { keepToastsOffBottom } from "./toast";

/** While the screen is in sight, toasts leave what it needs at its bottom free. */
export function useToastsAtTop(isNeeded = true) {
  // In a sheet there is none: it belongs to no screen.
  const navigation = use(NavigationContext);
  useEffect(
    () => (isNeeded ? keepToastsOffBottom(() => navigation?.isFocused() ?? true) : undefined),
    [isNeeded, navigation],
  );
}
