/*
 * Replaces Firebase in the browser: tokens come from the simulated phone's state, messages and
 * token changes from its signals.
 */
import { atStart, backgroundHandler, messageArrived, pushTokenChanged, record, traits } from "./phone.web";

export const push: typeof import("./push").push = {
  getToken: async () => traits.pushToken ?? undefined,
  onTokenRefresh: (listener) => pushTokenChanged.on(listener),
  getApnsToken: async () => (atStart.os === "ios" ? "apns-token-of-this-browser" : undefined),
  requestPermission: async () => record("push", "requestPermission"),
  onMessage: (listener) => messageArrived.on(listener),
  setBackgroundHandler: (handler) => {
    // Only one handler is held: a later one replaces it.
    backgroundHandler.current = handler;
  },
};
