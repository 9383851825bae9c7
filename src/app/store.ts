import { combineReducers, configureStore } from "@reduxjs/toolkit";
import { ErrorCatcherMiddleware } from "@/core/requests/errorCatcher";
import { emptyWithSession } from "@/core/session/sessionEnd";
import type { RootState } from "@/core/state";
import { supportChatEnd } from "@/data/messages/jivo";
import { wsMessagesMiddleware } from "./liveMessages";
import { rootReducers } from "./rootReducers";
import { keepSaved, restoreState } from "./savedState";

const reducer = emptyWithSession(combineReducers(rootReducers));

/** Objects of the HTTP client in the actions of failed requests. No slice stores them. */
const notPlainData = ["data", "response", "config", "request", "payload.response", "payload.config", "payload.request"];

export function createStore() {
  const store = configureStore({
    reducer,
    preloadedState: restoreState(reducer(undefined, { type: "start" })),
    // With thousands of records, checking the whole state after each action takes seconds.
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

// Type check: every slice that declares its key must be in `rootReducers`.
store.getState() satisfies RootState;
