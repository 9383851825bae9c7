import { createSignal } from "./signal";

let forgottenTimes = 0;

/** The phone's own dialogs lie above everything, even the entry code. What was asked before counts no more. */
export function forgetQuestions() {
  forgottenTimes++;
  questionsForgotten.send();
}

/** For dialogs that can be closed from here. */
export const questionsForgotten = createSignal<void>();

/** Hands on the answer to a question that is asked now, unless it is forgotten by then. */
export function whileAsked<Args extends unknown[]>(answer?: (...args: Args) => void) {
  const asked = forgottenTimes;
  return (...args: Args) => {
    if (asked === forgottenTimes) answer?.(...args);
  };
}
