import { NavigationContext } from "@react-navigation/native";
import { use, useEffect } from "react";
import { connection } from "../requests/connection";
import { useStableCallback } from "./useStableCallback";

/** Makes up for what failed without a connection, as soon as there is one. What is out of sight does so once it is seen. */
export function useReconnection(isOffline: boolean, run: () => void) {
  const navigation = use(NavigationContext);
  const retry = useStableCallback(() => {
    if (navigation?.isFocused() ?? true) run();
  });
  useEffect(() => (isOffline ? connection.onReturn(retry) : undefined), [isOffline]);
}
