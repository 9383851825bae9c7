/** @jest-environment node */
import { once } from "node:events";
import type { Server } from "node:http";
import type { AddressInfo } from "node:net";
import type { UnknownAction } from "@reduxjs/toolkit";
import { WebSocket } from "ws";
import { setLoginData } from "@/core/session/session";
import { getMessengersToken } from "@/core/session/signIn";
import type { RootState } from "@/core/state";
import { state as demo } from "../../../demo/base/state";
import { startServer } from "../../../demo/server";
import { services } from "../../../demo/services";
import { openDemoStore } from "../../../scripts/demoStore";
import { type DialogsFilter, DialogsTypes, dialogsDefaults } from "../filters/dialogsFilter";
import type { Chat, Message } from "./chat";
import {
  addMessage,
  attachClientToChat,
  changeChannelState,
  chatClientsSelectors,
  chatRecord,
  chatsList,
  deleteChat,
  getChatThunk,
  getLastChats,
  getLastChatsThunk,
  getMessagesThunk,
  getMessengersChannels,
  getUploadAttachmentUrl,
  markMessagesAsReaded,
  markMessagesAsReadedThunk,
  messages,
  messagesList,
  messagesLoaded,
  sendMessage,
  uploadAttachment,
} from "./chats";
import { emptyThread } from "./thread";

jest.mock("@/platform/files", () => jest.requireActual("@/platform/files.web"));

const message = (id: number, status = "complete"): Message => ({
  id,
  chat_id: 0,
  owner_type: "client",
  status,
  created_at: "",
});
const answer = (id: number): Message => ({ ...message(id), owner_type: "User" });
const chat = (id: number, latest = message(id * 10), readed = true): Chat => ({
  id,
  handle: "telegram",
  readed,
  active: true,
  messages: [latest],
  created_at: "",
});

const listed = (query: { page: number; q?: string }, ...chats: Chat[]) => [
  getLastChatsThunk.pending(query),
  getLastChatsThunk.fulfilled(chats, query),
];
const stateAfter = (actions: UnknownAction[]) =>
  ({ messages: actions.reduce(messages, undefined) }) as unknown as RootState;

test.each([
  ["removes the last chat, too, if that no longer matches the filter", [[1, 2, 3]], [1, 2], [1, 2]],
  [
    "keeps the pages below it, without chats that have moved up",
    [
      [1, 2, 3],
      [4, 5, 6],
    ],
    [7, 5, 1],
    [7, 5, 1, 2, 3, 4, 6],
  ],
])("a first page that is loaded again %s", (_, pages, again, expected) => {
  const page = (ids: number[], number: number) => listed({ page: number }, ...ids.map((id) => chat(id)));
  const state = stateAfter([...pages.flatMap((ids, index) => page(ids, index + 1)), ...page(again, 1)]);
  expect(chatsList.browsed.rows(state).map(({ id }) => id)).toEqual(expected);
});

test.each([
  ["more than a page of them", 25, 0],
  ["more than a page of them, then a page of them live, in an open chat", 25, 20],
  ["less than a page of them", 15, 0],
])("chats that were written to out of sight are all there: %s", (_, missed, live) => {
  let onServer = Array.from({ length: 60 }, (_, index) => chat(60 - index));
  let seconds = 0;
  const write = (id: number) => {
    const latest = { ...message(id * 10 + ++seconds), created_at: new Date(seconds * 1000).toISOString() };
    onServer = [chat(id, latest, false), ...onServer.filter((one) => one.id !== id)];
    return onServer[0] as Chat;
  };
  const page = (number: number) => listed({ page: number }, ...onServer.slice(number * 20 - 20, number * 20));
  const shown = (state: RootState) => chatsList.browsed.rows(state).map(({ id }) => id);
  for (const { id } of [...onServer].reverse()) write(id);

  const actions: UnknownAction[] = [1, 2, 3].flatMap(page);
  for (let id = 1; id <= missed; id++) write(id * 2);
  for (let id = 1; id <= live; id++) actions.push(addMessage(write(id * 2 - 1)));
  actions.push(...page(1));
  const ids = onServer.map(({ id }) => id);
  const rows = shown(stateAfter(actions));
  expect(rows).toEqual(ids.slice(0, rows.length));
  expect(shown(stateAfter([...actions, ...page(2), ...page(3)]))).toEqual(ids);
});

describe("a live message", () => {
  const read = (id: number, page: number, ...ids: number[]) => [
    getMessagesThunk.pending({ id, page }),
    messagesLoaded({ id, loaded: ids.map((one) => message(one)), nextPage: page + 1, before: emptyThread() }),
  ];
  // Messages of the same second may come in any order.
  const start = [...listed({ page: 1 }, chat(1), chat(2)), ...read(2, 1, 20, 18, 19)];
  const writtenIn = (state: RootState, id: number) =>
    messagesList(id)
      .browsed.rows(state)
      .map((one) => one.id);

  const cases: [string, UnknownAction[], Chat, order: number[], written: number[], shown?: number][] = [
    ["new: its chat comes first", start, chat(2, message(21)), [2, 1], [21, 20, 19, 18]],
    ["changed: all stay where they are", start, chat(2, message(19, "error")), [1, 2], [20, 19, 18], 20],
    ["of a chat that was not opened", start, chat(1, message(11)), [1, 2], []],
    [
      "overtaken by a newer one: both are there",
      [...start, addMessage(chat(2, message(22)))],
      chat(2, message(21)),
      [2, 1],
      [22, 21, 20, 19, 18],
      22,
    ],
    ["with the status of one that isn't loaded", start, chat(2, message(9)), [1, 2], [20, 19, 18], 20],
    ["of an unknown unread chat", start, chat(3, message(30), false), [3, 1, 2], []],
    ["of an unknown chat that was read elsewhere", start, chat(3), [1, 2], []],
    [
      "of a chat that was only opened",
      [...start, getChatThunk.fulfilled(chat(3), 3)],
      chat(3, message(31)),
      [3, 1, 2],
      [],
    ],
    [
      "of a chat that was only found",
      [...start, ...listed({ page: 1, q: "x" }, chat(3))],
      chat(3, message(31)),
      [3, 1, 2],
      [],
    ],
  ];
  test.each(cases)("%s", (_, before, live, order, written, shown = live.messages[0]?.id) => {
    const state = stateAfter([...before, addMessage(live)]);
    expect(chatsList.browsed.rows(state).map(({ id }) => id)).toEqual(order);
    expect(writtenIn(state, live.id)).toEqual(written);
    const known = chatRecord.select(state, live.id);
    if (known) expect(known.messages[0]?.id).toBe(shown);
  });

  test.each<[string, Partial<DialogsFilter>, Chat, number[], doubted: number | undefined]>([
    ["fits the channel", { type: DialogsTypes.TELEGRAM }, chat(3, message(30), false), [3, 1, 2], undefined],
    ["is of another channel", { type: DialogsTypes.WHATS_APP }, chat(3, message(30), false), [1, 2], undefined],
    ["is unread", { unreaded: true }, chat(2, message(21), false), [2, 1], undefined],
    ["was read elsewhere", { unreaded: true }, chat(2, message(21)), [1, 2], 1],
    ["is unanswered", { unanswered: true }, chat(2, message(21)), [2, 1], undefined],
    ["was answered by a colleague", { unanswered: true }, chat(2, answer(21)), [1, 2], 1],
  ])("in a filtered list: a chat that %s", (_, filter, live, expected, doubted) => {
    const state = stateAfter([...start, addMessage(live, { ...dialogsDefaults, ...filter })]);
    expect(chatsList.browsed.rows(state).map(({ id }) => id)).toEqual(expected);
    expect(chatsList.browsed.doubtedPage(state)).toBe(doubted);
  });

  test("keeps a chat that was just read at the top if the answer to an older request comes after it", () => {
    const [ask, older] = listed({ page: 1 }, chat(1), chat(3));
    const live = addMessage(chat(2, message(21), false));
    const state = stateAfter([
      ...start,
      markMessagesAsReadedThunk.fulfilled({}, 2),
      ask,
      live,
      older,
    ] as UnknownAction[]);
    expect(chatsList.browsed.rows(state).map(({ id }) => id)).toEqual([2, 1, 3]);
  });

  test("stays if the answer to an older request comes after it", () => {
    const [askChats, chats] = listed({ page: 1 }, chat(1), chat(2));
    const [askMessages, written] = read(2, 1, 20, 19);
    const live = [addMessage(chat(2, message(21), false)), addMessage(chat(3, message(30), false))];
    const state = stateAfter([askChats, askMessages, ...live, chats, written] as UnknownAction[]);
    expect(chatsList.browsed.rows(state).map(({ id }) => id)).toEqual([3, 2, 1]);
    expect(chatRecord.select(state, 2)).toMatchObject({ readed: false, messages: [{ id: 21 }] });
    expect(writtenIn(state, 2)).toEqual([21, 20, 19]);
  });

  test("shifts the next page, but lists no chat twice", () => {
    const state = stateAfter([...start, addMessage(chat(2, message(21))), ...read(2, 2, 18, 17)]);
    expect(writtenIn(state, 2)).toEqual([21, 20, 19, 18, 17]);
  });
});

test("chats are listed with their clients, found, marked, linked and archived", async () => {
  const { dispatch, getState } = openDemoStore({ messages });
  await dispatch(chatsList.browsed.load(1, { unreaded: true, unanswered: false, type: undefined }));
  const listed = () => chatsList.browsed.rows(getState());
  const [first] = listed();
  if (!first) throw new Error("Nothing is unread");
  const known = chatClientsSelectors.selectEntities(getState());
  expect(
    listed()
      .flatMap(({ client_ids }) => client_ids ?? [])
      .filter((id) => !known[id]),
  ).toEqual([]);

  const name = first.user_info?.full_name ?? first.user_info?.first_name ?? "";
  await dispatch(getLastChats({ page: 1, q: name }));
  expect(chatsList.found.rows(getState())).toContainEqual(first);

  await dispatch(markMessagesAsReaded(first.id));
  await dispatch(attachClientToChat({ chat_id: first.id, client_id: 9, name: "Ann" }));
  const changed = { ...first, readed: true, client_ids: [9] };
  expect(listed()[0]).toEqual(changed);
  expect(chatsList.found.rows(getState())).toContainEqual(changed);

  await dispatch(deleteChat(first.id));
  expect(listed()).not.toContainEqual(changed);
  expect((await dispatch(getLastChats({ page: 1 }))).map(({ id }) => id)).not.toContain(first.id);
});

test("access to chats depends on the answer to the token request", async () => {
  const { dispatch, getState } = openDemoStore({ messages });
  const permissions = demo.stores.mugs?.permissions ?? {};
  await dispatch(getLastChats({ page: 1 }));
  Object.assign(permissions, { owner: false, shop_admin: false, backoffice_dialogs: false });
  await expect(dispatch(getMessengersToken())).rejects.toMatchObject({ response: { status: 403 } });
  expect([getState().messages.noAccess, chatsList.browsed.rows(getState())]).toEqual([true, []]);
  await expect(dispatch(getLastChats({ page: 1 }))).rejects.toMatchObject({ response: { status: 403 } });
  permissions.backoffice_dialogs = "read";
  await dispatch(getMessengersToken());
  expect(getState().messages.noAccess).toBe(false);
  await expect(dispatch(deleteChat(1))).rejects.toMatchObject({ response: { status: 403 } });
});

test.each([undefined, "expired"])("chats are loaded although the token was %s", async (messengersToken) => {
  const { dispatch } = openDemoStore({ messages });
  dispatch(setLoginData({ messengersToken }));
  expect(await dispatch(getLastChats({ page: 1 }))).not.toEqual([]);
});

test("a channel fails and works again", async () => {
  const { dispatch, getState } = openDemoStore({ messages });
  await dispatch(getMessengersChannels());
  const telegram = () => getState().messages.channels.find(({ handle }) => handle === "telegram");
  dispatch(changeChannelState({ handle: "telegram", action_type: "deactivation" }));
  dispatch(changeChannelState({ handle: "telegram", action_type: "renaming" }));
  expect(telegram()).toMatchObject({ activated: false, activated_before: true });
  dispatch(changeChannelState({ handle: "telegram", action_type: "activation" }));
  expect(telegram()).toMatchObject({ activated: true });
});

describe("over the web socket", () => {
  const { fetch } = global;
  let server: Server;
  let socket: WebSocket;

  beforeEach(async () => {
    // Two files on the phone. All other addresses are requested from the sample services.
    const files: Record<string, string> = { "file:///cup.png": "foo", "file:///half.png": "f" };
    global.fetch = async (address, init) =>
      String(address) in files ? new Response(files[String(address)]) : services.fetch(new Request(address, init));
    server = await startServer(0);
  });

  afterEach(() => {
    global.fetch = fetch;
    socket.terminate();
    server.close();
  });

  test("a message with a file arrives over the socket, is delivered and answered", async () => {
    const { dispatch, getState } = openDemoStore({ messages });
    const { port } = server.address() as AddressInfo;
    socket = new WebSocket(`ws://127.0.0.1:${port}/cable?`, "wss", {
      headers: { Host: "socket.localhost", Authorization: getState().loginData.messengersToken },
    });
    const frames: { type?: string; message: Chat }[] = [];
    socket.on("message", (data) => frames.push(JSON.parse(data.toString())));
    await once(socket, "open");
    socket.send(JSON.stringify({ command: "subscribe", identifier: '{"channel":"ChatChannel"}' }));
    while (frames.at(-1)?.type !== "confirm_subscription") await once(socket, "message");

    const file = { filename: "cup.png", content_type: "image/png", byte_size: 3, checksum: "rL0Y20zC+Fzt72VPzMSk2A==" };
    const { direct_upload, signed_id = "" } = await dispatch(getUploadAttachmentUrl(file));
    const { url, headers } = direct_upload;
    await expect(dispatch(uploadAttachment(url, headers, "file:///half.png"))).rejects.toThrow("400");
    await dispatch(uploadAttachment(url, headers, "file:///cup.png"));

    await dispatch(getLastChats({ page: 2 }));
    await dispatch(messagesList(30).browsed.load(1, undefined));
    await dispatch(sendMessage({ id: 30, body: "Look", blob_ids: [signed_id] }));
    const chats = () => frames.filter(({ type }) => !type).map((frame) => frame.message);
    while (chats().length < 3) await once(socket, "message");
    for (const live of chats()) dispatch(addMessage(live));

    const [answer, sent] = messagesList(30).browsed.rows(getState());
    expect(answer).toMatchObject({ owner_type: "client" });
    expect(sent).toMatchObject({ message_body: "Look", status: "complete", attachments: [{ filename: "cup.png" }] });
    expect(await (await global.fetch(sent?.attachments?.[0]?.path ?? "")).text()).toBe("foo");
    expect(chatsList.browsed.rows(getState())[0]).toMatchObject({ id: 30, readed: false });
  }, 20_000);
});
