import type { Query } from "@/core/requests/query";
import { asList, createThunk } from "@/core/requests/requests";

/**
 * Loads the newest records of a kind, or those that a text `q` finds. After a lost answer a form looks there for its new
 * record. No list shows them.
 */
export const createNewest = <Item>(kind: string, url: string, params?: Query) =>
  createThunk<Query | undefined, Item[]>(
    `newest/${kind}`,
    (query) => ({
      url,
      about: kind,
      params: { page: 1, ...params, ...query },
      meta: { skipToast: true },
    }),
    asList,
  )[0];
