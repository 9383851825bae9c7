import { createSignal } from "./signal";

const changed = createSignal<void>();
let isThere = true;
let waiting: (() => void)[] = [];

/**
 * Whether the app is in the foreground and unlocked. Anything that opens outside the app waits for that: after a slow answer
 * it could otherwise open over the lock screen.
 */
export const presence = {
  isThere: () => isThere,
  onChange: changed.on,
  begin: () => {
    isThere = true;
    changed.send();
    for (const goOn of waiting.splice(0)) goOn();
  },
  end: () => {
    isThere = false;
    changed.send();
  },
  wait: () => new Promise<void>((resolve) => (isThere ? resolve() : waiting.push(resolve))),
  /** Called at the end of a session: what waits must not open in the next one. */
  forgetWaiting: () => {
    waiting = [];
  },
};
