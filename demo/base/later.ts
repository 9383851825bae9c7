import { state } from "./state";
import type { Store } from "./store";

/** A timeout that does nothing if the services were reset meanwhile. */
export function later(store: Store, milliseconds: number, act: () => void) {
  setTimeout(() => {
    if (Object.values(state.stores).includes(store)) act();
  }, milliseconds).unref();
}
