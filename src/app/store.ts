import { combineReducers, configureStore } from "@reduxjs/toolkit";
import { ErrorCatcherMiddleware } from "@/core/requests/errorCatcher";
import { emptyWithSession } from "@/core/session/sessionEnd";
import type { RootState } from "@/core/state";
import { supportChatEnd } from "@/data/messages/jivo";
import { wsMessagesMiddleware } from "./liveMessages";
import { rootReducers } from "./rootReducers";
import { keepSaved, restoreState } from "./savedState";

const reducer = emptyWithSession(combineReducers(rootReducers));

/** Answers, settings and objects of the HTTP client travel with a failed request but reach no slice. */
const notPlainData = ["data", "response", "config", "request", "payload.response", "payload.config", "payload.request"];

export function createStore() {
  const store = configureStore({
    reducer,
    preloadedState: restoreState(reducer(undefined, { type: "start" })),
    // Comparing the whole state after every action takes seconds with thousands of records.
    middleware: (getDefault) =>
      getDefault({
        serializableCheck: { ignoredActionPaths: notPlainData, ignoreState: true },
        immutableCheck: false,
      }).concat(wsMessagesMiddleware, ErrorCatcherMiddleware, supportChatEnd),
    devTools: false,
  });
  keepSaved(store);
  return store;
}

export const store = createStore();

// What the slices declare and what the store holds must be the same.
store.getState() satisfies RootState;
