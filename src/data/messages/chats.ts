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
import { type DialogsFilter, dialogsDefaults, typeOfChannel } from "../filters/dialogsFilter";
import { createRecords, type RecordsState } from "../lists/records";
import type { PagedSource } from "../lists/sources";
import type { BlobDescription, Chat, ChatClient, DirectUpload, Message, MessengerChannel } from "./chat";
import { emptyThread, type LoadedMessages, mergeAnswer, mergeMessages, type Thread } from "./thread";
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

/** A page of a chat's messages, newest first. `loadMessages` stores them. */
export const [getMessages, getMessagesThunk] = createMessengersThunk<
  { id: Chat["id"]; page: number; isBackground?: boolean },
  Message[]
>(
  "index/messages",
  ({ isBackground, ...query }) => ({
    url: "~chats/messages",
    about: `messages/${query.id}`,
    params: query,
    meta: { isBackground },
  }),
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
  /** The messages of the chats that were opened. */
  threads: Partial<Record<Chat["id"], Thread>>;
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

const records = createRecords<Chat>("chats", (state) => state.messages, {
  rechecks: true,
  timeOf: ({ messages, created_at }) => messages[0]?.created_at ?? created_at,
});
const clientsAdapter = createEntityAdapter<ChatClient>();

const initialState = (): ChatsState => ({
  ...records.initialState(),
  threads: {},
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
    messagesLoaded(state, { payload: { id, ...answer } }: PayloadAction<{ id: Chat["id"] } & LoadedMessages>) {
      mergeAnswer(threadIn(state, id), answer);
    },
    addMessage: {
      /** `filter` is that of the list. */
      prepare: (chat: Chat, filter = dialogsDefaults) => ({ payload: chat, meta: { filter } }),
      reducer: (state, { payload, meta }: PayloadAction<Chat, string, { filter: DialogsFilter }>) =>
        mergeLiveMessage(state, payload, fitsFilter(payload, meta.filter)),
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
    builder
      // From now on the thread also takes messages from the web socket.
      .addCase(getMessagesThunk.pending, (state, { meta: { arg } }) => void threadIn(state, arg.id))
      .addCase(getMessagesThunk.rejected, (state, { payload, meta: { arg } }) => {
        if (payload.response?.status === FORBIDDEN) Object.assign(threadIn(state, arg.id), emptyThread());
      })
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
export const { messagesLoaded, addMessage, setBadge, wsConnected, wsDisconnected, setAlertClosed, changeChannelState } =
  slice.actions;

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

interface Reload {
  /** An older message that is to be loaded again as well. */
  to?: Message["id"];
  isBackground?: boolean;
}

/** Loads a page of messages, and those after it as long as messages are missing between them and the loaded ones. */
export const loadMessages =
  (
    id: Chat["id"],
    page: number,
    { to = Number.POSITIVE_INFINITY, isBackground }: Reload = {},
  ): CompoundAction<Promise<void>> =>
  async (dispatch, getState) => {
    const before = threadOf(getState(), id);
    const end = Math.min(to, before.to);
    const loaded: Message[] = [];
    let nextPage: number | null = page;
    let isMissing = true;
    while (nextPage && isMissing) {
      const messages: Message[] = await dispatch(getMessages({ id, page: nextPage, isBackground }));
      loaded.push(...messages);
      nextPage = messages.length ? nextPage + 1 : null;
      isMissing = end > 0 && messages.every((message) => message.id > end);
    }
    dispatch(messagesLoaded({ id, loaded, nextPage, before }));
  };

/** Loads the messages that a chat has missed. A failure shows no error: nobody waits for them. */
export const catchUp = (id: Chat["id"]) => loadMessages(id, 1, { isBackground: true });

/** A chat's messages for `usePagedList`. A reload adds the new ones and keeps the older pages. */
export const messagesList = (id: Chat["id"]): PagedSource<Message, undefined> => ({
  filter: () => undefined,
  noAccess: (state) => state.messages.noAccess,
  browsed: {
    rows: (state) => threadOf(state, id).messages,
    nextPage: (state) => threadOf(state, id).nextPage,
    doubtedPage: () => undefined,
    load: (page) => loadMessages(id, page),
  },
});

const notOpened = emptyThread();
const threadOf = ({ messages }: RootState, id: Chat["id"]): Thread => messages.threads[id] ?? notOpened;

export const chatClientsSelectors = entitySelectors((state) => state.messages.clients);

/** Each component creates its own, since a selector caches only its last result. */
export const createSelectorByChannelHandle = () =>
  createSelector(
    [(state: RootState) => state.messages.channels, (_: RootState, handle?: string) => handle],
    (channels, handle) => channels.find((channel) => channel.handle === handle),
  );

function threadIn({ threads }: ChatsState, id: Chat["id"]): Thread {
  threads[id] ??= emptyThread();
  return threads[id];
}

export const fitsFilter = ({ handle, readed, messages }: Chat, { type, unreaded, unanswered }: DialogsFilter) =>
  (!type || type === typeOfChannel(handle)) &&
  !(unreaded && readed) &&
  !(unanswered && messages[0]?.owner_type !== "client");

/**
 * Stores a new or changed message from the web socket. A new one moves its chat to the top of the list, unless the chat no
 * longer fits the filter, such as an answered one among the unanswered: then it stays until its page is loaded again.
 */
function mergeLiveMessage(state: ChatsState, chat: Chat, isListed: boolean) {
  const [message] = chat.messages;
  const thread = state.threads[chat.id];
  const known = state.records[chat.id];
  // Not needed before the list is loaded: the chat isn't shown, and it was read on another device.
  if (!known && !thread && chat.readed) return;
  if (message && thread) mergeMessages(thread, [message]);
  const [latest] = known?.messages ?? [];
  const isNew = message?.id !== latest?.id;
  // A late message, or the new status of an older one, must not replace the newest one in the list of chats.
  if (message && latest && message.id < latest.id) records.receive(state, { ...chat, messages: [latest] });
  else if (isNew && isListed) records.addFirst(state, chat);
  else if (isNew && known) records.change(state, chat.id, chat);
  else records.receive(state, chat);
}
