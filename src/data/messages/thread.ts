import { keepSame } from "../lists/keepSame";
import { asItWas } from "../lists/pages";
import type { Message } from "./chat";

/** The loaded messages of an opened chat. */
export interface Thread {
  /** Newest first. */
  messages: Message[];
  /** The next page of older ones. Null once all are loaded. */
  nextPage: number | null;
  /**
   * The oldest and the newest message that requests have loaded: none between them is missing. Newer ones came by the web
   * socket, which misses messages while it is closed.
   */
  from: Message["id"];
  to: Message["id"];
}

/** The answer to a request for messages. */
export interface LoadedMessages {
  /** Newest first. */
  loaded: readonly Message[];
  nextPage: number | null;
  /** The thread at the time of the request. */
  before: Thread;
}

export const emptyThread = (): Thread => ({ messages: [], nextPage: 1, from: 0, to: 0 });

/** Merges messages by their ids. One that is older than the loaded pages is dropped: it comes with its own page. */
export function mergeMessages(thread: Thread, arrived: readonly Message[]) {
  const all = byId(asItWas(thread.messages));
  for (const message of arrived) {
    const known = all.get(message.id);
    all.set(message.id, known ? keepSame(known, { ...known, ...message }) : message);
  }
  thread.messages = [...all.values()].filter(({ id }) => id >= thread.from).sort((a, b) => b.id - a.id);
}

/** Merges an answer. Messages that the web socket has brought or changed since the request are newer than it. */
export function mergeAnswer(thread: Thread, { loaded, nextPage, before }: LoadedMessages) {
  const ids = loaded.map(({ id }) => id);
  // Missed messages move the older ones to later pages.
  if (!thread.to || thread.nextPage) thread.nextPage = nextPage && Math.max(nextPage, thread.nextPage ?? 1);
  if (ids.length) {
    thread.from = Math.min(thread.from || Number.POSITIVE_INFINITY, ...ids);
    thread.to = Math.max(thread.to, ...ids);
  }
  const earlier = byId(before.messages);
  const now = byId(asItWas(thread.messages));
  mergeMessages(
    thread,
    loaded.filter(({ id }) => now.get(id) === earlier.get(id)),
  );
}

const byId = (messages: readonly Message[]) => new Map(messages.map((message) => [message.id, message]));
