import { createContext, use, useState } from "react";

/** Whether another screen is in front of this one. */
export const Covered = createContext(false);

/**
 * Keeps a list that is covered as it was seen last: rows out of sight would take longer to be measured than all else that an
 * answer changes.
 */
export function useWhileSeen<List>(list: List): List {
  const isKept = use(Covered);
  const [kept, setKept] = useState<List>();
  if (isKept && !kept) setKept(list);
  if (!isKept && kept) setKept(undefined);
  return (isKept && kept) || list;
}
