import {
  createEntityAdapter,
  createSelector,
  createSlice,
  type EntityState,
  isAnyOf,
  type PayloadAction,
} from "@reduxjs/toolkit";
import { MESSENGERS_DOMAIN } from "@/core/addresses";
import { FORBIDDEN } from "@/core/httpStatus";
import type { Query } from "@/core/query";
import { createMessengersThunk, createThunk } from "@/core/requests";
import { checkAuthorizationFailure, logout } from "@/core/session";
import { getMessengersTokenThunk } from "@/core/signIn";
import type { CompoundAction, RootState } from "@/core/state";
import { files } from "@/platform/files";
import { createSide } from "../lists/pagedList";
import type { BlobDescription, Chat, ChatClient, DirectUpload, Message, MessengerChannel } from "./chat";

/** A page of chats: found by a text `q`, or chosen by the dialogs filter. Their clients have to be asked for next. */
export const [getLastChats, getLastChatsThunk] = createMessengersThunk<
  Query & { page: number; q?: string | null },
  Chat[]
>("index/chats", (query) => ({ url: "~chats/last", params: query }));

export const [getChat, getChatThunk] = createMessengersThunk<Chat["id"], Chat>("show/chats", (id) => ({
  url: "~chats",
  params: { id },
}));

export const [getChatsByOrder] = createMessengersThunk<number, Pick<Chat, "id" | "handle">[]>(
  "index/chatsByOrder",
  (order_id) => ({ url: "~chats.json", params: { order_id } }),
);

export const [deleteChat, deleteChatThunk] = createMessengersThunk<Chat["id"]>("delete/chats", (id) => ({
  url: "~chats/archive",
  method: "POST",
  data: { id },
}));

/** A page of a chat's messages, newest first. */
export const [getMessages, getMessagesThunk] = createMessengersThunk<{ id: Chat["id"]; page: number }, Message[]>(
  "index/messages",
  (query) => ({ url: "~chats/messages", params: query }),
);

/** The message comes back over the web socket. */
export const [sendMessage] = createMessengersThunk<{ id: Chat["id"]; body: string; blob_ids: (string | number)[] }>(
  "create/messages",
  (message) => ({ url: "~chats/send_message", method: "POST", data: message }),
);

export const [resendMessage] = createMessengersThunk<{ id: Chat["id"]; message_id: Message["id"] }>(
  "resend/messages",
  (message) => ({ url: "~chats/messages/resend", method: "POST", data: message }),
);

export const [markMessagesAsReaded] = createMessengersThunk<Chat["id"]>("update/messages", (id) => ({
  url: "~chats/mark_messages_as_readed",
  method: "POST",
  params: { id },
}));

/** `result` is false when the customer has written nothing that could be unread. */
export const [markMessagesAsUnreaded] = createMessengersThunk<Chat["id"], { result?: boolean }>(
  "update/messages",
  (id) => ({ url: "~chats/mark_unread", method: "PUT", params: { id } }),
);

export const [getMessengersChannels, getMessengersChannelsThunk] = createMessengersThunk<
  void,
  { channels?: MessengerChannel[] | null; priority_channels?: MessengerChannel[] | null }
>("index/channels", () => ({ url: "~channels" }));

/** The store's clients behind the chats; sent after every page of chats, even without ids. */
export const [getClientsChatsInfo, getClientsChatsInfoThunk] = createThunk<ChatClient["id"][], ChatClient[]>(
  "index/chatsClients",
  (ids) => ({ url: "~mobile_chats/clients_by_ids.json", params: { client_ids: ids.join(",") } }),
);

export const [attachClientToChat, attachClientToChatThunk] = createThunk<{
  chat_id: Chat["id"];
  client_id: ChatClient["id"];
  name: string;
}>("attach/chatsClients", (link) => ({ url: "~mobile_chats/attach_client.json", method: "POST", data: link }));

/** Registers an attachment that is to be uploaded. */
export const [getUploadAttachmentUrl] = createThunk<BlobDescription, DirectUpload>(
  "show/uploadAttachmentUrl",
  (blob) => ({ url: `${MESSENGERS_DOMAIN}/rails/active_storage/direct_uploads`, method: "POST", data: { blob } }),
);

/** Sends a file where `getUploadAttachmentUrl` said. */
export const uploadAttachment =
  (url: string, headers: Record<string, string>, uri: string): CompoundAction<Promise<void>> =>
  () =>
    files.put(uri, url, headers);

const side = createSide<Chat>();
const browsed = side({ records: "chats", nextPage: "nextPage", lastPage: "lastPage" });
const found = side({
  records: "searchChats",
  nextPage: "searchNextPage",
  lastPage: "lastSearchPage",
  query: "currentQuery",
});

type ChatsState = typeof browsed.state &
  typeof found.state & {
    /** The first page of chats is loading, or its clients are. */
    refreshing: boolean;
    /** The web socket is open. */
    connected: boolean;
    /** There are unread chats. */
    badge: boolean;
    clients: EntityState<ChatClient, number>;
    /** By chat, newest first. */
    messages: Record<Chat["id"], Message[]>;
    /** The chat being read, to which the next two belong. */
    readChatId?: Chat["id"];
    nextChatPage: number;
    lastChatPage: boolean;
    channels: MessengerChannel[];
    /** The user has closed the notice about failed channels. */
    alertClosed: boolean;
    /** The user may not use chats. */
    noAccess: boolean;
  };

declare module "@/core/state" {
  interface RootState {
    messages: ChatsState;
  }
}

const clientsAdapter = createEntityAdapter<ChatClient>();

const initialState = (): ChatsState => ({
  ...browsed.initialState(),
  ...found.initialState(),
  refreshing: false,
  connected: false,
  badge: false,
  clients: clientsAdapter.getInitialState(),
  messages: {},
  nextChatPage: 1,
  lastChatPage: false,
  channels: [],
  alertClosed: false,
  noAccess: false,
});

const slice = createSlice({
  name: "messages",
  initialState,
  reducers: {
    addMessage: (state, { payload }: PayloadAction<Chat>) => mergeLiveMessage(state, payload),
    resetChats(state) {
      clientsAdapter.removeAll(state.clients);
      browsed.adapter.removeAll(state.chats);
    },
    resetSearchChats: (state) => found.reset(state),
    /** Comes before the messages of another chat are loaded. */
    lastChatPageReset(state) {
      state.lastChatPage = false;
      state.nextChatPage = 1;
    },
    setBadge(state, { payload }: PayloadAction<boolean>) {
      state.badge = payload;
    },
    wsConnected(state) {
      state.connected = true;
    },
    wsDisconnected(state) {
      state.connected = false;
    },
    setAlertClosed(state, { payload }: PayloadAction<boolean>) {
      state.alertClosed = payload;
    },
    changeChannelState(state, { payload }: PayloadAction<{ handle: string; action_type: string }>) {
      const { handle, action_type } = payload;
      const channel = state.channels.find((one) => one.handle === handle);
      if (!channel || !["activation", "deactivation"].includes(action_type)) return;
      Object.assign(channel, { activated: action_type === "activation", activated_before: true, archived: false });
    },
  },
  extraReducers: (builder) => {
    builder
      .addCase(getLastChatsThunk.pending, (state, { meta: { arg } }) => {
        (arg.q ? found : browsed).ask(state, arg);
        if (arg.page === 1) state.refreshing = true;
      })
      .addCase(getLastChatsThunk.fulfilled, (state, { payload, meta: { arg } }) => {
        if (arg.q) found.take(state, arg, payload, arg.q);
        else browsed.take(state, arg, payload);
        for (const { id } of payload) state.messages[id] ??= [];
      })
      .addCase(getChatThunk.fulfilled, (state, { payload }) => {
        if (!browsed.has(state, payload.id) && !found.has(state, payload.id)) browsed.add(state, payload);
        patchEverywhere(state, payload.id, payload);
      })
      .addCase(deleteChatThunk.fulfilled, (state, { meta: { arg } }) => {
        browsed.remove(state, arg);
        found.remove(state, arg);
      })
      .addCase(getMessagesThunk.pending, (state, { meta: { arg } }) => {
        state.readChatId = arg.id;
      })
      .addCase(getMessagesThunk.fulfilled, (state, { payload, meta: { arg } }) => {
        const { id, page } = arg;
        const loaded = page === 1 ? [] : (state.messages[id] ?? []);
        // A message that came meanwhile has moved the pages on by one.
        const isNew = (message: Message) => !loaded.some((one) => one.id === message.id);
        state.messages[id] = [...loaded, ...payload.filter(isNew)];
        if (id !== state.readChatId) return;
        state.nextChatPage = page + 1;
        state.lastChatPage = !payload.length;
      })
      .addCase(getClientsChatsInfoThunk.fulfilled, (state, { payload }) => {
        clientsAdapter.setMany(state.clients, payload);
        state.refreshing = false;
      })
      .addCase(attachClientToChatThunk.fulfilled, (state, { meta: { arg } }) => {
        const { chat_id, client_id, name } = arg;
        clientsAdapter.setOne(state.clients, { id: client_id, name, client_tag: null });
        patchEverywhere(state, chat_id, { client_ids: [client_id] });
      })
      .addCase(getMessengersChannelsThunk.fulfilled, (state, { payload }) => {
        state.channels = [...(payload.channels ?? []), ...(payload.priority_channels ?? [])];
      })
      .addCase(getMessengersTokenThunk.fulfilled, (state) => {
        state.noAccess = false;
      })
      .addCase(getMessengersTokenThunk.rejected, (state, { payload }) =>
        payload.response?.status === FORBIDDEN ? { ...initialState(), noAccess: true } : state,
      )
      .addCase(logout, initialState)
      .addCase(checkAuthorizationFailure, initialState)
      .addMatcher(isAnyOf(getLastChatsThunk.rejected, getClientsChatsInfoThunk.rejected), (state) => {
        state.refreshing = false;
      });
  },
});

export const { reducer: messages } = slice;
export const {
  addMessage,
  resetChats,
  resetSearchChats,
  lastChatPageReset,
  setBadge,
  wsConnected,
  wsDisconnected,
  setAlertClosed,
  changeChannelState,
} = slice.actions;

export const chatsSelectors = browsed.adapter.getSelectors((state: RootState) => state.messages.chats);
export const searchChatsSelectors = found.adapter.getSelectors((state: RootState) => state.messages.searchChats);
export const clientsSelectors = clientsAdapter.getSelectors((state: RootState) => state.messages.clients);

/** Each caller makes its own. */
export const createSelectorByChannelHandle = () =>
  createSelector(
    [(state: RootState) => state.messages.channels, (_: RootState, handle?: string) => handle],
    (channels, handle) => channels.find((channel) => channel.handle === handle),
  );

/** Puts a message of the web socket, new or changed, in its place. It comes first in its chat. */
function mergeLiveMessage(state: ChatsState, chat: Chat) {
  const loaded = state.messages[chat.id];
  const [message] = chat.messages;
  const position = loaded?.findIndex(({ id }) => id === message?.id) ?? -1;
  let shown = chat;
  if (!loaded) {
    if (!chat.readed) {
      browsed.addFirst(state, chat);
      state.messages[chat.id] = [];
    }
  } else if (message && position >= 0) {
    loaded[position] = message;
    // An older message's new status doesn't make it the latest.
    if (position > 0) shown = { ...chat, messages: loaded.slice(0, 1) };
    browsed.add(state, shown);
  } else {
    browsed.addFirst(state, chat);
    if (message) {
      loaded.unshift(message);
      // The next page begins where this one ends: the service has moved on by one.
      if (!state.lastChatPage) loaded.pop();
    }
  }
  found.patch(state, chat.id, shown);
}

function patchEverywhere(state: ChatsState, id: Chat["id"], changes: Partial<Chat>) {
  browsed.patch(state, id, changes);
  found.patch(state, id, changes);
}
