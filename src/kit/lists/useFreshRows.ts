import { useRef } from "react";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { useOnSight } from "@/core/navigation/useOnSight";
import { useOutdated } from "@/core/requests/outdated";

/**
 * Loads a list again after `noteOutdated`: at once if it is in sight, otherwise when it comes into sight. If it is
 * scrolled down, it keeps its rows until it is back at the top. Returns a function to call with the scroll offset.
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
