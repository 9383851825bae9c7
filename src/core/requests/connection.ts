let isLost = false;
/** Whether the socket has reported a connection since the last answer to a request. */
let hasHeard = false;
const listeners = new Set<() => void>();

/** The state of the connection, as requests and the socket have noticed it. */
export const connection = {
  noteLost: () => {
    isLost = true;
  },
  noteReached: () => {
    hasHeard = false;
    comeBack();
  },
  /**
   * The socket still works although a request has failed. This counts only once until a request is answered: if the
   * next one fails as well, the connection isn't the cause.
   */
  noteHeard: () => {
    if (!isLost || hasHeard) return;
    hasHeard = true;
    comeBack();
  },
  /** Calls the listener whenever the connection is back. */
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
