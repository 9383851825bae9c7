import { attempt } from "./attempt";

/** Plain local storage: the browser build is for development and tests. It may be full, or forbidden altogether. */
export const storage: typeof import("./storage").storage = {
  read: (key) => attempt(() => localStorage.getItem(key)) ?? undefined,
  write: (key, text) => {
    attempt(() => localStorage.setItem(key, text));
  },
  remove: (key) => {
    attempt(() => localStorage.removeItem(key));
  },
};
