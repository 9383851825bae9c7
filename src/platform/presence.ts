let isThere = true;
let waiting: (() => void)[] = [];

/**
 * Whether the user is in the app: in front of it, and behind the entry code. What opens outside the app would lie above
 * the code, so after a slow answer it waits until then.
 */
export const presence = {
  begin: () => {
    isThere = true;
    for (const goOn of waiting.splice(0)) goOn();
  },
  end: () => {
    isThere = false;
  },
  wait: () => new Promise<void>((resolve) => (isThere ? resolve() : waiting.push(resolve))),
  /** Nothing of an ended session opens in the next one. */
  forgetWaiting: () => {
    waiting = [];
  },
};
