import { useIsFocused } from "@react-navigation/native";
import { useEffect } from "react";
import { keepToastsOffBottom } from "../toast";

/** For what the user needs at the bottom of a screen: while that is in front, toasts don't lie over it. */
export function useToastsAtTop() {
  const isFocused = useIsFocused();
  useEffect(() => (isFocused ? keepToastsOffBottom() : undefined), [isFocused]);
}
