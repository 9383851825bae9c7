import { createSignal } from "./signal";

/** Links and notifications that start or open the app. The last one that came without a listener waits for `takeWaiting`. */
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
