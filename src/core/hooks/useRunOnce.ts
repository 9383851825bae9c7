import { useRef, useState } from "react";
import { useStableCallback } from "./useStableCallback";

/**
 * Says whether something is running, and runs more. What runs already, by its name, is not begun a second time: a second
 * tap does nothing. Failures of requests need no handling, the user has been told of them.
 */
export function useRunOnce() {
  const running = useRef(new Set<string | number>());
  const [isRunning, setRunning] = useState(false);

  const runOnce = useStableCallback((task: () => Promise<unknown>, name: string | number = "") => {
    if (running.current.has(name)) return;
    running.current.add(name);
    setRunning(true);
    const end = (failure?: unknown) => {
      running.current.delete(name);
      setRunning(running.current.size > 0);
      if (failure instanceof Error) throw failure;
    };
    task().then(() => end(), end);
  });

  return [isRunning, runOnce] as const;
}
