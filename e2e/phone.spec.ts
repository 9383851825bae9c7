import type { Page } from "@playwright/test";
import type { phone as playedPhone } from "../src/platform/phone.web";
import { button, enterStore, expect, restartWith, services, test, untilLoaded } from "./app";

declare const phone: typeof playedPhone;

const vera = "vera@staff.example";
const ticketOfLamps = { id: "push", data: { ticket_id: 3, account_id: 2, user_id: 1 }, notification: { title: "New" } };

const tab = (page: Page, name: string | RegExp) => page.getByRole("tab", { name }).first();
const lastStore = async () =>
  (await services.requests()).map(({ host }) => host).findLast((host) => host.endsWith("stores.localhost"));

test("a tapped push opens what it is about", async ({ page }) => {
  await enterStore(page, "Mugs", vera);
  await untilLoaded(page);
  await page.evaluate(() =>
    phone.push(
      { id: "a", data: { order_id: 7, account_id: 1, user_id: 1 }, notification: { title: "Paid" } },
      "foreground",
    ),
  );
  expect(await page.evaluate(() => phone.notices().length)).toBe(1);
  await page.evaluate(() => phone.press("a"));
  await expect(page.getByRole("heading", { name: "#1007" })).toBeVisible();

  await page.evaluate(() => phone.push({ id: "b", data: { ticket_id: 3 } }, "opened"));
  await expect(page.getByText("Ticket #3")).toBeVisible();
});

test("a push updates the open card and the list below it", async ({ page }) => {
  await enterStore(page);
  await untilLoaded(page);
  const changeOrder = (id: number, order: object) => services.change({ stores: { mugs: { orders: { [id]: order } } } });
  const receive = (id: string, order_id: number) =>
    page.evaluate((push) => phone.push(push, "foreground"), {
      id,
      data: { order_id },
      notification: { title: "News" },
    });

  await changeOrder(11999, { financial_status: "pending" });
  await page.getByRole("button", { name: "№12999" }).click();
  await expect(button(page, "Payment status, Not paid")).toBeVisible();
  await changeOrder(11999, { financial_status: "paid" });
  await receive("a", 11999);
  await expect(button(page, "Payment status, Paid")).toBeVisible();

  const { mugs } = (await services.state()).stores;
  await changeOrder(14000, { ...mugs?.orders[11999], id: 14000, number: 15000 });
  await receive("b", 14000);
  await page.evaluate(() => phone.press("b"));
  await expect(page.getByRole("heading", { name: "#15000" })).toBeVisible();
  for (const _ of "12") await button(page, "Back").last().click();
  await expect(page.getByRole("button", { name: "№15000" })).toBeVisible();
});

test("a sheet doesn't stay open over the screen that a push opens", async ({ page }) => {
  await enterStore(page);
  const open = (order_id: number) =>
    page.evaluate((id) => phone.push({ id: "a", data: { order_id: id } }, "opened"), order_id);
  await button(page, "All orders").click();
  await expect(page.getByRole("radio", { name: "Closed" })).toBeVisible();
  await open(7);
  await expect(page.getByRole("dialog")).toHaveCount(0);

  await button(page, "Menu").click();
  await expect(page.getByRole("dialog")).toBeVisible();
  await open(8);
  await expect(page.getByRole("heading", { name: "#1008" })).toBeVisible();
  await expect(page.getByRole("dialog")).toHaveCount(0);
});

test("a push asks before it closes a sheet with unsaved typing", async ({ page }) => {
  await enterStore(page);
  await page.getByRole("button", { name: "№12999" }).click();
  await button(page, "Add coupon").click();
  const code = page.getByLabel("Coupon code *");
  await code.fill("SUMMER");
  const openOther = () => page.evaluate(() => phone.push({ id: "a", data: { order_id: 7 } }, "opened"));
  await openOther();
  await button(page, "Stay").click();
  await expect(code).toHaveValue("SUMMER");

  await openOther();
  await button(page, "Leave").click();
  await expect(page.getByRole("heading", { name: "#1007" })).toBeVisible();
});

test("a push about a list asks before it closes a form with unsaved typing above that list", async ({ page }) => {
  await enterStore(page);
  await page.getByRole("tab", { name: "Clients" }).click();
  await button(page, "Create client").click();
  const name = page.getByLabel("Name *", { exact: true });
  await name.fill("Zoe");
  const openSupplies = () =>
    page.evaluate(() =>
      phone.push({ id: "a", data: { path: '{"stack":"OrdersStack","screen":"Supplies"}' } }, "opened"),
    );
  await openSupplies();
  await button(page, "Stay").click();
  await expect(name).toHaveValue("Zoe");

  await openSupplies();
  await button(page, "Leave").click();
  await expect(page.getByText("№897")).toBeVisible();
});

test("a push about something deleted, or about nothing, says so and opens no empty form", async ({ page }) => {
  await enterStore(page);
  const open = (place: object) =>
    page.evaluate((path) => phone.push({ id: "a", data: { path } }, "opened"), JSON.stringify(place));
  for (const [stack, screen, id, title, kind] of [
    ["OrdersStack", "Task", 3, "Take pictures of the new goods", "Task"],
    ["ProductsStack", "Collection", 3, "Mugs", "Category"],
  ] as const) {
    for (const named of [99_999, undefined]) {
      await open({ stack, screen, params: { id } });
      await expect(page.getByLabel(/^Title/).last()).toHaveValue(new RegExp(title));
      await expect(page.getByRole("heading", { name: title }).last()).toBeVisible();
      await open({ stack, screen, params: { id: named } });
      await expect(page.getByText("Not there any more").last()).toBeVisible();
      await expect(page.getByRole("heading", { name: kind, exact: true })).toBeVisible();
      await expect(button(page, "Save")).toHaveCount(0);
    }
  }
  await open({ stack: "OrdersStack", screen: "Order" });
  await expect(page.getByRole("heading", { name: "Order", exact: true })).toBeVisible();
  await button(page, "Back").last().click();
  await expect(page.getByRole("heading", { name: "Task", exact: true })).toBeVisible();
});

test("a push that starts the app opens at once, however long the first loads take", async ({ page }) => {
  await enterStore(page, "Mugs", vera);
  await page.evaluate(() => phone.push({ id: "a", data: { order_id: 7, account_id: 1, user_id: 1 } }, "initial"));
  await services.answer({ path: "/admin/fields.json", delay: 30_000 });
  await services.answer({ path: "/admin/orders/7.json", held: true });
  await page.reload();
  await expect(page.getByRole("heading", { name: "Loading..." })).toBeVisible();
  // It would open an empty menu.
  await expect(button(page, "Menu")).toHaveCount(0);
  await services.release();
  await expect(page.getByRole("heading", { name: "#1007" })).toBeVisible();
  await expect(button(page, "Menu")).toBeVisible();
});

test("a push of another store asks before it changes the store", async ({ page }) => {
  await enterStore(page, "Mugs", vera);
  await untilLoaded(page);
  await page.evaluate((push) => phone.push(push, "opened"), ticketOfLamps);
  await button(page, "No").click();
  await page.evaluate((push) => phone.push(push, "opened"), ticketOfLamps);
  await services.forgetRequests();
  await button(page, "Yes").click();
  await expect.poll(lastStore).toBe("lamps.stores.localhost");
});

test("a push that starts the app opens in its own store", async ({ page }) => {
  await enterStore(page, "Mugs", vera);
  await page.evaluate((push) => phone.push(push, "initial"), ticketOfLamps);
  await page.reload();
  await expect(page.getByText("Ticket #3")).toBeVisible();
  expect((await services.requests()).find(({ path }) => path.includes("tickets/token"))?.host).toBe(
    "lamps.stores.localhost",
  );
});

test("a new message shows the unread dot, also after a lost connection", async ({ page }) => {
  const count = (total_dialogs: number) =>
    services.sendFrame("NewMessagesNotificationChannel", { new_messages: { total_dialogs, total_feedbacks: 0 } });
  await enterStore(page, "Mugs", vera);
  await expect(tab(page, "Dialogs, unread")).toBeVisible();
  await count(0);
  await expect(tab(page, /^Dialogs$/)).toBeVisible();
  await count(1);
  await expect(tab(page, "Dialogs, unread")).toBeVisible();

  await count(0);
  await expect(tab(page, /^Dialogs$/)).toBeVisible();
  await services.cutSockets();
  // After a reconnection the service sends the unread counts again.
  await expect(tab(page, "Dialogs, unread")).toBeVisible();
});

test("the app offers its new version, an entry code and to be rated", async ({ page }) => {
  await page.goto("/");
  await page.evaluate(() => phone.set({ newVersion: "9.1" }));
  await restartWith(page, { lounchCounter: 28, enableCodeAuthCounter: 0 });
  await expect(page.getByRole("dialog")).toContainText("9.1");
  await button(page, "Cancel").click();
  await page.evaluate(() => phone.set({ newVersion: null }));
  // The 30th start, at which the app asks for a rating.
  await enterStore(page, "Mugs", vera);
  await button(page, "Later").click();
  await expect(page.getByRole("dialog")).toContainText("code");
  await button(page, "Cancel").click();
  await expect(page.getByRole("dialog")).toHaveCount(0);
});
