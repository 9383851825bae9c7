import { useSyncExternalStore } from "react";
import { createSignal } from "@/platform/signal";

const outdated = createSignal<void>();
let count = 0;

/** What was loaded may be old: the user is back after a while, a notice tells news, or nobody knows whether a change was made. */
export function noteOutdated() {
  count++;
  outdated.send();
}

/** Grows with each `noteOutdated`: a load that began at another count may not know the news. */
export const newsCount = () => count;

/** The same for components: what is in sight can load itself again, and all else once it is seen. */
export const useOutdated = () => useSyncExternalStore(outdated.on, newsCount);
