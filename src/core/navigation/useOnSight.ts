import { NavigationContext } from "@react-navigation/native";
import { useContext, useEffect } from "react";
import { useStableCallback } from "../hooks/useStableCallback";

/**
 * Runs on each focus of the screen and, while the screen has the focus, on each new `reason`. Outside a screen it runs on
 * mount and on each new `reason`.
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
