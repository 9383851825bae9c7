// Prevents races between the loads and the changes of a record. `about` names what a request loads or changes: "orders/12"
// is a record, "orders" its lists.

/** By `about`, the last change in the queue. Resolves when that has ended, even if it failed. */
const running = new Map<string, Promise<void>>();
/** All running and queued changes that the user waits for, with their `about`. */
const underWay = new Map<Promise<unknown>, string>();
/** By `about`, the number of changes that have ended. */
const changes = new Map<string, number>();
/** The number of loads so far and, by record and address, the number of the latest one that was answered. */
let asked = 0;
const answered = new Map<string, number>();

/** Sends a change after the earlier ones of the same record, since each answer contains the whole record. */
export function sendInTurn<Answer>(
  about: string,
  send: () => Promise<Answer>,
  isBackground?: boolean,
): Promise<Answer> {
  const before = running.get(about);
  const sent = sendChange(about, before ? () => before.then(send) : send, isBackground);
  const forget = () => {
    if (running.get(about) === ended) running.delete(about);
  };
  const ended = sent.then(forget, forget);
  running.set(about, ended);
  return sent;
}

/** Sends a change at once, in parallel to others of the same record. */
export async function sendChange<Answer>(
  about: string,
  send: () => Promise<Answer>,
  isBackground?: boolean,
): Promise<Answer> {
  const sent = send();
  if (!isBackground) underWay.set(sent, about);
  try {
    return await sent;
  } finally {
    underWay.delete(sent);
    const [list = about] = about.split("/");
    for (const name of new Set([about, list])) noteChange(name);
  }
}

export const noteChange = (about: string) => void changes.set(about, (changes.get(about) ?? 0) + 1);

/** The running and queued changes whose `about` begins with the given text. */
export const changesUnderWay = (prefix: string) =>
  [...underWay].filter(([, about]) => about.startsWith(prefix)).map(([sent]) => sent);

/**
 * Sends a load. Repeats it if a change has ended meanwhile, or if a later load of the same has been answered first: its
 * answer may be outdated then, and would overwrite newer data.
 */
export async function sendQuestion<Answer>(about: string, url: string, send: () => Promise<Answer>): Promise<Answer> {
  const before = changes.get(about);
  const own = ++asked;
  const answer = await send();
  const question = `${about} ${url}`;
  const isOvertaken = (answered.get(question) ?? 0) > own;
  if (isOvertaken || changes.get(about) !== before) return sendQuestion(about, url, send);
  // Lists need no such note: `pages.ts` drops answers to an older load itself.
  if (about.includes("/")) answered.set(question, own);
  return answer;
}
