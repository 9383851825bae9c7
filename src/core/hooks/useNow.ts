import { useSyncExternalStore } from "react";
import { appState } from "@/platform/appState";
import { createSignal } from "@/platform/signal";

const tick = createSignal<void>();

/**
 * What `read` makes of the present time, such as a text or a colour. The component renders again once that differs. With
 * `dayjs()` alone it wouldn't: the React compiler keeps the result for as long as the record stays the same.
 */
export const useNow = <Value extends string | number | boolean | null | undefined>(read: () => Value): Value =>
  useSyncExternalStore(tick.on, read);

/** Keeps all `useNow` up to date: every minute, and when the user comes back to the app. Gives what ends it. */
export function watchTime() {
  const timer = setInterval(tick.send, 60_000);
  const stop = appState.onChange(() => tick.send());
  return () => {
    clearInterval(timer);
    stop();
  };
}
