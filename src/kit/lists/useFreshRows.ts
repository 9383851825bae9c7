import { useRef } from "react";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { useOnSight } from "@/core/navigation/useOnSight";
import { useOutdated } from "@/core/requests/outdated";

/**
 * Loads a list again when the user has come back after a while: at once if it is in sight, else as soon as it is. Who has
 * scrolled keeps rows and place until they are back at the top. Gives what hears how far down the list is.
 */
export function useFreshRows(load: () => void) {
  const returns = useOutdated();
  const loaded = useRef(returns);
  const offset = useRef(0);

  const refresh = () => {
    if (loaded.current === returns || offset.current > 0) return;
    loaded.current = returns;
    load();
  };
  useOnSight(refresh, returns);

  return useStableCallback((y: number) => {
    offset.current = y;
    refresh();
  });
}
