/*
 * Checks the list of orders in the browser: scrolling, search, views and filters, reloading after
 * an absence, and a missing right or connection. Rows are found by order number, and order 13000
 * is the usual sign that the ordinary list is on screen. lastQuery tells what the list last asked
 * the server for, so requests can be judged apart from what is displayed. Tests about late answers
 * hold one in services, act in the meantime, release it and wait for the response before they look
 * again.
 */
import type { Page } from "@playwright/test";
import type { phone as playedPhone } from "../src/platform/phone.web";
import { button, enterStore, expect, services, test, untilLoaded } from "./app";

declare const phone: typeof playedPhone;

const list = "/admin/mobile/orders.json";

const row = (page: Page, number: number) => page.getByRole("button", { name: `№${number}` });
const rows = (page: Page) => page.getByRole("button", { name: /№\d/ });

/** The query of the list's last request. */
const lastQuery = async () =>
  Object.fromEntries((await services.requests()).findLast(({ path }) => path === list)?.query ?? []);

/**
 * The button that opens the choice bears the name of the current view, so callers must know which
 * one is set.
 */
const chooseView = async (page: Page, now: string, next: string) => {
  await button(page, now).click();
  await page.getByRole("dialog").getByText(next, { exact: true }).click();
};

test("thousands of orders scroll by, and an order's card leads back to its place", async ({ page }) => {
  await enterStore(page);
  await expect(row(page, 13000)).toBeVisible();
  await page.mouse.move(200, 500);
  // Rows 12800 to 12899, more than a hundred below 13000, so several rounds of loading and
  // scrolling may be needed.
  const older = rows(page).filter({ hasText: /№128/ });
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    await expect(older.first()).toBeVisible({ timeout: 100 });
  }).toPass();

  let number = 0;
  // The list may still be moving, so a row can vanish between reading its number and the click.
  // Both are repeated together, and the number kept is that of the row really clicked.
  await expect(async () => {
    number = Number((await older.first().textContent())?.match(/№(128\d\d)/)?.[1]);
    await row(page, number).click({ timeout: 1000 });
  }).toPass();
  await expect(page.getByRole("heading", { name: `#${number}` })).toBeVisible();
  await button(page, "Back").first().click();
  await expect(row(page, number)).toBeInViewport();
});

test("search results replace the list until the search is cancelled", async ({ page }) => {
  await enterStore(page);
  await page.getByLabel("Search").fill("12345");
  await expect(row(page, 12345)).toBeVisible();
  await expect(rows(page)).toHaveCount(1);
  await page.getByLabel("Search").fill("no such order");
  await expect(page.getByText("Nothing found")).toBeVisible();

  await services.answer({ path: list, held: true });
  const answered = page.waitForResponse(/q=12346/);
  await page.getByLabel("Search").fill("12346");
  // Waits until the request is out; cancelling sooner might mean that there is no late answer to
  // ignore.
  await expect.poll(lastQuery).toMatchObject({ q: "12346" });
  await button(page, "Cancel").click();
  await expect(row(page, 13000)).toBeVisible();
  // The held answer belongs to the cancelled search.
  await services.release();
  await answered;
  await page.getByLabel("Search").click();
  // The reopened search is empty, so the late result for 12346 must not turn up in it.
  await expect(rows(page)).toHaveCount(0);
});

test("focusing the search field changes nothing, and back closes the search before the screen", async ({ page }) => {
  await enterStore(page);
  await expect(row(page, 13000)).toBeVisible();
  const field = page.getByLabel("Search");
  await field.focus();
  await expect(row(page, 13000)).toBeVisible();
  await page.keyboard.type("12345");
  await expect(row(page, 12345)).toBeVisible();

  // The previous results stay in sight until the next answer; an empty field shows none.
  await services.answer({ path: list, held: true });
  await field.fill("12346");
  await expect.poll(lastQuery).toMatchObject({ q: "12346" });
  await expect(rows(page)).toHaveCount(1);
  await services.release();
  await expect(row(page, 12346)).toBeVisible();
  await field.fill("");
  await expect(rows(page)).toHaveCount(0);
  await page.keyboard.press("Escape");
  await expect(row(page, 13000)).toBeVisible();
});

test("after an absence the list reloads at once, or when a scrolled one is back at its top", async ({
  page,
  context,
}) => {
  const comeBack = () =>
    page.evaluate(() => {
      phone.leave();
      phone.enter(60);
    });
  await enterStore(page);
  await expect(row(page, 13000)).toBeVisible();
  // A request still under way could otherwise take one of the answers queued next, which are meant
  // for the reload.
  await untilLoaded(page);
  await services.answer({ path: list, body: [{ id: 99, number: 99999, created_at: "2026-01-01", total_price: 1 }] });
  // The end of this short list is in sight, so the next page is requested at once.
  await services.answer({ path: list, body: [] });
  await comeBack();
  await expect(row(page, 99999)).toBeVisible();
  await expect(rows(page)).toHaveCount(1);

  await context.setOffline(true);
  await comeBack();
  await expect(page.getByText("No internet connection")).toBeVisible();
  // A failed reload keeps the rows that were there and only adds the message.
  await expect(row(page, 99999)).toBeVisible();
  await context.setOffline(false);
  // The list recovers through the reconnecting socket, without a press on Repeat.
  await services.cutSockets();
  await expect(row(page, 13000)).toBeVisible();
  await expect(button(page, "Repeat")).toHaveCount(0);

  await page.mouse.move(200, 500);
  await expect(async () => {
    await page.mouse.wheel(0, 500);
    await expect(row(page, 13000)).not.toBeInViewport({ timeout: 100 });
  }).toPass();
  await services.forgetRequests();
  await comeBack();
  // Other requests show that the return was noticed. The empty query after it means that none of
  // them was for the list, because it is scrolled.
  await expect.poll(async () => (await services.requests()).length).toBeGreaterThan(5);
  expect(await lastQuery()).toEqual({});
  // Reaching the top makes up for the postponed reload, beginning with page 1.
  await page.mouse.wheel(0, -9000);
  await expect.poll(lastQuery).toMatchObject({ page: "1" });
});

test("views and filters narrow the list and are named", async ({ page }) => {
  await enterStore(page);
  await chooseView(page, "All orders", "Closed");
  await expect(button(page, "Closed")).toBeVisible();
  await expect.poll(lastQuery).toMatchObject({ page: "1", status: "closed" });

  await button(page, "Refine").click();
  await expect(page).toHaveTitle("Refine");
  await page.getByRole("tab", { name: "Paid, Payment status", exact: true }).click();
  await button(page, "Apply").click();
  await expect(page).not.toHaveTitle("Refine");
  await expect(button(page, "Refine, filters are set")).toBeVisible();
  // Applying a filter leaves the view "Closed": its name and the status in the query go back to
  // all orders.
  await expect(button(page, "All orders")).toBeVisible();
  await expect.poll(lastQuery).toMatchObject({ status: "all", financial_status: "paid" });
  await expect(rows(page).first()).toBeVisible();
  await expect(rows(page).filter({ hasNotText: "Paid" })).toHaveCount(0);

  await button(page, "Refine, filters are set").click();
  await button(page, "Reset").click();
  await expect(row(page, 12999)).toBeVisible();
  await expect(button(page, "Refine")).toBeVisible();
});

test("an order closed on its card is gone from the open ones once the list is seen again", async ({ page }) => {
  await enterStore(page);
  await chooseView(page, "All orders", "Opened");
  await row(page, 12999).click();
  await page.getByRole("button", { name: /^Order status/ }).click();
  await page.getByRole("radio", { name: "Delivered" }).click();
  await expect(button(page, "Order status, Delivered")).toBeVisible();
  await button(page, "Back").first().click();
  // The list has to be on screen before the missing row counts as gone.
  await expect(row(page, 13000)).toBeVisible();
  await expect(row(page, 12999)).toHaveCount(0);
});

test("a view chosen during a slow load shows its own orders only", async ({ page }) => {
  await services.answer({ path: list, held: true });
  // Must begin before the store is entered, and skips the requests for deleted orders, so that it
  // resolves with the held answer of the first view.
  const answered = page.waitForResponse((response) => response.url().includes(list) && !/deleted/.test(response.url()));
  await enterStore(page);
  await chooseView(page, "All orders", "Deleted");
  await expect(rows(page).first()).toBeVisible();
  const numbers = await rows(page).allTextContents();
  await services.release();
  await answered;
  // Nothing should change on screen, so there is no event to wait for. The pause gives a wrongly
  // accepted answer time to show itself.
  await page.waitForTimeout(200);
  expect(await rows(page).allTextContents()).toEqual(numbers);
  await expect(row(page, 13000)).toHaveCount(0);
});

test("without the right to see orders the list says so, until the right is there", async ({ page }) => {
  // Only the first request is refused, so Refresh below finds the right restored.
  await services.answer({ path: list, status: 403, body: {}, times: 1 });
  await enterStore(page);
  await expect(page.getByRole("heading", { name: "No access" })).toBeVisible();
  await expect(button(page, "New order")).toHaveCount(0);
  await button(page, "Refresh").last().click();
  await expect(row(page, 13000)).toBeVisible();
  await expect(button(page, "New order")).toBeVisible();
});

test("without a connection the list says so, and later continues where it stopped", async ({ page, context }) => {
  await enterStore(page);
  await expect(row(page, 13000)).toBeVisible();
  await context.setOffline(true);
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 9000);
  // Still offline, so the repeated attempt fails and the button has to come back.
  await button(page, "Repeat").click();
  await expect(button(page, "Repeat")).toBeVisible();
  await context.setOffline(false);
  await services.cutSockets();
  // The list loads by itself once the socket has reconnected.
  await expect(row(page, 12979)).toBeVisible();

  await page.mouse.wheel(0, -9000);
  await context.setOffline(true);
  await chooseView(page, "All orders", "Opened");
  // Rows of the former view must not remain under the new view's name, even though nothing could
  // be loaded.
  await expect(rows(page)).toHaveCount(0);
  await context.setOffline(false);
  // No socket is cut this time; the list is loaded by hand.
  await button(page, "Refresh").last().click();
  await expect(rows(page).first()).toBeVisible();
});
