/*
 * Checks the entry code that covers the app after an absence: what survives under it, what has to
 * wait for it and what must not happen behind it. Most tests start with `enterWithCode`, then
 * `awayFor` lets the played phone leave and return, and `typeCode` opens the app again. Links,
 * notifications, files and scans go through the global `phone` inside the page, whose log also
 * shows what was opened outside the app. Held answers of `services` put a slow request exactly
 * across the moment of locking.
 */
import type { Page } from "@playwright/test";
import type { phone as playedPhone } from "../src/platform/phone.web";
import { button, enterStore, expect, restartWith, services, test, untilLoaded } from "./app";

declare const phone: typeof playedPhone;

const vera = "vera@staff.example";
const tab = (page: Page, name: string) => page.getByRole("tab", { name }).first();
const lock = (page: Page) => page.getByRole("heading", { name: "Enter the code" });
const question = (page: Page) => page.getByRole("alertdialog");

/**
 * Leaving and returning follow each other at once, and the length of the absence is just a number,
 * so no test has to wait. It is handed over as an argument because the function runs in the page
 * and can't see the variables of the test.
 */
const awayFor = (page: Page, seconds: number) =>
  page.evaluate((time) => {
    phone.leave();
    phone.enter(time);
  }, seconds);

/** Signs in, restarts the app with an entry code and types it. */
async function enterWithCode(page: Page, identifier?: string) {
  await enterStore(page, "Mugs", identifier);
  // The first entry is made without a code; the settings that demand one come with the restart.
  await restartWith(page, { entranceByCode: true, authorizationCode: "1234" });
  await typeCode(page);
}

/**
 * The keys go to whatever has the focus, so the lock has to be there before the typing, or the
 * digits would end up in the app. Waiting until it is hidden lets the callers go on with the app
 * at once.
 */
async function typeCode(page: Page) {
  await expect(lock(page)).toBeVisible();
  await page.keyboard.type("1234");
  await expect(lock(page)).toBeHidden();
}

test("the lock covers the running app: half-typed text and an open sheet are still there after the code", async ({
  page,
}) => {
  await enterWithCode(page);
  await tab(page, "Home").click();
  await button(page, "Mugs").click();
  await button(page, "Store card").click();
  const title = page.getByLabel("Title");
  await title.fill("Half a na");
  // 600 seconds are still allowed, as the focus in the field shows; 601 below is the first value
  // that locks.
  await awayFor(page, 600);
  await expect(title).toBeFocused();

  // Forgets the loads of the start, so that the paths polled below can't come from them.
  await services.forgetRequests();
  await awayFor(page, 601);
  await expect(lock(page)).toBeVisible();
  // Keys pressed on the lock must not reach what it covers: Escape could close the card, and "x"
  // would change the title. Nor may they spoil the code that is typed next.
  await page.keyboard.press("Escape");
  await page.keyboard.press("Tab");
  await page.keyboard.type("x");
  await typeCode(page);
  await expect(title).toHaveValue("Half a na");
  await expect(title).toBeFocused();
  // After the code the session is checked and the first loads run again.
  await expect
    .poll(async () => (await services.requests()).map(({ path }) => path))
    .toEqual(expect.arrayContaining(["/admin/mobile/accounts.json", "/admin/custom_statuses.json"]));

  await tab(page, "Orders").click();
  await button(page, "All orders").click();
  const choice = page.getByRole("radio", { name: "Closed" });
  await expect(choice).toBeVisible();
  await awayFor(page, 601);
  // The lock hides the sheet from screen readers, too.
  await expect(choice).toHaveCount(0);
  await typeCode(page);
  await choice.click();
  await expect(button(page, "Closed")).toBeVisible();
});

test("a question that was open when the app was locked is closed", async ({ page }) => {
  await enterWithCode(page);
  await tab(page, "Home").click();
  await button(page, "Anna").click();
  await button(page, "Change user").click();
  await page.getByRole("button", { name: /^Anna/ }).last().click();
  await button(page, "Create store").click();
  await expect(question(page)).toBeVisible();
  await awayFor(page, 601);
  // Checked before the code is typed, so the question has to go when the lock comes, not when it
  // is lifted.
  await expect(question(page)).toHaveCount(0);
  await typeCode(page);
  await expect(button(page, "Create store")).toBeVisible();

  await tab(page, "Orders").click();
  await page.getByRole("button", { name: "№12998" }).click();
  await button(page, "Edit").click();
  await page.getByRole("textbox", { name: "Name", exact: true }).fill("Half typed");
  await button(page, "Close").click();
  await expect(question(page)).toBeVisible();
  await awayFor(page, 601);
  await typeCode(page);
  // The question can be opened again.
  await button(page, "Close").click();
  // The locked question must not have left the card in a state where it neither closes nor asks.
  await question(page).getByRole("button", { name: "Leave" }).click();
  await expect(button(page, "Edit")).toBeVisible();
  // The question about a new store was never answered, so no request to create one may have been
  // sent.
  expect(
    (await services.requests()).filter(({ method, path }) => method === "POST" && path.endsWith("accounts.json")),
  ).toEqual([]);
});

test("a link to a locked app waits for the code, and then asks before it changes the user", async ({ page }) => {
  await enterWithCode(page);
  await awayFor(page, 601);
  await page.evaluate(() => phone.link("tarvelo://login/lamps", "running"));
  await expect(lock(page)).toBeVisible();
  await typeCode(page);
  // Declining keeps the current user, whose order is still listed.
  await question(page).getByRole("button", { name: "No" }).click();
  await expect(page.getByText("№13000")).toBeVisible();

  // The same for a link that starts the app.
  await page.evaluate(() => phone.link("tarvelo://login/expired", "initial"));
  // The link is set before the reload because the app meets it while it starts.
  await page.reload();
  await typeCode(page);
  await question(page).getByRole("button", { name: "Yes" }).click();
  await expect(page.getByText("Error while authorizing")).toBeVisible();
  // A login that fails after "Yes" must leave the former user signed in.
  await expect(page.getByText("№13000")).toBeVisible();

  await page.evaluate(() => phone.link("tarvelo://login/lamps", "running"));
  await question(page).getByRole("button", { name: "Yes" }).click();
  await expect(page.getByText("№11500")).toBeVisible();
  // Changing the user by link doesn't ask for the code again.
  await expect(lock(page)).toHaveCount(0);
});

test("a notification needs the code once, and then opens or asks before it changes the store", async ({ page }) => {
  // Names an account other than the open store, so it leads to a question. The notification with
  // just an `order_id` below opens its order directly.
  const ticketOfLamps = { id: "a", data: { ticket_id: 3, account_id: 2, user_id: 1 } };
  await enterWithCode(page, vera);
  await awayFor(page, 601);
  await page.evaluate(() => phone.push({ id: "b", data: { order_id: 7 } }, "opened"));
  await typeCode(page);
  // The heading shows the number of the order, which differs from its id: 7 in the notification is
  // #1007 here.
  await expect(page.getByRole("heading", { name: "#1007" })).toBeVisible();

  await awayFor(page, 601);
  await page.evaluate((push) => phone.push(push, "opened"), ticketOfLamps);
  await typeCode(page);
  await question(page).getByRole("button", { name: "Yes" }).click();
  await expect(page.getByText("№11500")).toBeVisible();

  // A notification that starts the app changes the store without asking.
  await untilLoaded(page);
  // The spread keeps the id, but `data` is replaced as a whole. The ticket is gone, and account 1
  // points from the second store back to the first.
  await page.evaluate((push) => phone.push(push, "initial"), {
    ...ticketOfLamps,
    data: { order_id: 7, account_id: 1, user_id: 1 },
  });
  await page.reload();
  await typeCode(page);
  await expect(page.getByRole("heading", { name: "#1007" })).toBeVisible();
  await tab(page, "Home").click();
  // The order alone doesn't tell which store is open; the heading of the home tab does.
  await expect(page.getByRole("heading", { name: "Mugs" })).toBeVisible();
});

test("the lock comes back even if the session was still being checked", async ({ page }) => {
  await enterWithCode(page);
  // Lets the earlier loads end first, so that the held answer goes to the session check after the
  // reload.
  await untilLoaded(page);
  await services.answer({ path: "/admin/mobile/accounts.json", held: true });
  await page.reload();
  await typeCode(page);
  // The code is accepted while the session check is still pending, which leaves the app with its
  // progress bar.
  await expect(page.getByRole("progressbar")).toBeVisible();
  await awayFor(page, 601);
  await expect(lock(page)).toBeVisible();
  // The answer arrives behind the lock and must not lift it: `typeCode` first expects the lock to
  // be visible.
  await services.release();
  await typeCode(page);
  await expect(tab(page, "Orders")).toBeVisible();
});

/** The files and pages that the app has opened outside itself. */
const opened = (page: Page) =>
  page.evaluate(() => phone.log.filter(({ call }) => call === "open" || call === "openUrl").map(({ args }) => args[0]));

/** Sends the held answers and waits until the app has handled them. */
async function releaseAll(page: Page) {
  await services.release();
  // The network has to be quiet for a moment, which gives the app time to act on the answers.
  // Without this pause, a check that nothing was opened could simply come too early.
  await page.waitForLoadState("networkidle");
}

test("a slow file or page opens only once the user is back and has typed the code", async ({ page }) => {
  await enterWithCode(page);
  await tab(page, "Dialogs").click();
  await page.getByRole("button", { name: /All of them are in here/ }).click();
  await services.answer({ path: "*sizes.txt", held: true });
  const asked = page.waitForRequest(/sizes\.txt$/);
  await page.getByRole("button", { name: /sizes\.txt/ }).click();
  // The request has to be on its way before the phone leaves, or the absence wouldn't fall into
  // the middle of the download.
  await asked;
  // Leaving and returning are separate here, unlike in `awayFor`, because the answer has to arrive
  // in between.
  await page.evaluate(() => phone.leave());
  await releaseAll(page);
  expect(await opened(page)).toEqual([]);
  await page.evaluate(() => phone.enter(601));
  await expect(lock(page)).toBeVisible();
  expect(await opened(page)).toEqual([]);
  await typeCode(page);
  // The file that was ready during the absence opens after the code without another press, and
  // just once.
  await expect.poll(() => opened(page)).toEqual([expect.stringContaining("sizes.txt")]);
});

test("an admin panel that was still loading is not opened after a sign-out", async ({ page }) => {
  const path = "/admin/generate_auth_url.json";
  await enterWithCode(page);
  await tab(page, "Home").click();
  await button(page, "Anna").click();
  // Returns while the answer is still held, so the caller can lock the app or sign out before the
  // address of the panel is known.
  const openPanel = async () => {
    await services.answer({ path, held: true });
    const asked = page.waitForRequest((request) => request.url().includes(path));
    await button(page, "Open admin panel").click();
    await asked;
  };
  await openPanel();
  // A clock that was set back during an absence locks the app at once.
  await awayFor(page, -60);
  await releaseAll(page);
  await expect(lock(page)).toBeVisible();
  expect(await opened(page)).toEqual([]);
  await typeCode(page);
  // The request from before the lock isn't lost; it is carried out after the code.
  await expect.poll(() => opened(page)).toHaveLength(1);

  await openPanel();
  await button(page, "Log out").click();
  await expect(button(page, "Log in")).toBeVisible();
  await releaseAll(page);
  // The log still holds the panel opened earlier. A length of 1 therefore means that the second
  // one, asked for before the sign-out, was dropped.
  expect(await opened(page)).toHaveLength(1);
});

test("the scanner reads no code while the app is locked", async ({ page }) => {
  await enterStore(page);
  await untilLoaded(page);
  await tab(page, "Home").click();
  await button(page, "Anna").click();
  await button(page, "Change user").click();
  await button(page, "Add user").click();
  await restartWith(page, { entranceByCode: true, authorizationCode: "1234" });
  await typeCode(page);
  await button(page, "Login via QR").click();
  await awayFor(page, 601);
  await expect(lock(page)).toBeVisible();
  // The lock has closed the camera, so the played phone has nothing to scan with and throws.
  await expect(page.evaluate(() => phone.scan("tarvelo://login/lamps"))).rejects.toThrow("No camera is open");
  await typeCode(page);
  // The same scan works after the code without another press of the button, so the camera has
  // opened again by itself.
  await page.evaluate(() => phone.scan("tarvelo://login/lamps"));
  await expect(page.getByText("№11500")).toBeVisible();
});
