import { useSyncExternalStore } from "react";
import { createSignal } from "@/platform/signal";

const outdated = createSignal<void>();
let count = 0;

/**
 * To be called when loaded data may be outdated: the user is back after an absence, a notification reports a change, or it
 * is unknown whether a change was made.
 */
export function noteOutdated() {
  count++;
  outdated.send();
}

/** Grows with each `noteOutdated`. If it has grown since a load was sent, the answer may be outdated. */
export const newsCount = () => count;

/** The same for components. When it grows they load their data again, as soon as they are in sight. */
export const useOutdated = () => useSyncExternalStore(outdated.on, newsCount);
