/** A minimal event emitter. */
export function createSignal<Value>() {
  const listeners = new Set<(value: Value) => void>();
  return {
    /** Returns whether there was a listener. */
    send: (value: Value) => {
      const heard = listeners.size > 0;
      for (const listener of [...listeners]) listener(value);
      return heard;
    },
    on: (listener: (value: Value) => void) => {
      // A wrapper of its own, so that the same function can listen twice.
      const own = (value: Value) => listener(value);
      listeners.add(own);
      return () => {
        listeners.delete(own);
      };
    },
  };
}
