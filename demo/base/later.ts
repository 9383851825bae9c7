import { state } from "./state";
import type { Store } from "./store";

/** Does something after a moment, unless the services were reset meanwhile. */
export function later(store: Store, milliseconds: number, act: () => void) {
  setTimeout(() => {
    if (Object.values(state.stores).includes(store)) act();
  }, milliseconds).unref();
}
