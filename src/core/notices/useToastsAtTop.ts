import { NavigationContext } from "@react-navigation/native";
import { use, useEffect } from "react";
import { keepToastsOffBottom } from "./toast";

/** Shows toasts at the top while the screen has the focus, so that they don't cover its bottom. */
export function useToastsAtTop(isNeeded = true) {
  // Undefined in a sheet: sheets are rendered outside the screens.
  const navigation = use(NavigationContext);
  useEffect(
    () => (isNeeded ? keepToastsOffBottom(() => navigation?.isFocused() ?? true) : undefined),
    [isNeeded, navigation],
  );
}
