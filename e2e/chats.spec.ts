import type { Page } from "@playwright/test";
import type { phone as playedPhone } from "../src/platform/phone.web";
import { button, enterStore, expect, services, test, untilLoaded } from "./app";

declare const phone: typeof playedPhone;

test.use({
  permissions: ["microphone"],
  launchOptions: async ({ launchOptions }, use) =>
    use({
      ...launchOptions,
      args: [
        ...(launchOptions.args ?? []),
        "--use-fake-device-for-media-stream",
        "--use-fake-ui-for-media-stream",
        "--autoplay-policy=no-user-gesture-required",
      ],
    }),
});

const sending = "/api/messengers/dialog/v1/chats/send_message";

const openChats = async (page: Page) => {
  await enterStore(page);
  await page.getByRole("tab", { name: /^Dialogs/ }).click();
};
const chat = (page: Page, name: string) => page.getByRole("button", { name: new RegExp(`^${name}`) }).first();
const openChat = async (page: Page, name = "Noah Hughes") => {
  await openChats(page);
  await chat(page, name).click();
  await expect(input(page)).toBeVisible();
};
const input = (page: Page) => page.getByRole("textbox", { name: "Type a text..." });
/** A message in the open chat, not its copy in the list of chats behind it. */
const said = (page: Page, text: string) => page.getByText(text, { exact: true }).and(page.locator(":not([inert] *)"));
/** The length of the running recording, not the time of an order or a message, which may read the same. */
const recorded = (page: Page) =>
  button(page, "Cancel")
    .locator("..")
    .getByText(/^00:0[1-9]$/);
const write = async (page: Page, text: string) => {
  await input(page).fill(text);
  await button(page, "Send").click();
};

test("a customer is answered and writes again, also after a lost connection", async ({ page }) => {
  await openChat(page);
  await services.answer({ path: sending, held: true });
  await write(page, "It arrives tomorrow.");
  await expect(input(page)).toHaveAttribute("placeholder", "It arrives tomorrow.");
  await services.release();
  await expect(said(page, "It arrives tomorrow.")).toHaveCount(1);
  await expect(input(page)).toHaveValue("");
  await services.cutSockets();
  await input(page).fill("Between nine and ten.");
  await button(page, "Send").press("Enter");
  await expect(input(page)).toBeFocused();
  await expect(said(page, "Between nine and ten.")).toHaveCount(1);

  // A message that arrived while the socket was closed is marked as read after it has reconnected.
  await services.change({ stores: { mugs: { chats: { 2: { readed: false } } } } });
  await services.forgetRequests();
  await services.cutSockets();
  const asked = async () => (await services.requests()).map(({ path }) => path.split("/").at(-1));
  await expect.poll(asked).toContain("mark_messages_as_readed");
});

test("a tapped notification about the open chat shows its message, though the web socket has missed that", async ({
  page,
}) => {
  await openChat(page);
  await page.waitForLoadState("networkidle");
  const missed = { id: 9e8, chat_id: 2, owner_type: "client", message_body: "Still there?", created_at: new Date() };
  await services.answer({ path: "*/chats/messages", body: [missed] });
  await page.evaluate(() => phone.push({ id: "a", data: { chat_id: 2 } }, "opened"));
  await expect(said(page, "Still there?")).toBeVisible();
});

test("a message that arrives while the phone is in a pocket stays unread until the chat is in sight again", async ({
  page,
}) => {
  await openChat(page);
  const marked = async () =>
    (await services.requests()).filter(({ path }) => /mark_messages_as_readed/.test(path)).length;
  await expect.poll(marked).toBe(1);
  await services.forgetRequests();
  await page.evaluate(() => phone.leave());
  for (const [index, message_body] of ["Hello?", "Still there?"].entries()) {
    const message = { id: 9e8 + index, chat_id: 2, owner_type: "client", message_body, created_at: new Date() };
    await services.sendFrame("ChatChannel", { id: 2, readed: false, messages: [message] });
    await expect(said(page, message_body)).toBeVisible();
  }
  expect(await marked()).toBe(0);
  await page.evaluate(() => phone.enter());
  await expect.poll(marked).toBe(1);
});

test("a refused message stays in the input; after a lost answer nothing is sent twice", async ({ page }) => {
  await openChat(page);
  await services.answer({ path: sending, status: 422, body: { errors: { body: ["is too rude"] } } });
  await write(page, "A refused text");
  await expect(page.getByText(/is too rude/)).toBeVisible();
  // The error message doesn't cover the input: the text can be corrected at once.
  await input(page).click({ trial: true, timeout: 1000 });
  await expect(input(page)).toHaveValue("A refused text");

  await services.answer({ path: sending, lost: true });
  await write(page, "Nobody says that it arrived");
  await expect(said(page, "Nobody says that it arrived")).toHaveCount(1);
  await expect(input(page)).toHaveValue("");
});

test("a half-typed message is still there after a look at another chat", async ({ page }) => {
  await openChat(page);
  await input(page).fill("Half a sent");
  await button(page, "Back").last().click();
  await chat(page, "Arthur Okafor").click();
  await expect(input(page).last()).toHaveValue("");
  await button(page, "Back").last().click();
  await chat(page, "Noah Hughes").click();
  await expect(input(page)).toHaveValue("Half a sent");
});

test("the list loads on opening, on coming back to it and after a lost connection, a chat only its newest page", async ({
  page,
}) => {
  const asked = async (path: RegExp) => (await services.requests()).filter((request) => path.test(request.path)).length;
  await enterStore(page);
  await untilLoaded(page);
  await page.getByRole("tab", { name: /^Dialogs/ }).click();
  await expect(chat(page, "Noah Hughes")).toBeVisible();
  await page.waitForLoadState("networkidle");
  expect(await asked(/chats\/last/)).toBe(1);

  await chat(page, "Женя Бондаренко").click();
  await expect(input(page)).toBeVisible();
  await page.waitForLoadState("networkidle");
  expect(await asked(/chats\/messages/)).toBe(1);
  await button(page, "Back").last().click();
  await expect.poll(() => asked(/chats\/last/)).toBe(2);

  // A lost connection loads nothing: that would only fail, and show an error by itself.
  await services.cutSockets();
  await expect(page.getByText("Connecting...")).toBeVisible();
  expect(await asked(/chats\/last/)).toBe(2);
  await expect.poll(() => asked(/chats\/last/)).toBe(3);
});

test("older messages keep their place on the screen while others are added above and below", async ({ page }) => {
  // This chat has many pages of messages.
  await openChat(page, "Женя Бондаренко");
  await page.waitForLoadState("networkidle");
  await page.mouse.move(195, 400);
  const scroll = async (by: number) => {
    await page.mouse.wheel(0, by);
    await page.waitForTimeout(500);
  };
  /** The times under the visible messages, each with its position. */
  const places = () =>
    page.getByText(/\d:\d\d$/).evaluateAll((times) =>
      times
        .flatMap((time) => {
          const { top } = time.getBoundingClientRect();
          const isSeen = top > 100 && top < 700 && !time.closest("[aria-hidden=true]");
          return isSeen ? `${time.textContent} at ${Math.round(top)}` : [];
        })
        .sort(),
    );
  /** The same once scrolling has stopped. */
  const restingPlaces = async (): Promise<string[]> => {
    const before = await places();
    await page.waitForTimeout(300);
    const now = await places();
    return String(now) === String(before) ? now : restingPlaces();
  };
  const measureList = () =>
    page.evaluate(() => {
      let list = document.elementFromPoint(195, 400);
      while (list && list.scrollHeight < list.clientHeight + 100) list = list.parentElement;
      const { scrollHeight: room = 0, clientHeight = 0, scrollTop = 0 } = list ?? {};
      return { room, below: room - clientHeight - scrollTop };
    });
  const room = async () => (await measureList()).room;

  const older = "/api/messengers/dialog/v1/chats/messages";
  const asked = async () => (await services.requests()).filter(({ path }) => path === older);

  // A chat that is still loading scrolls back to its end: repeat until it stays.
  while ((await measureList()).below < 300) await scroll(-400);
  const recent = await restingPlaces();
  const roomOfRecent = await room();
  const id = Number(new Map((await asked()).at(-1)?.query).get("id"));
  const message = { id: 9e8, chat_id: id, owner_type: "client", message_body: "Any news?", created_at: new Date() };
  await services.sendFrame("ChatChannel", { id, readed: false, messages: [message] });
  await expect.poll(room).toBeGreaterThan(roomOfRecent);
  await expect(said(page, "Any news?")).not.toBeInViewport();
  expect(await places()).toEqual(recent);

  await services.answer({ path: older, held: true });
  await services.forgetRequests();
  while (!(await asked()).length) await scroll(-2000);
  const old = await restingPlaces();
  const roomOfOld = await room();
  await services.release();
  expect(old).not.toEqual([]);
  await expect.poll(room).toBeGreaterThan(roomOfOld + 500);
  expect(await restingPlaces()).toEqual(old);

  await button(page, "To the newest message").click();
  await expect(said(page, "Any news?")).toBeInViewport();
});

test("a picture and a voice message are sent", async ({ page }) => {
  await openChat(page);
  await button(page, "Add attachment").click();
  const choosing = page.waitForEvent("filechooser");
  await page.getByRole("dialog").getByText("Gallery").click();
  await (await choosing).setFiles("demo/messages/files/blue-mug.jpg");
  await expect(button(page, "Photo, blue-mug.jpg")).toBeVisible();
  await button(page, "Send").click();
  await expect(button(page, "Delete, blue-mug.jpg")).toHaveCount(0);
  await expect(button(page, "Photo, blue-mug.jpg")).toBeVisible();

  await input(page).fill("Listen");
  await button(page, "Record a voice message").click();
  await expect(recorded(page)).toBeVisible();
  // No text can be sent during a recording.
  await expect(button(page, "Send")).toBeDisabled();
  await button(page, "Stop").click();
  await button(page, "Send").click();
  await expect(page.getByText(/^audio_message_\d{6}_\d{8}\.ogg$/)).toBeVisible();
  await page.getByRole("button", { name: /^Play, audio_message/ }).click();
  await expect(page.getByText(/\/ 0:0[1-9]/)).toBeVisible();
});

test("a voice message is still there after leaving the chat as soon as it was recorded", async ({ page }) => {
  await openChat(page);
  await button(page, "Record a voice message").click();
  await expect(recorded(page)).toBeVisible();
  await page.evaluate(() => {
    for (const name of ["Stop", "Back"]) document.querySelector<HTMLElement>(`[aria-label="${name}"]`)?.click();
  });
  await expect(input(page)).toHaveCount(0);
  await chat(page, "Noah Hughes").click();
  await expect(page.getByRole("button", { name: /^Play, audio_message_.*\.ogg$/ })).toBeVisible();
});

test("cancelling a recording or leaving the chat closes the microphone", async ({ page }) => {
  // Collects the tracks of every microphone that is opened.
  await page.addInitScript(() => {
    const tracks: MediaStreamTrack[] = [];
    const open = navigator.mediaDevices.getUserMedia.bind(navigator.mediaDevices);
    navigator.mediaDevices.getUserMedia = async (wishes) => {
      const stream = await open(wishes);
      tracks.push(...stream.getTracks());
      return stream;
    };
    Object.assign(window, { isHeard: () => tracks.some(({ readyState }) => readyState === "live") });
  });
  const isHeard = () => page.evaluate(() => (window as unknown as { isHeard: () => boolean }).isHeard());
  const record = async () => {
    await button(page, "Record a voice message").click();
    await expect(recorded(page)).toBeVisible();
    expect(await isHeard()).toBe(true);
  };
  await openChat(page);
  await record();
  await button(page, "Cancel").click();
  await expect.poll(isHeard).toBe(false);

  await record();
  await page.evaluate(() => phone.push({ id: "a", data: { chat_id: 5 } }, "opened"));
  await expect(page.getByRole("heading", { name: "Noah Hughes" })).toBeHidden();
  await expect.poll(isHeard).toBe(false);
  await button(page, "Back").click();

  await record();
  await page.getByRole("tab", { name: "Orders" }).click();
  await expect.poll(isHeard).toBe(false);
  await page.getByRole("tab", { name: "Dialogs" }).last().click();
  await expect(button(page, "Record a voice message")).toBeVisible();
});

test("chats are searched and filtered, and several marked at once", async ({ page }) => {
  await openChats(page);
  await page.getByRole("searchbox", { name: "Search" }).last().fill("Okafor");
  await expect(chat(page, "Arthur Okafor")).toBeVisible();
  await expect(chat(page, "Noah Hughes")).not.toBeVisible();
  await button(page, "Cancel").click();

  await button(page, "Refine").click();
  await page.getByText("Unread", { exact: true }).click();
  await button(page, "Apply").click();
  await expect(chat(page, "Arthur Okafor")).toHaveCount(0);
  await button(page, "Select").click();
  const boxes = page.getByRole("checkbox");
  await boxes.nth(0).click();
  await boxes.nth(1).click();
  await expect(page.getByText("Selected 2")).toBeVisible();
  await button(page, "Menu").click();
  await page.getByRole("dialog").getByText("Mark as read").click();
  await expect(page.getByText("Completed successfully")).toBeVisible();
  await expect(boxes).toHaveCount(0);
});

test("from a chat to its orders and back", async ({ page }) => {
  const choose = async (command: string) => {
    await button(page, "Menu").last().click();
    await page.getByRole("dialog").getByText(command).click();
  };
  const order = page.getByRole("heading", { name: /^#\d+/ });
  await openChat(page);
  await choose("Go to last order");
  await expect(order).toBeVisible();
  await button(page, "Comment").dblclick();
  await page.getByRole("textbox", { name: "Comment" }).fill("Half a comment");
  await button(page, "Back").click();
  await page.getByRole("alertdialog").getByRole("button", { name: "Leave" }).click();
  await expect(input(page)).toBeVisible();
  await expect(page.getByRole("heading", { name: "Noah Hughes" })).toBeVisible();

  await choose("Go to client");
  await page.getByRole("button", { name: /№\d+/ }).last().click();
  await expect(order).toBeVisible();
  await button(page, "Back").click();
  await expect(page.getByRole("heading", { name: "Last orders" })).toBeVisible();
  await button(page, "Back").last().click();
  await expect(input(page)).toBeVisible();
});

test("a failed message can be resent after a try without a connection, and isn't delivered twice", async ({
  page,
  context,
}) => {
  const resending = "/api/messengers/dialog/v1/chats/messages/resend";
  const failed = button(page, "Not delivered");
  const resend = button(page, "Resend");
  await openChats(page);
  await page.evaluate(() => phone.push({ id: "a", data: { chat_id: 22 } }, "opened"));
  await failed.click();
  await context.setOffline(true);
  await resend.click();
  await expect(page.getByText("Internet connection error")).toBeVisible();
  await failed.click();
  await context.setOffline(false);
  await services.answer({ path: resending, lost: true });
  await services.answer({ path: "/api/messengers/dialog/v1/chats/messages", held: true });
  await resend.click();
  const isBeingSent = page.getByRole("progressbar", { name: "Send" });
  await expect(isBeingSent).toBeVisible();
  await services.release();
  await expect(isBeingSent.or(failed)).toHaveCount(0);
  expect((await services.requests()).filter(({ path }) => path === resending)).toHaveLength(1);
});

test("a client that is renamed on its card has the new name in the chat", async ({ page }) => {
  await openChat(page, "Arthur Okafor");
  await button(page, "Menu").last().click();
  await page.getByRole("dialog").getByText("Go to client").click();
  await button(page, "Edit").last().click();
  await page.getByLabel("Surname").fill("Newman");
  await button(page, "Save").last().click();
  await expect(page.getByText("Changed successfully")).toBeVisible();
  await button(page, "Back").last().click();
  await expect(page.getByRole("heading", { name: "Arthur Newman" })).toBeVisible();
});

test("a client made from a chat is made once, although linking them failed at first", async ({ page }) => {
  const attach = "/admin/mobile_chats/attach_client.json";
  const sentTo = async (path: string) =>
    (await services.requests()).filter((request) => request.method === "POST" && request.path === path).length;
  await openChat(page, "Chat № 6");
  await button(page, "Menu").last().click();
  await page.getByRole("dialog").getByText("Create client").click();
  await page.getByLabel("Name *", { exact: true }).fill("Olga Newcomer");
  await page.getByLabel("Phone *").fill("79051234567");
  await services.answer({ path: attach, status: 503 });
  await button(page, "Save").last().click();
  await expect(page.getByRole("heading", { name: "Olga Newcomer" }).first()).toBeVisible();

  await button(page, "Back").last().click();
  await button(page, "Menu").last().click();
  await page.getByRole("dialog").getByText("Go to Client").click();
  await expect(page.getByRole("heading", { name: "Olga Newcomer" }).first()).toBeVisible();
  await expect.poll(() => sentTo(attach)).toBe(2);
  expect(await sentTo("/admin/clients.json")).toBe(1);
});

test("a malformed message breaks neither the chat nor its other parts", async ({ page }) => {
  const of = { chat_id: 1, owner_type: "client", created_at: new Date().toISOString() };
  const file = { id: 1, path: "http://messages.localhost/a", filename: null, content_type: null, byte_size: 1 };
  await services.answer({
    path: "*/chats/messages",
    body: [
      { ...of, id: 903, message_body: "No files", attachments: null },
      { ...of, id: 902, message_body: "A file", attachments: [file] },
      { ...of, id: 901, message_body: { odd: true }, attachments: [] },
    ],
    times: 0,
  });
  await openChat(page);
  for (const text of ["No files", "A file", "This can’t be shown"])
    await expect(said(page, text).first()).toBeVisible();
});
