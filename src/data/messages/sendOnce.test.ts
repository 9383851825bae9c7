import { type Outgoing, sendOnce } from "./sendOnce";

interface Item {
  id: number;
  text: string;
}

let chats = 0;

/** A conversation whose messages are said to be lost when `answers` is false. */
function createChat() {
  const items: Item[] = [{ id: 1, text: "Yes" }];
  const line = { answers: true, arrives: true, loads: true };
  const chat = {
    name: `chat ${++chats}`,
    known: [...items],
    newest: async () => (line.loads ? [...items] : Promise.reject({})),
    isSame: (item: Item, { text }: Outgoing) => item.text === text,
  };
  const send = (text: string) =>
    sendOnce(chat, { text, files: 0 }, async () => {
      if (line.arrives) items.push({ id: items.length + 1, text });
      return line.answers ? items.at(-1) : Promise.reject({});
    });
  return { items, line, send };
}

test("a message whose answer was lost counts as sent when it stands there", async () => {
  const { items, line, send } = createChat();
  line.answers = false;
  await expect(send("Yes")).resolves.toEqual({ id: 2, text: "Yes" });
  expect(items).toHaveLength(2);
});

test("a message that never arrived fails, though the same was said before", async () => {
  const { line, send } = createChat();
  Object.assign(line, { answers: false, arrives: false });
  await expect(send("Yes")).rejects.toEqual({});
});

test("as long as nobody knows what became of a message, nothing is sent", async () => {
  const { items, line, send } = createChat();
  Object.assign(line, { answers: false, loads: false });
  await expect(send("Now")).rejects.toEqual({});
  await expect(send("Now")).rejects.toEqual({});
  expect(items).toHaveLength(2);
  Object.assign(line, { answers: true, loads: true });
  await expect(send("Now")).resolves.toEqual({ id: 2, text: "Now" });
  await send("Now");
  expect(items).toHaveLength(3);
});

test("a refused message is simply refused", async () => {
  const refusal = { response: { status: 422 } };
  const chat = { name: "refused", known: [{ id: 1 }], newest: jest.fn(), isSame: () => true };
  await expect(sendOnce(chat, { text: "No", files: 0 }, () => Promise.reject(refusal))).rejects.toBe(refusal);
  expect(chat.newest).not.toHaveBeenCalled();
});
