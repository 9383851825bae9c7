// Keeps the loads and the changes of a record from overtaking each other. What a request is about has a name:
// "orders/12" for a record, "orders" for the lists of them.

/** The ends of the last changes that were sent. */
const running = new Map<string, Promise<void>>();
/** How many changes have ended. */
const changes = new Map<string, number>();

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
  try {
    return await send();
  } finally {
    const [list = about] = about.split("/");
    for (const name of new Set([about, list])) changes.set(name, (changes.get(name) ?? 0) + 1);
  }
}

/** Asks again when a change has ended meanwhile: the answer may be older and would take it back. */
export async function sendQuestion<Answer>(about: string, send: () => Promise<Answer>): Promise<Answer> {
  const before = changes.get(about);
  const answer = await send();
  return changes.get(about) === before ? answer : sendQuestion(about, send);
}
