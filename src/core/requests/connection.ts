let isLost = false;
const listeners = new Set<() => void>();

/** What requests and the socket have found out. */
export const connection = {
  noteLost: () => {
    isLost = true;
  },
  noteReached: () => {
    if (!isLost) return;
    isLost = false;
    for (const listener of [...listeners]) listener();
  },
  /** Calls each time something gets through again. */
  onReturn: (listener: () => void) => {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
};
