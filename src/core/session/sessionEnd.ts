import type { Reducer } from "@reduxjs/toolkit";
import type { RootState } from "../state";
import { logout } from "./session";

/** What outlasts a session. All else belongs to one user in one store. */
export const lasting: (keyof RootState)[] = ["credentials", "accounts", "mobileClients", "localSettings", "presets"];

/** What this phone keeps as well until the app ends. Its names say whose it is, and in which store. */
const waiting: (keyof RootState)[] = ["drafts"];

/** Empties the rest when a session ends, so that no slice has to think of it. `loginData` knows itself what comes next. */
export const emptyWithSession =
  (reducer: Reducer<RootState>): Reducer<RootState> =>
  (state, action) => {
    if (!state || !logout.match(action)) return reducer(state, action);
    const kept = [...lasting, ...waiting, "loginData" as const].filter((name) => name in state);
    return reducer(Object.fromEntries(kept.map((name) => [name, state[name]])) as unknown as RootState, action);
  };
