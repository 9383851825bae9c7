import { createListenerMiddleware, createSlice, type PayloadAction } from "@reduxjs/toolkit";
import { logout } from "@/core/session/session";
import { supportChat } from "@/platform/supportChat";

interface JivoState {
  /** The user's name and contacts were passed to the support chat. */
  initialized: boolean;
  messagesUnread: boolean;
}

declare module "@/core/state" {
  interface RootState {
    jivo: JivoState;
  }
}

const initialState: JivoState = { initialized: false, messagesUnread: false };

const slice = createSlice({
  name: "jivo",
  initialState,
  reducers: {
    setInitialized(state, { payload }: PayloadAction<boolean>) {
      state.initialized = payload;
    },
    setMessagesUnread(state, { payload }: PayloadAction<boolean>) {
      state.messagesUnread = payload;
    },
  },
});

export const { reducer: jivo } = slice;
export const { setInitialized, setMessagesUnread } = slice.actions;

const listener = createListenerMiddleware();

listener.startListening({
  actionCreator: logout,
  effect: () => supportChat.stop(),
});

/** Closes the support chat when the session ends, so that the next user can't read it. */
export const { middleware: supportChatEnd } = listener;
