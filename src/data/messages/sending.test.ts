/** @jest-environment node */
import axios, { type AxiosAdapter, AxiosError, type InternalAxiosRequestConfig } from "axios";
import { logout, setLoginData } from "@/core/session/session";
import { work } from "@/core/work";
import { state as demo } from "../../../demo/base/state";
import { chats } from "../../../demo/messages/chats";
import { openDemoStore } from "../../../scripts/demoStore";
import { addMessage, catchUp, chatRecord, messages, messagesList } from "./chats";
import { draftActions, drafts, selectDraft } from "./drafts";
import { chatDraft, resendInChat, sendInChat, settleLost } from "./sending";

jest.mock("@/platform/files", () => jest.requireActual("@/platform/files.web"));

/** A chat with several pages of messages. */
const id = 3;

async function openChat(isLoaded = true) {
  const { dispatch, getState } = openDemoStore({ messages, drafts, work });
  const answer = axios.defaults.adapter as AxiosAdapter;
  /** What a request loses: only its answer, or all, so that it doesn't reach the server. */
  const network = { loses: (_: InternalAxiosRequestConfig): "answer" | "all" | undefined => undefined };
  axios.defaults.adapter = async (config) => {
    const lost = network.loses(config);
    const response = lost === "all" ? undefined : await answer(config);
    if (lost) throw new AxiosError("Network Error", AxiosError.ERR_NETWORK, config);
    return response as NonNullable<typeof response>;
  };
  await dispatch(chatRecord.load(id));
  if (isLoaded) await dispatch(messagesList(id).browsed.load(1, undefined));

  const store = demo.stores.mugs;
  if (!store) throw new Error("There is no such store");
  const held = () => chats.get(store, id).messages;
  const shown = () => messagesList(id).browsed.rows(getState());
  return { dispatch, getState, network, held, shown };
}

const isSending = ({ url }: InternalAxiosRequestConfig) => !!url?.includes("send_message");
const sameTexts = (list: { message_body?: string | null }[], text: string) =>
  list.filter(({ message_body }) => message_body === text).length;

test("a message whose answer was lost is in the chat once", async () => {
  const { dispatch, network, held, shown } = await openChat();
  network.loses = (config) => (isSending(config) ? "answer" : undefined);
  await dispatch(sendInChat(id, { message: "On its way", blob_ids: [] }));
  expect([sameTexts(held(), "On its way"), sameTexts(shown(), "On its way")]).toEqual([1, 1]);
});

test("after a lost connection a message is sent again only if the server hadn't received it", async () => {
  for (const [lost, text] of [
    ["answer", "It had arrived"],
    ["all", "It had not"],
  ] as const) {
    const { dispatch, network, held } = await openChat();
    const message = { message: text, blob_ids: [] };
    network.loses = (config) => (isSending(config) ? lost : "all");
    await expect(dispatch(sendInChat(id, message))).rejects.toBeDefined();
    // The chat can't be loaded yet, so nothing may be sent.
    await expect(dispatch(sendInChat(id, message))).rejects.toBeDefined();
    network.loses = () => undefined;
    await dispatch(sendInChat(id, message));
    expect(sameTexts(held(), text)).toBe(1);
  }
});

test("a restored text that had been sent is removed from the input", async () => {
  const { dispatch, getState, network } = await openChat();
  const draft = chatDraft(id)(getState());
  network.loses = (config) => (isSending(config) ? "answer" : "all");
  await expect(dispatch(sendInChat(id, { message: "Hello", blob_ids: [] }))).rejects.toBeDefined();
  dispatch(draftActions.setMessage({ draft, message: "Hello" }));
  network.loses = () => undefined;
  await dispatch(catchUp(id));
  dispatch(settleLost(id));
  expect(selectDraft(getState(), draft).message).toBe("");
});

test.each([
  ["the answer was lost", "answer", 1],
  ["there was no connection", "all", 2],
] as const)("a failed message is resent until it has arrived: %s", async (_, lost, tries) => {
  jest.useFakeTimers({ doNotFake: ["nextTick", "setImmediate", "queueMicrotask"] });
  const { dispatch, network, held, shown } = await openChat();
  // Below the first page: the answer to a load of the newest messages doesn't tell its status.
  const failed = held().at(-1);
  if (!failed) throw new Error("The chat is empty");
  failed.status = "to_resend";
  let sent = 0;
  let isOffline = true;
  network.loses = ({ url }) => {
    if (!url?.includes("resend")) return isOffline && sent > 0 ? "all" : undefined;
    sent++;
    return sent === 1 ? lost : undefined;
  };
  const resend = async () => {
    const resending = dispatch(resendInChat(id, failed.id)).catch(() => undefined);
    // A second tap.
    await dispatch(resendInChat(id, failed.id));
    await jest.advanceTimersByTimeAsync(60_000);
    await resending;
  };
  await resend();
  // The connection is still gone.
  await resend();
  expect(sent).toBe(1);
  isOffline = false;
  await resend();
  expect([sent, failed.status]).toEqual([tries, "complete"]);
  await resend();
  expect(sent).toBe(tries);
  expect(shown().find((one) => one.id === failed.id)?.status).toBe("complete");
  jest.useRealTimers();
});

/** Sends the text in the input, with the same steps as `InputBar`. `typed` is written meanwhile. */
async function press({ dispatch, getState }: Awaited<ReturnType<typeof openChat>>, typed?: string) {
  const draft = chatDraft(id)(getState());
  const { message, blob_ids } = selectDraft(getState(), draft);
  dispatch(draftActions.sendingMessage({ draft }));
  const sending = dispatch(sendInChat(id, { message, blob_ids }));
  if (typed) dispatch(draftActions.setMessage({ draft, message: typed }));
  await sending.then(
    () => dispatch(draftActions.messageSent({ draft })),
    () => dispatch(draftActions.messageNotSent({ draft })),
  );
}

test("text added to a restored message is sent alone if that message had been sent", async () => {
  for (const [lost, expected] of [
    ["answer", ["Second", "First"]],
    ["all", ["First\nSecond"]],
  ] as const) {
    const chat = await openChat();
    const { dispatch, getState, network, held } = chat;
    const draft = chatDraft(id)(getState());
    const before = held().length;
    dispatch(draftActions.setMessage({ draft, message: "First" }));
    network.loses = (config) => (isSending(config) ? lost : "all");
    await press(chat, "Second");
    // The chat can't be loaded yet.
    await press(chat);
    expect(selectDraft(getState(), draft).message).toBe("First\nSecond");
    network.loses = () => undefined;
    await press(chat);
    expect(selectDraft(getState(), draft).message).toBe("");
    const sent = held().slice(0, held().length - before);
    expect(sent.map(({ message_body }) => message_body)).toEqual(expected);
  }
});

test("a restored message that was edited is sent as a whole, even if it had been sent", async () => {
  const chat = await openChat();
  const { dispatch, getState, network, held } = chat;
  const draft = chatDraft(id)(getState());
  dispatch(draftActions.setMessage({ draft, message: "It costs 5" }));
  network.loses = (config) => (isSending(config) ? "answer" : "all");
  await press(chat);
  dispatch(draftActions.setMessage({ draft, message: "It costs 500" }));
  network.loses = () => undefined;
  await press(chat);
  expect(held()[0]?.message_body).toBe("It costs 500");
});

test("a draft is kept while its user works in another store", async () => {
  const { dispatch, getState } = await openChat();
  const draft = chatDraft(id)(getState());
  const written = () => selectDraft(getState(), chatDraft(id)(getState())).message;
  const { currentAccountId, currentUserId, shopName, token } = getState().loginData;
  const session = { currentAccountId, currentUserId, shopName, token };
  dispatch(draftActions.setMessage({ draft, message: "Half a sen" }));
  dispatch(logout({ ...session, currentAccountId: 2 }));
  expect(written()).toBe("");
  dispatch(logout(session));
  expect(written()).toBe("Half a sen");
});

test("a message that was being sent during a change of store is in the chat once", async () => {
  const { dispatch, getState, held } = await openChat();
  const { currentAccountId, currentUserId, shopName, token, messengersToken } = getState().loginData;
  const draft = chatDraft(id)(getState());
  dispatch(draftActions.setMessage({ draft, message: "Hello" }));
  dispatch(draftActions.sendingMessage({ draft }));
  dispatch(sendInChat(id, { message: "Hello", blob_ids: [] }));
  dispatch(logout({ currentAccountId, currentUserId, shopName, token }));
  // It isn't known yet whether the server received it.
  expect(selectDraft(getState(), draft)).toMatchObject({ message: "Hello", sending: undefined });

  dispatch(setLoginData({ messengersToken }));
  while (!sameTexts(held(), "Hello")) await new Promise(setImmediate);
  await dispatch(messagesList(id).browsed.load(1, undefined));
  dispatch(settleLost(id));
  expect(selectDraft(getState(), draft).message).toBe("");
});

describe("a chat's messages have no gap", () => {
  /** Adds messages on the server. The web socket brings only the newest. */
  const miss = (count: number, { dispatch, held }: Awaited<ReturnType<typeof openChat>>) => {
    const [latest] = held();
    if (!latest) throw new Error("The chat is empty");
    for (let more = 1; more <= count; more++) held().unshift({ ...latest, id: latest.id + more });
    dispatch(addMessage({ ...chats.get(demo.stores.mugs as never, id), messages: held().slice(0, 1) }));
  };
  const expectWhole = ({ held, shown }: Awaited<ReturnType<typeof openChat>>, least: number) => {
    const ids = shown().map((message) => message.id);
    expect(ids.length).toBeGreaterThan(least);
    expect(ids).toEqual(
      held()
        .map((message) => message.id)
        .slice(0, ids.length),
    );
  };

  test("after missed ones", async () => {
    const chat = await openChat();
    const { browsed } = messagesList(id);
    miss(50, chat);
    await chat.dispatch(browsed.load(1, undefined));
    expectWhole(chat, 60);
    const older = browsed.nextPage(chat.getState());
    await chat.dispatch(browsed.load(older ?? 0, undefined));
    expectWhole(chat, 70);
  });

  test("after a message was to be resent that the web socket had brought", async () => {
    const chat = await openChat();
    miss(50, chat);
    await chat.dispatch(resendInChat(id, chat.shown()[0]?.id ?? 0));
    expectWhole(chat, 60);
  });

  test("after a failed first load", async () => {
    const chat = await openChat(false);
    const { browsed } = messagesList(id);
    chat.network.loses = () => "all";
    await expect(chat.dispatch(browsed.load(1, undefined))).rejects.toBeDefined();
    miss(1, chat);
    expect(chat.shown()).toHaveLength(1);
    chat.network.loses = () => undefined;
    for (const page of [1, 2]) {
      expect(browsed.nextPage(chat.getState())).toBe(page);
      await chat.dispatch(browsed.load(page, undefined));
    }
    expectWhole(chat, 30);
  });
});

test("an answer replaces no message that has come or changed since its request", async () => {
  const { dispatch, network, held, shown } = await openChat();
  const [latest] = held();
  if (!latest) throw new Error("The chat is empty");
  const live = (changes: object) =>
    dispatch(addMessage({ ...chats.get(demo.stores.mugs as never, id), messages: [{ ...latest, ...changes }] }));
  network.loses = () => {
    live({ status: "error" });
    live({ id: latest.id + 1 });
    return undefined;
  };
  await dispatch(messagesList(id).browsed.load(1, undefined));
  expect(shown().slice(0, 2)).toEqual([
    { ...latest, id: latest.id + 1 },
    { ...latest, status: "error" },
  ]);
});
