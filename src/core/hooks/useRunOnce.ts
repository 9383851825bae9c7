import { useRef, useState } from "react";
import { useStableCallback } from "./useStableCallback";

/**
 * Returns whether a task is running, and a function that runs one. A task whose name is still running isn't started
 * again, so a second tap does nothing. Failed requests need no handling: the user has seen the error.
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
