import { useIsFocused } from "@react-navigation/native";
import { useEffect } from "react";
import { onBack } from "@/platform/back";
import { useStableCallback } from "./useStableCallback";

/** What the phone's back button does while the screen is the one in front. */
export function useBack(handler: () => void) {
  const isFocused = useIsFocused();
  const handle = useStableCallback(handler);

  useEffect(() => {
    if (!isFocused) return;
    return onBack(() => {
      handle();
      return true;
    });
  }, [isFocused]);
}
