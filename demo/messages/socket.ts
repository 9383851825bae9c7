import type { IncomingHttpHeaders, Server } from "node:http";
import { type WebSocket, WebSocketServer } from "ws";
import { readToken } from "../accounts/tokens";
import { routePath } from "../base/hosts";
import { state } from "../base/state";
import type { Store } from "../base/store";

interface SentFrame {
  command: string;
  /** The name of the channel in `identifier`. */
  channel: string;
  identifier: string;
}

interface Subscriber {
  channels: Set<string>;
  /** The store whose messages it gets. */
  accountId: number;
}

const subscribers = new Map<WebSocket, Subscriber>();

let frames: SentFrame[] = [];

/** The frames that the app has sent. */
export const sentFrames = () => frames;

export function forgetFrames() {
  frames = [];
}

/** Sends a message to the channel's subscribers, or only to those of one store, and returns their number. */
export function sendFrame(channel: string, message: unknown, store?: Store): number {
  const frame = frameOf(channel, message);
  const receivers = [...subscribers].filter(
    ([, subscriber]) => subscriber.channels.has(channel) && (!store || subscriber.accountId === store.account.id),
  );
  for (const [socket] of receivers) socket.send(frame);
  return receivers.length;
}

/** The first message to a channel's new subscribers, by channel. */
const greetings = new Map<string, (store: Store) => unknown>();

export const greet = (channel: string, greeting: (store: Store) => unknown) => greetings.set(channel, greeting);

export function cutSockets() {
  for (const socket of subscribers.keys()) socket.terminate();
}

/** Answers web sockets at `socket.localhost/cable`. */
export function acceptSockets(server: Server) {
  const sockets = new WebSocketServer({ noServer: true, handleProtocols: (offered) => offered.has("wss") && "wss" });
  server.on("upgrade", (request, connection, head) => {
    const path = routePath(`http://${request.headers.host}${request.url}`);
    const subscriber = subscriberOf(request.headers);
    if (path !== "/socket/cable" || !subscriber) {
      connection.end("HTTP/1.1 401 Unauthorized\r\n\r\n");
      return;
    }
    sockets.handleUpgrade(request, connection, head, (socket) => listen(socket, subscriber));
  });
}

/** Undefined for a wrong token. Browsers can't set headers of a web socket: they send the token as a protocol. */
function subscriberOf(headers: IncomingHttpHeaders): Subscriber | undefined {
  const [, named = ""] = (headers["sec-websocket-protocol"] ?? "").split(/, */);
  try {
    const { store } = readToken("messages", headers.authorization ?? decodeURIComponent(named));
    return store && { channels: new Set(), accountId: store.account.id };
  } catch {
    return undefined;
  }
}

function listen(socket: WebSocket, subscriber: Subscriber) {
  const { channels } = subscriber;
  subscribers.set(socket, subscriber);
  const tell = (frame: object) => socket.send(JSON.stringify(frame));
  const pings = setInterval(() => tell({ type: "ping", message: Math.floor(Date.now() / 1000) }), 3000);

  socket.on("message", (data) => {
    const { command, identifier } = JSON.parse(data.toString());
    const { channel } = JSON.parse(identifier);
    frames.push({ command, channel, identifier });
    if (command === "subscribe") {
      channels.add(channel);
      tell({ identifier, type: "confirm_subscription" });
      const store = Object.values(state.stores).find(({ account }) => account.id === subscriber.accountId);
      const greeting = greetings.get(channel);
      if (store && greeting) socket.send(frameOf(channel, greeting(store)));
    } else {
      channels.delete(channel);
    }
  });
  socket.on("close", () => {
    clearInterval(pings);
    subscribers.delete(socket);
  });
  tell({ type: "welcome" });
}

const frameOf = (channel: string, message: unknown) =>
  JSON.stringify({ identifier: JSON.stringify({ channel }), message });
