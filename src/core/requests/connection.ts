/** Whether the socket has reported a connection since the last answered request. */
let hasHeard = false;
const listeners = new Set<() => void>();

/** Tells those whose request got no answer when there is a connection again, as other requests and the socket notice it. */
export const connection = {
  /** A request was answered, or the socket has opened. */
  noteReached: () => {
    hasHeard = false;
    tell();
  },
  /**
   * The socket still works although a request has failed. This counts only once until a request is answered: if the
   * next one fails as well, the connection isn't the cause.
   */
  noteHeard: () => {
    if (hasHeard || !listeners.size) return;
    hasHeard = true;
    tell();
  },
  /** To be called after a failure. Calls the listener at every sign of a connection from then on. */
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

function tell() {
  for (const listener of [...listeners]) listener();
}
