import { connection } from "@/core/requests/connection";
import { setLoginData } from "@/core/session/session";
import { getMessengersTokenThunk } from "@/core/session/signIn";
import { FiltersNames, setFilter } from "@/data/filters/filters";
import { chatClientsSelectors, chatRecord, chatsList } from "@/data/messages/chats";
import { openSocket } from "@/platform/socket";
import { playService } from "../../scripts/playedService";
import { disconnect, updateChatSubscription } from "./liveMessages";
import { createStore } from "./store";

jest.mock("@/core/navigation", () => ({ getCurrentRoute: () => undefined }));
jest.mock("@/platform/notices", () => jest.requireActual("@/platform/notices.web"));
jest.mock("@/platform/socket", () => ({ openSocket: jest.fn() }));
jest.useFakeTimers();

const sockets: { token: string; sent: string[]; socket: WebSocket }[] = [];

beforeEach(() => {
  sockets.length = 0;
  playService("lost");
  jest.mocked(openSocket).mockImplementation((_, token) => {
    const sent: string[] = [];
    const send = (text: string) =>
      sent.push(`${JSON.parse(text).command} ${JSON.parse(JSON.parse(text).identifier).channel}`);
    const socket = { readyState: 1, OPEN: 1, send, close: jest.fn() } as unknown as WebSocket;
    sockets.push({ token, sent, socket });
    return socket;
  });
});
afterEach(disconnect);

const signIn = (token = "one") => {
  const store = createStore();
  store.dispatch(setLoginData({ shopName: "mugs.example" }));
  store.dispatch(getMessengersTokenThunk.fulfilled({ access_token: token }, undefined));
  return store;
};
const last = () => {
  const opened = sockets.at(-1);
  if (!opened) throw new Error("Nothing was opened");
  return opened;
};
const open = () => last().socket.onopen?.({} as Event);
const lose = (code: number) => last().socket.onclose?.({ code } as CloseEvent);
const hear = (channel: string, message: unknown, more = {}) =>
  last().socket.onmessage?.({
    data: JSON.stringify({ identifier: JSON.stringify({ channel }), message, ...more }),
  } as MessageEvent);

test("the app is subscribed to chats only while a chat screen is shown", () => {
  signIn();
  open();
  for (const route of ["Dialogs", "Dialog", "Orders", "Order"]) updateChatSubscription(route);
  expect(last().sent).toEqual([
    "subscribe NewMessagesNotificationChannel",
    "subscribe MessengerAccountChannel",
    "subscribe ChatChannel",
    "unsubscribe ChatChannel",
  ]);
});

test("a closed connection is tried again every five seconds, whatever closed it", () => {
  const { getState } = signIn();
  lose(1006);
  jest.advanceTimersByTime(4999);
  expect(sockets).toHaveLength(1);
  jest.advanceTimersByTime(1);
  open();
  expect(getState().messages.connected).toBe(true);
  lose(1000);
  expect(getState().messages.connected).toBe(false);
  jest.advanceTimersByTime(5000);
  expect(sockets).toHaveLength(3);
});

test("without access to chats the connection closes, and a later token opens another", () => {
  const { dispatch, getState } = signIn();
  open();
  dispatch(getMessengersTokenThunk.rejected({ response: { status: 403 } }, undefined));
  jest.advanceTimersByTime(60_000);
  expect(last().socket.close).toHaveBeenCalled();
  expect(sockets).toHaveLength(1);
  dispatch(getMessengersTokenThunk.fulfilled({ access_token: "two" }, undefined));
  open();
  expect([last().token, getState().messages.connected]).toEqual(["two", true]);
});

const refusals = {
  "closes before it opened": () => lose(1006),
  "opens only to be refused": () => {
    open();
    hear("", undefined, { type: "disconnect", reason: "unauthorized" });
    lose(1000);
  },
};
test.each(Object.entries(refusals))(
  "a connection that %s gets a new token once, and again when the connection is back",
  async (_, close) => {
    const sent = playService({ status: 500 }, { status: 500 }, { status: 200, data: { access_token: "new" } });
    signIn("expired");
    const refuse = async () => {
      close();
      await jest.advanceTimersByTimeAsync(5000);
    };
    await refuse();
    await refuse();
    expect([sent.length, last().token]).toEqual([2, "expired"]);

    connection.noteReached();
    await refuse();
    await refuse();
    expect([sent.length, last().token]).toEqual([3, "new"]);
  },
);

test("a service that sent pings and falls silent counts as lost", () => {
  const { getState } = signIn();
  open();
  jest.advanceTimersByTime(60_000);
  expect(getState().messages.connected).toBe(true);
  hear("", undefined, { type: "ping" });
  jest.advanceTimersByTime(9999);
  hear("", undefined, { type: "ping" });
  jest.advanceTimersByTime(9999);
  expect(getState().messages.connected).toBe(true);
  jest.advanceTimersByTime(1);
  expect(getState().messages.connected).toBe(false);
  jest.advanceTimersByTime(5000);
  expect(sockets).toHaveLength(2);
});

test("the end of a session leaves nothing of its connection", () => {
  signIn();
  const former = last().socket;
  lose(1006);
  disconnect();
  jest.advanceTimersByTime(60_000);
  expect(sockets).toHaveLength(1);

  signIn("two");
  expect(last().token).toBe("two");
  disconnect();
  expect(last().socket.close).toHaveBeenCalled();
  expect([former.onmessage, last().socket.onclose]).toEqual([null, null]);
});

const chat = {
  id: 1,
  handle: "telegram",
  readed: false,
  active: true,
  messages: [],
  created_at: "",
  client_ids: [5, 9],
};

test("a message of an unknown chat is there at once, its clients follow", async () => {
  const sent = playService({ status: 200, data: [{ id: 5, name: "Ann", client_tag: null }] });
  const { getState } = signIn();
  open();
  hear("ChatChannel", chat, { type: "confirm_subscription" });
  expect(chatRecord.select(getState(), 1)).toBeUndefined();
  hear("ChatChannel", { ...chat, id: 2, client_ids: [] });
  hear("ChatChannel", chat);
  expect(chatRecord.select(getState(), 1)).toEqual(chat);
  await jest.advanceTimersByTimeAsync(10);
  expect(chatClientsSelectors.selectIds(getState())).toEqual([5]);
  expect(sent.map(({ url }) => new URL(url).searchParams.get("client_ids"))).toEqual(["5,9"]);
});

test("a chat that is loading while its message arrives is loaded again: the first answer may be older", async () => {
  const unread = { ...chat, client_ids: [] };
  playService({ status: 200, data: { ...unread, readed: true } }, { status: 200, data: unread });
  const { dispatch, getState } = signIn();
  open();
  dispatch(chatRecord.load(1));
  hear("ChatChannel", unread);
  await jest.advanceTimersByTimeAsync(10);
  expect(chatRecord.select(getState(), 1)).toEqual(unread);
});

test("a chat that is read elsewhere while the unread ones are loading doesn't stay among them", async () => {
  const unread = { ...chat, client_ids: [] };
  playService({ status: 200, data: [unread] }, { status: 200, data: [unread] }, { status: 200, data: [] });
  const { dispatch, getState } = signIn();
  open();
  const filter = { ...chatsList.filter(getState()), unreaded: true };
  dispatch(setFilter({ filtersName: FiltersNames.Dialogs, filterObject: filter }));
  await dispatch(chatsList.browsed.load(1, filter));
  dispatch(chatsList.browsed.load(1, filter));
  // Its customer writes, and a colleague reads that at once.
  for (const [id, readed] of [false, true].entries()) {
    const message = { id, chat_id: 1, owner_type: "client", created_at: "" };
    hear("ChatChannel", { ...unread, readed, messages: [message] });
  }
  await jest.advanceTimersByTimeAsync(10);
  expect(chatsList.browsed.rows(getState())).toEqual([]);
});
