import type { RequestFailure } from "@/core/requests/requests";

/** What is sent, as far as it can be known again. */
export interface Outgoing {
  text: string;
  files: number;
}

interface Conversation<Item> {
  /** Stays the same when its screen is opened again. */
  name: string;
  /** What stands there already, if it is loaded. */
  known: readonly Item[];
  /** Loads what stands there now. */
  newest: () => Promise<readonly Item[]>;
  /** Whether this user has written it, with this content. */
  isSame: (item: Item, sent: Outgoing) => boolean;
}

interface Lost {
  sent: Outgoing;
  /** The ids of what stood there before. */
  before: number[];
}

/** By conversation, what was sent and has no answer: it may have arrived all the same. */
const lost = new Map<string, Lost>();

/**
 * Sends what must not stand there twice, and gives what was made of it. After a lost answer the conversation itself has to
 * tell whether the message has arrived, before anything else is sent.
 */
export async function sendOnce<Item extends { id: number }>(
  { name, known, newest, isSame }: Conversation<Item>,
  outgoing: Outgoing,
  send: () => Promise<Item | undefined>,
): Promise<Item | undefined> {
  const find = async ({ sent, before }: Lost) => {
    const items = await newest();
    lost.delete(name);
    return items.find((item) => !before.includes(item.id) && isSame(item, sent));
  };

  const earlier = lost.get(name);
  const late = earlier && (await find(earlier));
  if (late && isSame(late, outgoing)) return late;

  const before = (known.length ? known : await newest()).map(({ id }) => id);
  const now = { sent: outgoing, before };
  // Noted before: who leaves the store meanwhile doesn't hear how it ended.
  lost.set(name, now);
  try {
    const made = await send();
    lost.delete(name);
    return made;
  } catch (failure) {
    if ((failure as RequestFailure).response) {
      lost.delete(name);
      throw failure;
    }
    const arrived = await find(now);
    if (!arrived) throw failure;
    return arrived;
  }
}
