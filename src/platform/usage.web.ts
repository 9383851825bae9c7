/*
 * Hands each usage call to `record` with its method name and arguments, and sends nothing itself.
 */
import { record } from "./phone.web";

export const usage: typeof import("./usage").usage = {
  setUser: (id) => record("usage", "setUser", id),
  setStore: (id) => record("usage", "setStore", id),
  screen: (name, seconds) => record("usage", "screen", name, seconds),
  event: (name, properties) => record("usage", "event", name, properties),
};
