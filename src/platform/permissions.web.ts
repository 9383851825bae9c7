/*
 * Answers from the simulated phone's traits; a permission not listed there counts as granted.
 */
import { atStart, record, traits } from "./phone.web";

export const permissions: typeof import("./permissions").permissions = {
  request: async (name) => {
    if (atStart.os === "ios") return true;
    record("permissions", "request", name);
    return traits.permissions[name] ?? true;
  },
};
