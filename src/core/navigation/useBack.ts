import { NavigationContext } from "@react-navigation/native";
import { useContext, useEffect } from "react";
import { onBack } from "@/platform/back";
import { useStableCallback } from "../hooks/useStableCallback";
import { useNoSwipeBack } from "./useNoSwipeBack";

/** What the phone's back button does while the screen is the one in front; without a handler it goes back as ever. */
export function useBack(handler?: () => void) {
  const navigation = useContext(NavigationContext);

  const handle = useStableCallback(() => {
    if (!handler || navigation?.isFocused() === false) return false;
    handler();
    return true;
  });

  useEffect(() => onBack(() => !!handle()), []);
  // An iPhone's swipe knows no other way than back to the screen below.
  useNoSwipeBack(!!handler);
}
