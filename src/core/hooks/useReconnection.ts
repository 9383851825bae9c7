import { useEffect, useState } from "react";
import { useOnSight } from "../navigation/useOnSight";
import { connection } from "../requests/connection";

/** Makes up for what failed without a connection, as soon as there is one. What is out of sight does so once it is seen. */
export function useReconnection(isOffline: boolean, run: () => void) {
  const [isDue, setDue] = useState(false);
  useEffect(() => {
    if (isOffline) return connection.onReturn(() => setDue(true));
    setDue(false);
  }, [isOffline]);
  useOnSight(() => {
    if (!isDue) return;
    setDue(false);
    run();
  }, isDue);
}
