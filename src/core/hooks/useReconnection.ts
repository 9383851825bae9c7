import { useEffect, useRef, useState } from "react";
import { useOnSight } from "../navigation/useOnSight";
import { connection } from "../requests/connection";

/** Milliseconds between the second and the third try, and the most that any two are apart. */
const FIRST_PAUSE = 3000;
const LONGEST_PAUSE = 60_000;
/** What has worked for so long starts again without a pause. */
const CALM = 10_000;

/**
 * Makes up for what failed without a connection, as soon as there is one. What is out of sight does so once it is seen. A
 * load can fail for ever while others succeed, each of which counts as a connection: it waits longer each time.
 */
export function useReconnection(isOffline: boolean, run: () => void) {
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
    if (!isOffline || isDue) return;
    let timer: ReturnType<typeof setTimeout>;
    const stop = connection.onReturn(() => {
      stop();
      timer = setTimeout(() => setDue(true), pause.current);
    });
    return () => {
      stop();
      clearTimeout(timer);
    };
  }, [isOffline, isDue]);

  useOnSight(() => {
    if (!isDue) return;
    setDue(false);
    pause.current = Math.min(pause.current * 2 || FIRST_PAUSE, LONGEST_PAUSE);
    run();
  }, isDue);
}
