import { attempt } from "./attempt";

/** Unencrypted localStorage, which throws if it is full or blocked: the browser build is for development and tests. */
export const storage: typeof import("./storage").storage = {
  read: (key) => attempt(() => localStorage.getItem(key)) ?? undefined,
  write: (key, text) => {
    attempt(() => localStorage.setItem(key, text));
  },
  remove: (key) => {
    attempt(() => localStorage.removeItem(key));
  },
};
