/** @jest-environment node */
import { once } from "node:events";
import { request, type Server } from "node:http";
import type { AddressInfo } from "node:net";
import { setTimeout as wait } from "node:timers/promises";
import { WebSocket } from "ws";
import { state } from "../base/state";
import { sendFrame } from "../messages/socket";
import { startServer } from "../server";
import { mergePatch } from "./mergePatch";

/**
 * Set once and shared by all tests, so `port()` works only inside hooks and tests, after
 * `beforeAll` has run. Port 0 lets the system pick a free one.
 */
let server: Server;
const port = () => (server.address() as AddressInfo).port;

beforeAll(async () => {
  server = await startServer(0);
});
afterAll(() => {
  server.closeAllConnections();
  server.close();
});
// The tests share one server, so what one of them adds, such as the third account of the `lost`
// test, must be gone before the next one counts.
beforeEach(() => send("POST", "localhost", "/reset"));

/** Node can't resolve subdomains of localhost, so the subdomain is sent in the Host header. */
function send(method: string, host: string, path: string, body?: unknown, headers = {}) {
  return new Promise<{ status?: number; body: ReturnType<typeof JSON.parse> }>((resolve, reject) => {
    const sent = request({ method, port: port(), path, headers: { Host: host, ...headers } }, (answer) => {
      let text = "";
      answer.on("data", (part) => {
        text += part;
      });
      // A connection that breaks in the middle of an answer raises its error on `answer`, not on
      // `sent`; the `lost` test depends on that. The body is parsed whatever the status, so a path
      // requested through here has to answer with JSON.
      answer.on("error", reject).on("end", () => resolve({ status: answer.statusCode, body: JSON.parse(text) }));
    });
    sent.on("error", reject).end(body === undefined ? "" : JSON.stringify(body));
  });
}

async function signIn(identifier = "anna@example.com") {
  const path = "/mobile/login_by_code.json";
  const { body } = await send("POST", "accounts.localhost", path, { identifier, code: "12345", lang: "en" });
  return { Authorization: `Bearer ${body.token}` };
}

test("a merge patch changes, adds and removes keys in place", () => {
  const right = { owner: true, admin: true };
  const target = { stores: { mugs: { right, list: [1, 2] } }, gone: 1 };
  // Objects are merged level by level and null removes a key, but a list is replaced whole: [1, 2]
  // becomes [3], not [3, 2].
  mergePatch(target, {
    stores: { mugs: { right: { owner: false, admin: null }, list: [3], added: { a: 1 } } },
    gone: null,
  });
  expect(target).toEqual({ stores: { mugs: { right: { owner: false }, list: [3], added: { a: 1 } } } });
  // The nested object itself must have changed: a copy with equal contents would fail here.
  expect(target.stores.mugs.right).toBe(right);
});

test("a prepared answer is given to matching requests only, `times` times", async () => {
  const headers = await signIn();
  const path = "/admin/mobile/accounts.json";
  const status = async (host: string) => (await send("GET", host, path, undefined, headers)).status;
  await send("POST", "localhost", "/answers", {
    host: "mugs.stores.localhost",
    path: "*/accounts.json",
    status: 503,
    times: 2,
  });

  // This request fits the path but not the host, so it uses up neither of the two times.
  expect(await status("lamps.stores.localhost")).toBe(200);
  expect([
    await status("mugs.stores.localhost"),
    await status("mugs.stores.localhost"),
    await status("mugs.stores.localhost"),
  ]).toEqual([503, 503, 200]);
  const { body } = await send("GET", "localhost", "/requests");
  // The first 200 is the sign-in, the second the request to lamps. Requests that steer the server
  // are not in the list.
  expect(body.map((one: { status: number }) => one.status)).toEqual([200, 200, 503, 503, 200]);
});

test("`delay` without a status delays the usual answer", async () => {
  const headers = await signIn();
  // Without a host, path or method this fits any request, so signing in comes first to stay out of
  // the measured time.
  await send("POST", "localhost", "/answers", { delay: 150 });
  const start = Date.now();
  const { body } = await send("GET", "accounts.localhost", "/mobile/accounts.json", undefined, headers);
  expect(Date.now() - start).toBeGreaterThanOrEqual(145);
  expect(body.accounts.accepted).toHaveLength(2);
});

test("a held answer waits for its release", async () => {
  await send("POST", "localhost", "/answers", { path: "/mobile/login_by_code.json", held: true });
  let isAnswered = false;
  // Not awaited yet, because the promise can't settle before the release below.
  const answer = signIn().then(() => {
    isAnswered = true;
  });
  await wait(100);
  expect(isAnswered).toBe(false);
  await send("DELETE", "localhost", "/answers/held");
  await answer;
});

test("`lost` breaks the connection, but the request is carried out", async () => {
  const headers = await signIn();
  // Signing in is a POST too and has to come before this; the GET below is not affected.
  await send("POST", "localhost", "/answers", { method: "POST", lost: true });
  await expect(send("POST", "accounts.localhost", "/mobile/accounts.json", {}, headers)).rejects.toThrow("aborted");
  const { body } = await send("GET", "accounts.localhost", "/mobile/accounts.json", undefined, headers);
  // Three accounts instead of the usual two show that the POST took effect although its answer
  // never arrived whole.
  expect(body.accounts.accepted).toHaveLength(3);
});

test("changed permissions take effect until a reset", async () => {
  const headers = await signIn();
  const chats = () => send("GET", "mugs.stores.localhost", "/admin/mobile_chats/authenticate.json", undefined, headers);
  const permissions = { owner: false, shop_admin: false, backoffice_dialogs: false };
  await send("PATCH", "localhost", "/state", { stores: { mugs: { permissions } } });
  expect((await chats()).status).toBe(403);
  await send("POST", "localhost", "/reset");
  // The token obtained before the reset is still accepted after it.
  expect((await chats()).status).toBe(200);
});

/** Connects as browsers do, with the token as a subprotocol. */
async function openSocket(storeName: string) {
  const path = "/admin/mobile_chats/authenticate.json";
  const { body } = await send("GET", `${storeName}.stores.localhost`, path, undefined, await signIn());
  const headers = { Host: "socket.localhost" };
  // The socket is returned while it is still connecting, so a listener added right after the await
  // also gets the first message.
  return new WebSocket(`ws://127.0.0.1:${port()}/cable?`, ["wss", body.access_token], { headers });
}

test("a frame reaches only sockets that subscribed to its channel, and a store's frame only that store's", async () => {
  const socket = await openSocket("mugs");
  const frames: string[] = [];
  socket.on("message", (data) => frames.push(data.toString()));
  // The first message comes unasked, the second in reply to `subscribe`; `slice(2)` below drops
  // both.
  await once(socket, "message");
  const identifier = '{"channel":"ChatChannel"}';
  socket.send(JSON.stringify({ command: "subscribe", identifier }));
  await once(socket, "message");

  await send("POST", "localhost", "/frames", { channel: "OtherChannel", message: {} });
  await send("POST", "localhost", "/frames", { channel: "ChatChannel", message: { id: 7 } });
  // The frame may have arrived before the answer to the POST; waiting for another message would
  // then never end.
  if (frames.length < 3) await once(socket, "message");
  // The frame for OtherChannel was sent earlier, so it would stand first here if it had been
  // delivered.
  expect(frames.slice(2)).toEqual([JSON.stringify({ identifier, message: { id: 7 } })]);
  const { mugs, lamps } = state.stores;
  // Called directly, since the server runs in this process and shares `state`. The result is the
  // number of sockets reached.
  expect([mugs, lamps].map((store) => sendFrame("ChatChannel", { id: 8 }, store))).toEqual([1, 0]);
  await send("DELETE", "localhost", "/frames");
  await once(socket, "close");
});

test("unknown paths are answered with 404", async () => {
  const headers = await signIn();
  expect((await send("GET", "mugs.stores.localhost", "/admin/unknown.json", undefined, headers)).status).toBe(404);
  expect((await send("GET", "accounts.localhost", "/mobile/unknown.json", undefined, headers)).status).toBe(404);
});
