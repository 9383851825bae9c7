import type { Reducer } from "@reduxjs/toolkit";
import type { RootState } from "../state";
import { logout } from "./session";

/** The slices that are kept after a session and saved on the phone. All others belong to one user in one store. */
export const lasting: (keyof RootState)[] = ["credentials", "accounts", "mobileClients", "localSettings", "presets"];

/** Kept as well, but not saved on the phone. The keys in it name the user and the store. */
const waiting: (keyof RootState)[] = ["drafts"];

/** Resets all other slices on `logout`, so that none has to handle it. Only `loginData` handles `logout` itself. */
export const emptyWithSession =
  (reducer: Reducer<RootState>): Reducer<RootState> =>
  (state, action) => {
    if (!state || !logout.match(action)) return reducer(state, action);
    const kept = [...lasting, ...waiting, "loginData" as const].filter((name) => name in state);
    return reducer(Object.fromEntries(kept.map((name) => [name, state[name]])) as unknown as RootState, action);
  };
