import { createSignal } from "./signal";

let forgottenTimes = 0;

/** Called on lock and sign-out. The phone's own dialogs stay open above the lock screen, so their answers are ignored. */
export function forgetQuestions() {
  forgottenTimes++;
  questionsForgotten.send();
}

/** Tells those who wait for an answer that none will come. */
export const questionsForgotten = createSignal<void>();

/** Wraps the answer to a dialog that opens now, so that it does nothing after `forgetQuestions`. */
export function whileAsked<Args extends unknown[]>(answer?: (...args: Args) => void) {
  const asked = forgottenTimes;
  return (...args: Args) => {
    if (asked === forgottenTimes) answer?.(...args);
  };
}
