import { createSignal } from "./signal";

/** What comes from outside and starts the app, or opens it: while nobody listens, the last one waits to be asked for. */
export function createArrivals<Value>() {
  const arrived = createSignal<Value>();
  let waiting: Value | undefined;
  return {
    arrived(value: Value) {
      if (!arrived.send(value)) waiting = value;
    },
    on: arrived.on,
    takeWaiting() {
      const value = waiting;
      waiting = undefined;
      return value;
    },
  };
}
