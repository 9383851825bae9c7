import type { Middleware, MiddlewareAPI } from "@reduxjs/toolkit";
import { getCurrentRoute } from "@/core/navigation";
import { MESSENGERS_SOCKET } from "@/core/requests/addresses";
import { connection } from "@/core/requests/connection";
import { fillLists } from "@/core/requests/fillLists";
import { FORBIDDEN } from "@/core/requests/httpStatus";
import { noteRemoteChange } from "@/core/requests/requests";
import { getMessengersToken, getMessengersTokenThunk } from "@/core/session/signIn";
import type { AppDispatch, RootState } from "@/core/state";
import type { Chat } from "@/data/messages/chat";
import {
  addMessage,
  changeChannelState,
  chatClientsSelectors,
  chatRecord,
  fitsFilter,
  getClientsChatsInfo,
  setBadge,
  wsConnected,
  wsDisconnected,
} from "@/data/messages/chats";
import { setFeedbackBadge } from "@/data/messages/feedbacks";
import { openSocket } from "@/platform/socket";

// The service compares these as strings, so the JSON must look exactly like this.
const chatChannel = JSON.stringify({ channel: "ChatChannel" });
const countsChannel = JSON.stringify({ channel: "NewMessagesNotificationChannel" });
const accountChannel = JSON.stringify({ channel: "MessengerAccountChannel" });

/** Milliseconds until the next attempt after a connection has closed. */
const RETRY = 5000;
/** Milliseconds without a message after which the connection counts as lost, if the service sends pings at all. */
const SILENCE = 10_000;

interface Session {
  store: MiddlewareAPI<AppDispatch, RootState>;
  token: string;
  /** A new token was requested since a socket was last open. */
  isRenewed?: boolean;
}

let session: Session | undefined;
let socket: WebSocket | undefined;
let retry: ReturnType<typeof setTimeout> | undefined;
let silence: ReturnType<typeof setTimeout> | undefined;
let isSubscribedToChats = false;

/** Opens the web socket of the messaging service as soon as its token has been loaded. */
export const wsMessagesMiddleware: Middleware<object, RootState, AppDispatch> = (store) => (next) => (action) => {
  if (getMessengersTokenThunk.fulfilled.match(action)) {
    session = Object.assign(session ?? {}, { store, token: action.payload.access_token });
    connect();
  }
  // Without access to chats no messages may arrive. Once the user has access again, the new token opens a new socket.
  if (getMessengersTokenThunk.rejected.match(action) && action.payload.response?.status === FORBIDDEN) disconnect();
  return next(action);
};

/** Subscribes to chats while one of their screens is in front, and unsubscribes on other routes. */
export function updateChatSubscription(route: string | undefined) {
  const isChatRoute = route === "Dialogs" || route === "Dialog" || route === "DialogsFilters";
  if (isChatRoute && !retry) connect();
  if (isChatRoute === isSubscribedToChats || !socket || socket.readyState !== socket.OPEN) return;
  isSubscribedToChats = isChatRoute;
  send(isChatRoute ? "subscribe" : "unsubscribe", chatChannel);
}

/** Closes the connection at the end of the session. */
export function disconnect() {
  clearTimeout(retry);
  leaveSocket();
  session?.store.dispatch(wsDisconnected());
  session = retry = undefined;
}

function leaveSocket() {
  clearTimeout(silence);
  silence = undefined;
  isSubscribedToChats = false;
  if (!socket) return;
  socket.onopen = socket.onmessage = socket.onclose = null;
  socket.close();
  socket = undefined;
}

function connect() {
  if (!session || socket) return;
  clearTimeout(retry);
  retry = undefined;
  const own = session;
  const { store, token } = own;
  socket = openSocket(MESSENGERS_SOCKET, token);
  let isAccepted = false;
  socket.onopen = () => {
    isAccepted = true;
    connection.noteReached();
    store.dispatch(wsConnected());
    send("subscribe", countsChannel);
    send("subscribe", accountChannel);
    updateChatSubscription(getCurrentRoute()?.name);
  };
  const lose = () => {
    leaveSocket();
    store.dispatch(wsDisconnected());
    retry = setTimeout(connect, RETRY);
    if (isAccepted) own.isRenewed = false;
    else if (!own.isRenewed) renewToken(own);
  };
  socket.onmessage = ({ data }) => {
    const { type, reason } = JSON.parse(data);
    // The service may refuse a token only after the socket has opened.
    if (type === "disconnect" && reason === "unauthorized") isAccepted = false;
    if (silence || type === "ping") {
      clearTimeout(silence);
      silence = setTimeout(lose, SILENCE);
    }
    // A failed request has shown its error already.
    receive(data, store).catch(() => undefined);
  };
  socket.onclose = lose;
}

/** Loads a new token, since the old one may have expired. If that fails, the next try waits until the connection is back. */
function renewToken(own: Session) {
  own.isRenewed = true;
  own.store.dispatch(getMessengersToken(true)).catch(async () => {
    await connection.untilReturn();
    own.isRenewed = false;
  });
}

const send = (command: "subscribe" | "unsubscribe", identifier: string) =>
  socket?.send(JSON.stringify({ command, identifier }));

async function receive(text: string, { dispatch, getState }: MiddlewareAPI<AppDispatch, RootState>) {
  const { type, identifier, message } = fillLists(JSON.parse(text));
  // Frames with a type, such as pings, are about the connection itself.
  if (type) return;
  if (identifier === chatChannel) {
    const chat: Chat = message;
    const filter = getState().filters.dialogs;
    const before = chatRecord.select(getState(), chat.id);
    dispatch(noteRemoteChange(`chats/${chat.id}`));
    // The chat leaves the filtered list, but the answer to a running load could still contain it.
    if (before && fitsFilter(before, filter) && !fitsFilter(chat, filter)) dispatch(noteRemoteChange("chats"));
    dispatch(addMessage(chat, filter));
    const known = chatClientsSelectors.selectEntities(getState());
    const unknown = chat.client_ids?.filter((id) => !known[id]) ?? [];
    if (unknown.length) await dispatch(getClientsChatsInfo(unknown));
  } else if (identifier === countsChannel) {
    const { total_dialogs, total_feedbacks } = message.new_messages;
    dispatch(setBadge(total_dialogs > 0));
    dispatch(setFeedbackBadge(total_feedbacks > 0));
  } else if (identifier === accountChannel) {
    dispatch(changeChannelState({ handle: message.data.handle, action_type: message.action }));
  }
}
