import {
  createEntityAdapter,
  createSelector,
  createSlice,
  type EntityState,
  type PayloadAction,
} from "@reduxjs/toolkit";
import { entitySelectors } from "@/core/entitySelectors";
import { MESSENGERS_DOMAIN } from "@/core/requests/addresses";
import { FORBIDDEN } from "@/core/requests/httpStatus";
import type { Query } from "@/core/requests/query";
import { asList, createThunk } from "@/core/requests/requests";
import { getMessengersTokenThunk } from "@/core/session/signIn";
import type { CompoundAction, RootState } from "@/core/state";
import { files } from "@/platform/files";
import { type DialogsTypes, typeOfChannel } from "../filters/dialogsFilter";
import { createRecords, type RecordsState } from "../lists/records";
import type { BlobDescription, Chat, ChatClient, DirectUpload, Message, MessengerChannel } from "./chat";
import { createMessengersThunk } from "./withToken";

/** A page of chats that match the text `q` or the dialogs filter. `withClients` loads their clients. */
export const [getLastChats, getLastChatsThunk] = createMessengersThunk<
  Query & { page: number; q?: string | null },
  Chat[]
>("index/chats", (query) => ({ url: "~chats/last", about: "chats", params: query }), asList);

export const [getChat, getChatThunk] = createMessengersThunk<Chat["id"], Chat>("show/chats", (id) => ({
  url: "~chats",
  about: `chats/${id}`,
  params: { id },
}));

export const [getChatsByOrder] = createMessengersThunk<number, Pick<Chat, "id" | "handle">[]>(
  "index/chatsByOrder",
  (order_id) => ({ url: "~chats.json", params: { order_id } }),
  asList,
);

export const [deleteChat, deleteChatThunk] = createMessengersThunk<Chat["id"]>("delete/chats", (id) => ({
  url: "~chats/archive",
  about: `chats/${id}`,
  method: "POST",
  data: { id },
}));

/** A page of a chat's messages, newest first. */
export const [getMessages, getMessagesThunk] = createMessengersThunk<{ id: Chat["id"]; page: number }, Message[]>(
  "index/messages",
  (query) => ({ url: "~chats/messages", about: `messages/${query.id}`, params: query }),
  asList,
);

/** The same request for `catchUp`. Its type differs because the slice must not store these pages one by one. */
const [getMissedMessages] = createMessengersThunk<{ id: Chat["id"]; page: number }, Message[]>(
  "missed/messages",
  (query) => ({ url: "~chats/messages", about: `messages/${query.id}`, params: query }),
  asList,
);

/** Its answer doesn't contain the message: the web socket brings that. */
export const [sendMessage] = createMessengersThunk<{ id: Chat["id"]; body: string; blob_ids: (string | number)[] }>(
  "create/messages",
  (message) => ({ url: "~chats/send_message", about: `messages/${message.id}`, method: "POST", data: message }),
);

export const [resendMessage] = createMessengersThunk<{ id: Chat["id"]; message_id: Message["id"] }>(
  "resend/messages",
  (message) => ({ url: "~chats/messages/resend", about: `messages/${message.id}`, method: "POST", data: message }),
);

export const [markMessagesAsReaded, markMessagesAsReadedThunk] = createMessengersThunk<Chat["id"]>(
  "update/messages",
  (id) => ({
    url: "~chats/mark_messages_as_readed",
    about: `chats/${id}`,
    method: "POST",
    params: { id },
    meta: { isBackground: true },
  }),
);

/** `result` is false if the chat has no message from the customer. */
export const [markMessagesAsUnreaded, markMessagesAsUnreadedThunk] = createMessengersThunk<
  Chat["id"],
  { result?: boolean }
>("updateUnread/messages", (id) => ({
  url: "~chats/mark_unread",
  about: `chats/${id}`,
  method: "PUT",
  params: { id },
}));

export const [getMessengersChannels, getMessengersChannelsThunk] = createMessengersThunk<
  void,
  { channels?: MessengerChannel[] | null; priority_channels?: MessengerChannel[] | null }
>("index/channels", () => ({ url: "~channels", meta: { isBackground: true } }));

/** The store's clients that the chats belong to. */
export const [getClientsChatsInfo, getClientsChatsInfoThunk] = createThunk<ChatClient["id"][], ChatClient[]>(
  "index/chatsClients",
  (ids) => ({ url: "~mobile_chats/clients_by_ids.json", params: { client_ids: ids.join(",") } }),
  asList,
);

interface ClientLink {
  chat_id: Chat["id"];
  client_id: ChatClient["id"];
  name: string;
}

export const [attachClientToChat, attachClientToChatThunk] = createThunk<ClientLink>("attach/chatsClients", (link) => ({
  url: "~mobile_chats/attach_client.json",
  about: `chats/${link.chat_id}`,
  method: "POST",
  data: link,
}));

/** Registers an attachment before its upload. */
export const [getUploadAttachmentUrl] = createThunk<BlobDescription, DirectUpload>(
  "show/uploadAttachmentUrl",
  (blob) => ({ url: `${MESSENGERS_DOMAIN}/rails/active_storage/direct_uploads`, method: "POST", data: { blob } }),
);

/** Uploads a file to the address from `getUploadAttachmentUrl`. */
export const uploadAttachment =
  (url: string, headers: Record<string, string>, uri: string): CompoundAction<Promise<void>> =>
  () =>
    files.put(uri, url, headers);

interface ChatsState extends RecordsState<Chat> {
  /** The messages of the chats that were opened, newest first. */
  messages: RecordsState<Message>;
  /** The web socket is open. */
  connected: boolean;
  /** How often the web socket has been opened. Messages may have been missed before each time. */
  connections: number;
  /** There are unread chats. */
  badge: boolean;
  /** By chat: a client that was created for it but not linked, because that request failed. It is retried. */
  unlinked: Partial<Record<Chat["id"], ClientLink>>;
  clients: EntityState<ChatClient, number>;
  channels: MessengerChannel[];
  /** The user has closed the notice about failed channels. */
  alertClosed: boolean;
}

declare module "@/core/state" {
  interface RootState {
    messages: ChatsState;
  }
}

const records = createRecords<Chat>("chats", (state) => state.messages);
const written = createRecords<Message>("chatMessages", ({ messages }) => messages.messages);
const inChat = (id: Chat["id"]) => `chat ${id}`;
const clientsAdapter = createEntityAdapter<ChatClient>();

const initialState = (): ChatsState => ({
  ...records.initialState(),
  messages: written.initialState(),
  connected: false,
  connections: 0,
  badge: false,
  unlinked: {},
  clients: clientsAdapter.getInitialState(),
  channels: [],
  alertClosed: false,
});

const slice = createSlice({
  name: "messages",
  initialState,
  reducers: {
    joinMissed(state, { payload: { id, missed } }: PayloadAction<{ id: Chat["id"]; missed: Message[] }>) {
      const list = inChat(id);
      for (const message of missed) written.receive(state.messages, message);
      written.putFirst(
        state.messages,
        missed.map((message) => message.id),
        list,
      );
      // The web socket may have brought a newer message during the request.
      const pages = state.messages.lists[list];
      if (pages) pages.ids = [...pages.ids].sort((a, b) => Number(b) - Number(a));
    },
    addMessage: {
      /** `listed` is the channel that the list is filtered by. */
      prepare: (chat: Chat, listed?: DialogsTypes) => ({ payload: chat, meta: { listed } }),
      reducer: (state, { payload, meta }: PayloadAction<Chat, string, { listed?: DialogsTypes }>) =>
        mergeLiveMessage(state, payload, !meta.listed || meta.listed === typeOfChannel(payload.handle)),
    },
    setBadge(state, { payload }: PayloadAction<boolean>) {
      state.badge = payload;
    },
    wsConnected(state) {
      state.connected = true;
      state.connections++;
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
    records.follow(builder, { pages: getLastChatsThunk, opened: getChatThunk, removed: deleteChatThunk });
    written.followList(
      builder,
      getMessagesThunk,
      ({ id }) => inChat(id),
      (state) => state.messages,
    );
    builder
      .addCase(markMessagesAsReadedThunk.fulfilled, (state, { meta: { arg: id } }) =>
        records.change(state, id, { readed: true }),
      )
      .addCase(markMessagesAsUnreadedThunk.fulfilled, (state, { payload, meta: { arg: id } }) => {
        if (payload.result) records.change(state, id, { readed: false });
      })
      .addCase(getClientsChatsInfoThunk.fulfilled, (state, { payload }) => {
        clientsAdapter.setMany(state.clients, payload);
      })
      .addCase(attachClientToChatThunk.fulfilled, (state, { meta: { arg } }) => {
        const { chat_id, client_id, name } = arg;
        clientsAdapter.setOne(state.clients, { id: client_id, name, client_tag: null });
        records.change(state, chat_id, { client_ids: [client_id] });
        delete state.unlinked[chat_id];
      })
      .addCase(attachClientToChatThunk.rejected, ({ unlinked }, { meta: { arg } }) => {
        unlinked[arg.chat_id] = arg;
      })
      .addCase(getMessengersChannelsThunk.fulfilled, (state, { payload }) => {
        state.channels = [...(payload.channels ?? []), ...(payload.priority_channels ?? [])];
      })
      .addCase(getMessengersTokenThunk.fulfilled, (state) => {
        state.noAccess = false;
      })
      .addCase(getMessengersTokenThunk.rejected, (state, { payload }) =>
        payload.response?.status === FORBIDDEN ? { ...initialState(), noAccess: true } : state,
      );
  },
});

export const { reducer: messages } = slice;
export const { addMessage, setBadge, wsConnected, wsDisconnected, setAlertClosed, changeChannelState } = slice.actions;

/** Loads the names of the chats' clients after the chats, which contain only their ids. */
const withClients =
  (load: CompoundAction<Promise<Chat[]>>): CompoundAction<Promise<void>> =>
  async (dispatch) => {
    const chats = await dispatch(load);
    const ids = new Set(chats.flatMap(({ client_ids }) => client_ids ?? []));
    // The chats are shown without the names, too.
    if (ids.size) await dispatch(getClientsChatsInfo([...ids])).catch(() => undefined);
  };

export const chatsList = records.searchable({
  filter: ({ filters }) => filters.dialogs,
  load: (page, filter) => withClients(getLastChats({ page, ...filter })),
  find: (page, q) => withClients(getLastChats({ page, q })),
});

export const chatRecord = records.single(getChat);

/** Loads the messages that an open chat missed while the web socket was closed: page by page, up to a known message. */
export const catchUp =
  (id: Chat["id"]): CompoundAction<Promise<void>> =>
  async (dispatch, getState) => {
    const known = new Set(written.selectRows(getState(), inChat(id)).map((message) => message.id));
    const missed: Message[] = [];
    for (let page = 1; ; page++) {
      const messages = await dispatch(getMissedMessages({ id, page }));
      missed.push(...messages);
      if (!known.size || !messages.length || messages.some((message) => known.has(message.id))) break;
    }
    dispatch(slice.actions.joinMissed({ id, missed }));
  };

/** A chat's messages for `usePagedList`. A reload adds the new ones and keeps the older pages. */
export const messagesList = (id: Chat["id"]) =>
  written.paged({
    list: inChat(id),
    load: (page) => (dispatch, getState) =>
      page === 1 && written.selectRows(getState(), inChat(id)).length
        ? dispatch(catchUp(id))
        : dispatch(getMessages({ id, page })),
  });

export const chatClientsSelectors = entitySelectors((state) => state.messages.clients);

/** Each component creates its own, since a selector caches only its last result. */
export const createSelectorByChannelHandle = () =>
  createSelector(
    [(state: RootState) => state.messages.channels, (_: RootState, handle?: string) => handle],
    (channels, handle) => channels.find((channel) => channel.handle === handle),
  );

/** Stores a new or changed message from the web socket. A new one moves its chat to the top of the list. */
function mergeLiveMessage(state: ChatsState, chat: Chat, isListed: boolean) {
  const [message] = chat.messages;
  const list = inChat(chat.id);
  const isOpened = list in state.messages.lists;
  const known = state.records[chat.id];
  // Not needed before the list is loaded: the chat isn't shown, and it was read on another device.
  if (!known && !isOpened && chat.readed) return;
  const [latest] = known?.messages ?? [];
  if (message && (message.id === latest?.id || state.messages.records[message.id])) {
    written.receive(state.messages, message);
    // A new status of an older message must not replace the newest one in the list of chats.
    records.receive(state, latest && latest.id !== message.id ? { ...chat, messages: [latest] } : chat);
  } else {
    if (isListed) records.addFirst(state, chat);
    else records.receive(state, chat);
    if (message && isOpened) written.addFirst(state.messages, message, list);
  }
}
