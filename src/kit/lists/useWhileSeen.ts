import { createContext, use, useState } from "react";
import { Platform } from "react-native";

/** Whether another screen is in front of this one. */
export const Covered = createContext(false);

/**
 * Keeps a list that is covered as it was seen last: browsers take longer to measure rows out of sight than for all else that
 * an answer changes. A phone's swipe back shows the list before it is in front, so there it keeps up.
 */
export function useWhileSeen<List>(list: List): List {
  const isKept = use(Covered) && Platform.OS === "web";
  const [kept, setKept] = useState<List>();
  if (isKept && !kept) setKept(list);
  if (!isKept && kept) setKept(undefined);
  return (isKept && kept) || list;
}
