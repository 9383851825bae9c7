// Keeps the loads and the changes of a record from overtaking each other. What a request is about has a name:
// "orders/12" for a record, "orders" for the lists of them.

/** The ends of the last changes that were sent. */
const running = new Map<string, Promise<void>>();
/** The changes that are on their way, whether they wait for their turn or not, with what they are about. */
const underWay = new Map<Promise<unknown>, string>();
/** How many changes have ended. */
const changes = new Map<string, number>();
/** How many questions were asked, and the latest about a record that has its answer. */
let asked = 0;
const answered = new Map<string, number>();

/** Sends a change once the earlier ones about the same have ended: each answer holds the whole record. */
export function sendInTurn<Answer>(about: string, send: () => Promise<Answer>): Promise<Answer> {
  const before = running.get(about);
  const sent = sendChange(about, before ? () => before.then(send) : send);
  const forget = () => {
    if (running.get(about) === ended) running.delete(about);
  };
  const ended = sent.then(forget, forget);
  running.set(about, ended);
  return sent;
}

/** Sends a change at once, whatever else is on its way. */
export async function sendChange<Answer>(about: string, send: () => Promise<Answer>): Promise<Answer> {
  const sent = send();
  underWay.set(sent, about);
  try {
    return await sent;
  } finally {
    underWay.delete(sent);
    const [list = about] = about.split("/");
    for (const name of new Set([about, list])) changes.set(name, (changes.get(name) ?? 0) + 1);
  }
}

/** The changes on their way whose `about` begins with the given text. */
export const changesUnderWay = (prefix: string) =>
  [...underWay].filter(([, about]) => about.startsWith(prefix)).map(([sent]) => sent);

/**
 * Asks again when a change has ended meanwhile, or the same that was asked later has been answered: the answer may be older
 * and would take back what is known.
 */
export async function sendQuestion<Answer>(about: string, url: string, send: () => Promise<Answer>): Promise<Answer> {
  const before = changes.get(about);
  const own = ++asked;
  const answer = await send();
  const question = `${about} ${url}`;
  const isOvertaken = (answered.get(question) ?? 0) > own;
  if (isOvertaken || changes.get(about) !== before) return sendQuestion(about, url, send);
  // A list is begun anew for each question, and knows which one it waits for.
  if (about.includes("/")) answered.set(question, own);
  return answer;
}
