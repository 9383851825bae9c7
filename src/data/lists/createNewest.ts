import type { Query } from "@/core/query";
import { createThunk } from "@/core/requests";

/** Asks for the newest records of a kind, for a form to find the one whose answer was lost. No list takes them. */
export const createNewest = <Item>(kind: string, url: string, params?: Query) =>
  createThunk<void, Item[]>(`newest/${kind}`, () => ({
    url,
    about: kind,
    params: { page: 1, ...params },
    meta: { skipToast: true },
  }))[0];
