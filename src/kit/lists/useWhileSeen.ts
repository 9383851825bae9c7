import { createContext, use, useState } from "react";

/** Whether another screen is in front of this one. */
export const Covered = createContext(false);

/**
 * Returns the last visible state of a list while another screen covers it. Rendering and measuring hidden rows would
 * take longer than everything else that an answer changes.
 */
export function useWhileSeen<List>(list: List): List {
  const isKept = use(Covered);
  const [kept, setKept] = useState<List>();
  if (isKept && !kept) setKept(list);
  if (!isKept && kept) setKept(undefined);
  return (isKept && kept) || list;
}
