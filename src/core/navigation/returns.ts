import { useSyncExternalStore } from "react";
import { createSignal } from "@/platform/signal";

const returned = createSignal<void>();
let count = 0;

/** The user is back after a while: what was loaded is old. */
export function noteReturn() {
  count++;
  returned.send();
}

/** Grows with every return after a while, so that what is in sight can load itself again. */
export const useReturns = () => useSyncExternalStore(returned.on, () => count);
