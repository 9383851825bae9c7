import { NavigationContext } from "@react-navigation/native";
import { useContext, useEffect } from "react";
import { useStableCallback } from "../hooks/useStableCallback";

/**
 * Runs each time the screen comes into sight and, while it is, for each new `reason`. What stands outside of screens is
 * always in sight.
 */
export function useOnSight(run: () => void, reason?: unknown) {
  const navigation = useContext(NavigationContext);
  const see = useStableCallback(run);

  useEffect(() => {
    if (!navigation) return see();
    let isInSight = false;
    const enter = () => {
      if (!isInSight) see();
      isInSight = true;
    };
    if (navigation.isFocused()) enter();
    const endings = [
      navigation.addListener("focus", enter),
      navigation.addListener("blur", () => {
        isInSight = false;
      }),
    ];
    return () => {
      for (const end of endings) end();
    };
  }, [navigation, reason]);
}
