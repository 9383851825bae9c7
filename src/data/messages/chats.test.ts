/** @jest-environment node */
import { once } from "node:events";
import type { Server } from "node:http";
import type { AddressInfo } from "node:net";
import type { UnknownAction } from "@reduxjs/toolkit";
import { WebSocket } from "ws";
import { getMessengersToken } from "@/core/signIn";
import { state as demo } from "../../../demo/base/state";
import { startServer } from "../../../demo/server";
import { services } from "../../../demo/services";
import { openDemoStore } from "../../../scripts/demoStore";
import type { Chat, Message } from "./chat";
import {
  addMessage,
  attachClientToChat,
  changeChannelState,
  chatsSelectors,
  deleteChat,
  getChat,
  getChatThunk,
  getClientsChatsInfo,
  getLastChats,
  getLastChatsThunk,
  getMessages,
  getMessagesThunk,
  getMessengersChannels,
  getUploadAttachmentUrl,
  lastChatPageReset,
  messages,
  searchChatsSelectors,
  sendMessage,
  uploadAttachment,
} from "./chats";

jest.mock("@/platform/files", () => jest.requireActual("@/platform/files.web"));

const message = (id: number, status = "complete"): Message => ({
  id,
  chat_id: 0,
  owner_type: "client",
  status,
  created_at: "",
});
const chat = (id: number, latest = message(id * 10), readed = true): Chat => ({
  id,
  handle: "telegram",
  readed,
  active: true,
  messages: [latest],
  created_at: "",
});

describe("a live message", () => {
  const listed = (query: { page: number; q?: string }, ...chats: Chat[]) => [
    getLastChatsThunk.pending(query),
    getLastChatsThunk.fulfilled(chats, query),
  ];
  const read = (id: number, page: number, ...ids: number[]) => [
    getMessagesThunk.pending({ id, page }),
    getMessagesThunk.fulfilled(
      ids.map((one) => message(one)),
      { id, page },
    ),
  ];
  const start = [...listed({ page: 1 }, chat(1), chat(2)), ...read(2, 1, 20, 19, 18)];
  const changed = chat(2, message(19, "error"));

  const cases: [string, UnknownAction[], Chat, order: number[], loaded: number[] | undefined, shown?: number][] = [
    ["new: its chat comes first, the oldest makes room", start, chat(2, message(21)), [2, 1], [21, 20, 19]],
    ["new in a chat loaded to its end", [...start, ...read(2, 2)], chat(2, message(21)), [2, 1], [21, 20, 19, 18]],
    ["changed: all stay where they are, the latest stays the latest", start, changed, [1, 2], [20, 19, 18], 20],
    ["of an unknown unread chat", start, chat(3, message(30), false), [3, 1, 2], []],
    ["of an unknown chat that was read elsewhere", start, chat(3), [1, 2], undefined],
    [
      "of a chat that was only opened",
      [...start, getChatThunk.fulfilled(chat(3), 3)],
      chat(3, message(31), false),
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
  test.each(cases)("%s", (_, before, live, order, loaded, shown = live.messages[0]?.id) => {
    const state = [...before, addMessage(live)].reduce(messages, undefined);
    expect(state?.chats.ids).toEqual(order);
    expect(state?.messages[live.id]?.map(({ id }) => id)).toEqual(loaded);
    for (const { entities } of [state?.chats, state?.searchChats].filter((one) => one !== undefined)) {
      if (entities[live.id]) expect(entities[live.id]?.messages[0]?.id).toBe(shown);
    }
  });

  test("moves the next page on; nothing is listed twice, and another chat's late page ends nothing", () => {
    const actions = [...start, addMessage(chat(2, message(21))), ...read(2, 2, 19, 18, 17)];
    const late = [getMessagesThunk.pending({ id: 1, page: 1 }), getMessagesThunk.fulfilled([], { id: 2, page: 3 })];
    const state = [...actions, lastChatPageReset(), ...late].reduce(messages, undefined);
    expect(state?.messages[2]?.map(({ id }) => id)).toEqual([21, 20, 19, 18, 17]);
    expect(state).toMatchObject({ nextChatPage: 1, lastChatPage: false });
  });
});

test("chats are listed with their clients, found, linked and archived", async () => {
  const { dispatch, getState } = openDemoStore({ messages });
  const [first] = await dispatch(getLastChats({ page: 1, unreaded: true }));
  if (!first) throw new Error("Nothing is unread");
  expect(getState().messages).toMatchObject({ refreshing: true, nextPage: 2 });
  await dispatch(getClientsChatsInfo([]));
  expect(getState().messages.refreshing).toBe(false);

  const name = first.user_info?.full_name ?? first.user_info?.first_name ?? "";
  await dispatch(getLastChats({ page: 1, q: name }));
  expect(searchChatsSelectors.selectIds(getState())).toContain(first.id);

  await dispatch(attachClientToChat({ chat_id: first.id, client_id: 9, name: "Ann" }));
  await dispatch(getChat(first.id));
  expect(chatsSelectors.selectById(getState(), first.id)).toMatchObject({ client_ids: [9] });
  expect(searchChatsSelectors.selectById(getState(), first.id)).toMatchObject({ client_ids: [9] });

  await dispatch(deleteChat(first.id));
  expect(chatsSelectors.selectIds(getState())).not.toContain(first.id);
  expect((await dispatch(getLastChats({ page: 1 }))).map(({ id }) => id)).not.toContain(first.id);
});

test("the right to chats comes and goes with the token", async () => {
  const { dispatch, getState } = openDemoStore({ messages });
  const permissions = demo.stores.mugs?.permissions ?? {};
  await dispatch(getLastChats({ page: 1 }));
  Object.assign(permissions, { owner: false, shop_admin: false, backoffice_dialogs: false });
  await expect(dispatch(getMessengersToken())).rejects.toMatchObject({ response: { status: 403 } });
  expect(getState().messages).toMatchObject({ noAccess: true, chats: { ids: [] }, refreshing: false });
  permissions.backoffice_dialogs = "read";
  await dispatch(getMessengersToken());
  expect(getState().messages.noAccess).toBe(false);
  await expect(dispatch(deleteChat(1))).rejects.toMatchObject({ response: { status: 403 } });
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
    // Two files of the phone; all else is asked of the services.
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

  test("a message with a file comes back, is delivered and answered", async () => {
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
    await dispatch(getMessages({ id: 30, page: 1 }));
    await dispatch(sendMessage({ id: 30, body: "Look", blob_ids: [signed_id] }));
    const chats = () => frames.filter(({ type }) => !type).map((frame) => frame.message);
    while (chats().length < 3) await once(socket, "message");
    for (const live of chats()) dispatch(addMessage(live));

    const [answer, sent] = getState().messages.messages[30] ?? [];
    expect(answer).toMatchObject({ owner_type: "client" });
    expect(sent).toMatchObject({ message_body: "Look", status: "complete", attachments: [{ filename: "cup.png" }] });
    expect(await (await global.fetch(sent?.attachments?.[0]?.path ?? "")).text()).toBe("foo");
    expect(chatsSelectors.selectAll(getState())[0]).toMatchObject({ id: 30, readed: false });
  }, 20_000);
});
