import type { Notice } from "./notices";
import { createSignal } from "./signal";

/** Taps on notices. One that comes while nobody listens, such as the one that starts the app, waits to be asked for. */
export function createNoticePresses() {
  const pressed = createSignal<Notice>();
  let waiting: Notice | undefined;
  return {
    arrived(notice: Notice) {
      if (!pressed.send(notice)) waiting = notice;
    },
    on: pressed.on,
    takeWaiting() {
      const notice = waiting;
      waiting = undefined;
      return notice;
    },
  };
}
