import { NavigationContext } from "@react-navigation/native";
import { useContext, useEffect } from "react";
import { onBack } from "@/platform/back";
import { useStableCallback } from "../hooks/useStableCallback";
import { useNoSwipeBack } from "./useNoSwipeBack";

/** Handles the phone's back button while the screen has the focus. Without a handler the button goes back as usual. */
export function useBack(handler?: () => void) {
  const navigation = useContext(NavigationContext);

  const handle = useStableCallback(() => {
    if (!handler || navigation?.isFocused() === false) return false;
    handler();
    return true;
  });

  useEffect(() => onBack(() => !!handle()), []);
  // The iOS swipe can only go back to the screen below.
  useNoSwipeBack(!!handler);
}
