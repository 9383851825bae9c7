import { useEffect, useRef, useState } from "react";
import { useOnSight } from "../navigation/useOnSight";
import { connection } from "../requests/connection";

/** Milliseconds before the second retry. The pause doubles each time, up to `LONGEST_PAUSE`. */
const FIRST_PAUSE = 3000;
const LONGEST_PAUSE = 60_000;
/** After so many milliseconds without a failure, the next retry comes without a pause again. */
const CALM = 10_000;

/**
 * Retries what failed offline once there is a connection, or when the component is next in sight. Any answered request
 * counts as a connection, but this load may keep failing: its retries become less and less frequent. While it
 * `isLoading`, no other retry is planned.
 */
export function useReconnection(isOffline: boolean, run: () => void, isLoading = false) {
  const [isDue, setDue] = useState(false);
  const pause = useRef(0);

  useEffect(() => {
    if (isOffline) return;
    setDue(false);
    const calm = setTimeout(() => {
      pause.current = 0;
    }, CALM);
    return () => clearTimeout(calm);
  }, [isOffline]);

  useEffect(() => {
    if (!isOffline || isDue || isLoading) return;
    let timer: ReturnType<typeof setTimeout>;
    const stop = connection.onReturn(() => {
      stop();
      timer = setTimeout(() => setDue(true), pause.current);
    });
    return () => {
      stop();
      clearTimeout(timer);
    };
  }, [isOffline, isDue, isLoading]);

  useOnSight(() => {
    if (!isDue) return;
    setDue(false);
    pause.current = Math.min(pause.current * 2 || FIRST_PAUSE, LONGEST_PAUSE);
    connection.retry(run);
  }, isDue);
}
