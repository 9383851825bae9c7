let isLost = false;
/** The socket was believed since the last answer. */
let hasHeard = false;
const listeners = new Set<() => void>();

/** What requests and the socket have found out. */
export const connection = {
  noteLost: () => {
    isLost = true;
  },
  noteReached: () => {
    hasHeard = false;
    comeBack();
  },
  /** The socket has outlived what a request has not. That counts once: if the next one fails as well, it is not for want of a connection. */
  noteHeard: () => {
    if (!isLost || hasHeard) return;
    hasHeard = true;
    comeBack();
  },
  /** Calls each time something gets through again. */
  onReturn: (listener: () => void) => {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
  untilReturn: () =>
    new Promise<void>((resolve) => {
      const stop = connection.onReturn(() => {
        stop();
        resolve();
      });
    }),
};

function comeBack() {
  if (!isLost) return;
  isLost = false;
  for (const listener of [...listeners]) listener();
}
