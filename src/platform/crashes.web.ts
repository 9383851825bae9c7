/*
 * Records the calls instead of reporting them, with an `Error` reduced to its name and message.
 */
import { record } from "./phone.web";

export const crashes: typeof import("./crashes").crashes = {
  setUser: async (id) => record("crashes", "setUser", id),
  record: (error) => {
    record("crashes", "record", error instanceof Error ? { name: error.name, message: error.message } : error);
  },
};
