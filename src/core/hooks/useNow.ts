import { useSyncExternalStore } from "react";
import { appState } from "@/platform/appState";
import { createSignal } from "@/platform/signal";

const tick = createSignal<void>();

/**
 * The result of `read`, which depends on the present time, such as a text or a colour. The component renders again when
 * it changes. With `dayjs()` alone it wouldn't: the React compiler caches the result while the record stays the same.
 */
export const useNow = <Value extends string | number | boolean | null | undefined>(read: () => Value): Value =>
  useSyncExternalStore(tick.on, read);

/** Updates all `useNow` every minute, and when the user comes back to the app. Returns a function that ends it. */
export function watchTime() {
  const timer = setInterval(tick.send, 60_000);
  const stop = appState.onChange(() => tick.send());
  return () => {
    clearInterval(timer);
    stop();
  };
}
