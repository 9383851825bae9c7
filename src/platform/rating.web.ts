/*
 * Records the request and gives the result set in `traits`.
 */
import { record, traits } from "./phone.web";

export const rating: typeof import("./rating").rating = {
  ask: async () => {
    record("rating", "ask");
    return traits.rating;
  },
};
