import { sendChange, sendInTurn, sendQuestion } from "./turns";

/** Records the requests. The test decides when each is answered. */
function createServer() {
  const sent: string[] = [];
  const answers = new Map<string, (answer: string) => void>();
  return {
    sent,
    send: (name: string) => () => {
      sent.push(name);
      return new Promise<string>((resolve, reject) => {
        answers.set(name, (answer) => (answer === "lost" ? reject(new Error(answer)) : resolve(answer)));
      });
    },
    answer: async (name: string, answer = name) => {
      answers.get(name)?.(answer);
      await new Promise(setImmediate);
    },
  };
}

test("changes of one record are sent one after another, also after a failure; others don't wait", async () => {
  const { sent, send, answer } = createServer();
  const first = sendInTurn("orders/1", send("first"));
  const second = sendInTurn("orders/1", send("second"));
  sendInTurn("orders/2", send("other"));
  sendChange("orders/1", send("picture"));
  expect(sent).toEqual(["first", "other", "picture"]);
  await Promise.all([expect(first).rejects.toThrow("lost"), answer("first", "lost")]);
  expect(sent.at(-1)).toBe("second");
  await answer("second");
  await expect(second).resolves.toBe("second");
});

test.each([
  ["the record itself", "shops/1", "shops/1", 2],
  ["its list", "shops/1", "shops", 2],
  ["another record", "shops/1", "shops/2", 1],
  ["another list", "shops/1", "clients", 1],
])("a load of %s during a change", async (_, changed, asked, times) => {
  const { sent, send, answer } = createServer();
  const question = sendQuestion(asked, "", send("question"));
  sendInTurn(changed, send("change"));
  await answer("change");
  await answer("question", "old");
  await answer("question", "new");
  expect(sent.filter((name) => name === "question")).toHaveLength(times);
  await expect(question).resolves.toBe(times === 2 ? "new" : "old");
});

test("a load that is answered after a later one is sent again", async () => {
  const { sent, send, answer } = createServer();
  const slow = sendQuestion("supplies/1", "supply", send("slow"));
  const other = sendQuestion("supplies/1", "orders", send("other"));
  const quick = sendQuestion("supplies/1", "supply", send("quick"));
  await answer("quick");
  await answer("other");
  await answer("slow", "old");
  expect(sent).toEqual(["slow", "other", "quick", "slow"]);
  await answer("slow", "new");
  await expect(Promise.all([slow, other, quick])).resolves.toEqual(["new", "other", "quick"]);
});
