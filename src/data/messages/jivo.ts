import { createListenerMiddleware, createSlice, type PayloadAction } from "@reduxjs/toolkit";
import { logout } from "@/core/session/session";
import { supportChat } from "@/platform/supportChat";

interface JivoState {
  /** The support chat knows who the user is. */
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

/** Ends the support chat with the session: the next user must not read on. */
export const { middleware: supportChatEnd } = listener;
