/*
 * Browser tests of what a push does to the screens already open: which screen it leads to, what it
 * closes or asks about first, and which typed text survives. A test enters a store, delivers
 * pushes by calling the page's global `phone` inside page.evaluate, and then looks at headings,
 * fields and dialogs. A push names its subject either by an id in its data or by `path`, a JSON
 * string with a stack, a screen and params. Its second argument tells how it arrives: "foreground"
 * leaves a notice to press, "opened" leads straight to the screen, and "initial" is set before a
 * reload. `services` stands behind the app: it changes stored data, holds or delays answers and
 * lists the requests.
 */
import type { Page } from "@playwright/test";
import type { phone as playedPhone } from "../src/platform/phone.web";
import { button, enterStore, expect, restartWith, services, test, untilLoaded } from "./app";

/**
 * This declaration exists for the type checker and produces no code. The real object is a global
 * of the browser page, so it can be used inside callbacks given to page.evaluate, while a call
 * from the test itself would throw a ReferenceError.
 */
declare const phone: typeof playedPhone;

const vera = "vera@staff.example";
/**
 * Belongs to account 2, whereas the tests enter "Mugs", whose pushes carry account 1. Opening it
 * therefore involves a change of store.
 */
const ticketOfLamps = { id: "push", data: { ticket_id: 3, account_id: 2, user_id: 1 }, notification: { title: "New" } };

/**
 * A string matches any part of the name, so "Dialogs" would also find "Dialogs, unread". Pass an
 * anchored pattern where the difference matters.
 */
const tab = (page: Page, name: string | RegExp) => page.getByRole("tab", { name }).first();
/**
 * Without `exact`, a name such as "Order" would match every heading that contains the word.
 */
const heading = (page: Page, name: string) => page.getByRole("heading", { name, exact: true });
/**
 * The id is handed over as an argument because the callback runs in the browser and can't see the
 * test's variables. In the data used here an order's number is its id plus 1000: id 7 is shown as
 * #1007.
 */
const openOrder = (page: Page, order_id: number) =>
  page.evaluate((id) => phone.push({ id: "a", data: { order_id: id } }, "opened"), order_id);
/**
 * JSON.stringify drops keys whose value is undefined, so params of { id: undefined } arrive as an
 * empty object. The test about deleted records relies on this.
 */
const openPath = (page: Page, place: object) =>
  page.evaluate((path) => phone.push({ id: "a", data: { path } }, "opened"), JSON.stringify(place));
/**
 * Requests to hosts other than a store's are skipped. The result is undefined while no store has
 * been asked, so callers poll it.
 */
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
  // This is read once, without retrying: the notice must exist as soon as the push has been handed
  // over.
  expect(await page.evaluate(() => phone.notices().length)).toBe(1);
  await page.evaluate(() => phone.press("a"));
  await expect(page.getByRole("heading", { name: "#1007" })).toBeVisible();

  // Without an account or a user in its data, a push is opened in the store that is entered now.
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

  // The change is made behind the app's back. What the card shows next comes from the push, which
  // carries just the order's id and not its new status.
  await changeOrder(11999, { financial_status: "pending" });
  await page.getByRole("button", { name: "№12999" }).click();
  await expect(button(page, "Payment status, Not paid")).toBeVisible();
  await changeOrder(11999, { financial_status: "paid" });
  await receive("a", 11999);
  await expect(button(page, "Payment status, Paid")).toBeVisible();

  const { mugs } = (await services.state()).stores;
  // The copy supplies all the other fields that a new order needs; id and number must follow the
  // spread, or those of order 11999 would win.
  await changeOrder(14000, { ...mugs?.orders[11999], id: 14000, number: 15000 });
  await receive("b", 14000);
  await page.evaluate(() => phone.press("b"));
  await expect(page.getByRole("heading", { name: "#15000" })).toBeVisible();
  // The string has two characters, so Back is pressed twice: from order 14000 to the card of
  // 11999, and from there to the list.
  for (const _ of "12") await button(page, "Back").last().click();
  await expect(page.getByRole("button", { name: "№15000" })).toBeVisible();
});

test("a sheet doesn't stay open over the screen that a push opens", async ({ page }) => {
  await enterStore(page);
  await button(page, "All orders").click();
  // Waiting until the sheet is really open matters: the count of 0 below would otherwise pass
  // before the sheet had appeared.
  await expect(page.getByRole("radio", { name: "Closed" })).toBeVisible();
  await openOrder(page, 7);
  await expect(page.getByRole("dialog")).toHaveCount(0);

  await button(page, "Menu").click();
  await expect(page.getByRole("dialog")).toBeVisible();
  await openOrder(page, 8);
  await expect(page.getByRole("heading", { name: "#1008" })).toBeVisible();
  await expect(page.getByRole("dialog")).toHaveCount(0);
});

test("a push asks before it closes a sheet with unsaved typing", async ({ page }) => {
  await enterStore(page);
  await page.getByRole("button", { name: "№12999" }).click();
  await button(page, "Add coupon").click();
  // A locator is looked up anew at each use, so this one also finds the field of the sheet that is
  // opened again further down.
  const code = page.getByLabel("Coupon code *");
  await code.fill("SUMMER");
  await openOrder(page, 7);
  // Refusing drops the push: the sheet and its text stay as they were.
  await button(page, "Stay").click();
  await expect(code).toHaveValue("SUMMER");

  // The sheet also closes if its own screen is the one that opens.
  await openOrder(page, 11999);
  await button(page, "Leave").click();
  await expect(page.getByRole("dialog")).toHaveCount(0);

  // Order 11999 is still the card on show, so the same sheet can be filled again, this time for a
  // push that leads to another order.
  await button(page, "Add coupon").click();
  await code.fill("SUMMER");
  await openOrder(page, 7);
  await button(page, "Leave").click();
  await expect(page.getByRole("heading", { name: "#1007" })).toBeVisible();
});

// Each row becomes a test of its own. The field is the label of a text box in that form, matched
// exactly, as "Name" and "Name *" differ between the order and the client.
for (const [stack, screen, params, field] of [
  ["OrdersStack", "Order", { id: 11998 }, "Name"],
  ["OrdersStack", "Client", { clientId: 5 }, "Name *"],
  ["ProductsStack", "Product", { id: 1 }, "Title"],
] as const)
  test(`a push about the record that is being edited returns to it, still in edit mode: ${screen}`, async ({
    page,
  }) => {
    await enterStore(page);
    await openPath(page, { stack, screen, params });
    await button(page, "Edit").click();
    const input = page.getByRole("textbox", { name: field, exact: true });
    await input.fill("Half typed");
    // An empty choice list serves as a screen above the form in the same stack. The next push
    // repeats the first path, and must go back to the form beneath instead of opening a second,
    // unedited card.
    await openPath(page, { stack, screen: "Select", params: { title: "Above it", collection: [] } });
    await expect(heading(page, "Above it")).toBeVisible();
    await openPath(page, { stack, screen, params });
    await expect(input).toHaveValue("Half typed");
    await expect(button(page, "Save")).toBeVisible();
    await expect(heading(page, "Above it")).toHaveCount(0);
  });

test("a choice for the order that is being edited survives a push about another order, and returns to its own", async ({
  page,
}) => {
  await enterStore(page);
  await page.getByRole("button", { name: "№12998" }).click();
  await button(page, "Edit").click();
  const manager = page.getByRole("button", { name: "Responsible manager" });
  const tom = page.getByRole("radio", { name: "Tom Baker" });
  await manager.click();
  await expect(tom).toBeVisible();
  // The choice of a manager is open above the form of order 11998. Another order goes on top of
  // both, so one Back brings the choice into view again.
  await openOrder(page, 7);
  await expect(heading(page, "#1007")).toBeVisible();
  await button(page, "Back").last().click();
  await expect(tom).toBeVisible();
  // This push is about the edited order itself, so the choice above it closes. The form is still
  // in edit mode, which is why the manager can be pressed without pressing Edit again.
  await openOrder(page, 11998);
  await expect(tom).toHaveCount(0);
  await manager.click();
  await tom.click();
  await button(page, "Save").last().click();
  await expect(manager).toContainText("Tom Baker");
});

test("a push about another variant keeps what was typed for the first one", async ({ page }) => {
  await enterStore(page);
  const open = (variantId: number) =>
    openPath(page, { stack: "ProductsStack", screen: "Variant", params: { productId: 1, variantId } });
  const sku = page.getByRole("textbox", { name: "Item ID", exact: true });
  await open(1);
  await sku.fill("Half typed");
  await open(2);
  // Both pushes name the same screen and product and differ in variantId alone. Seeing "1-2"
  // proves that the second variant has its own form and didn't take over the typed text.
  await expect(sku).toHaveValue("1-2");
  await button(page, "Back").last().click();
  await expect(sku).toHaveValue("Half typed");
});

test("a push about an open order asks before it closes a form with unsaved typing above that order", async ({
  page,
}) => {
  await enterStore(page);
  await page.getByRole("button", { name: "№12998" }).click();
  // The client's form now lies above order 11998 in the same stack. Going back to that order would
  // remove the form, hence the question.
  await openPath(page, { stack: "OrdersStack", screen: "Client", params: { clientId: 5 } });
  await button(page, "Edit").click();
  const name = page.getByRole("textbox", { name: "Name *", exact: true });
  await name.fill("Zoe");
  await openOrder(page, 11998);
  await button(page, "Stay").click();
  await expect(name).toHaveValue("Zoe");
  await openOrder(page, 11998);
  await button(page, "Leave").click();
  await expect(heading(page, "#12998")).toBeVisible();
  // A single Back must reach the list. If the push had opened the order a second time, the older
  // card would appear here.
  await button(page, "Back").last().click();
  await expect(page.getByRole("button", { name: "№12998" })).toBeVisible();
});

test("Back from what a push opens leads to its list, and not to the chat from which it was opened before", async ({
  page,
}) => {
  await enterStore(page);
  await page.evaluate(() => phone.push({ id: "a", data: { chat_id: 3 } }, "opened"));
  await button(page, "Menu").click();
  await page.getByRole("dialog").getByText("Go to last order").click();
  await expect(heading(page, "#12927")).toBeVisible();
  await tab(page, "Home").click();
  // The order already lies above the chat from which the menu opened it. After the push, Back has
  // to lead to the list of orders instead.
  await openOrder(page, 11927);
  await expect(heading(page, "#12927")).toBeVisible();
  await button(page, "Back").last().click();
  await expect(page.getByRole("button", { name: "№13000" })).toBeVisible();
});

test("a push asks before it closes the text editor, which covers the tabs", async ({ page }) => {
  await enterStore(page);
  const product = { stack: "ProductsStack", screen: "Product", params: { id: 1 } };
  await openPath(page, product);
  await button(page, "Edit").click();
  const openEditor = button(page, "Edit, Short description");
  await openEditor.click();
  const text = page.getByRole("textbox", { name: "Type a text..." });
  await text.click();
  await page.keyboard.type("Half typed");
  await openOrder(page, 7);
  await button(page, "Stay").click();
  await expect(text).toContainText("Half typed");
  // This push leads to the product whose editor is open. Leaving closes just the editor: the card
  // below is still in edit mode, as its button for the description shows.
  await openPath(page, product);
  await button(page, "Leave").click();
  await expect(openEditor).toBeVisible();

  await openEditor.click();
  await expect(text).toBeVisible();
  // Nothing was typed since the editor was opened again, so the order opens without a question.
  await openOrder(page, 7);
  await expect(heading(page, "#1007")).toBeVisible();
});

test("a push about a list asks before it closes a form with unsaved typing above that list", async ({ page }) => {
  await enterStore(page);
  await page.getByRole("tab", { name: "Clients" }).click();
  await button(page, "Create client").click();
  const name = page.getByLabel("Name *", { exact: true });
  await name.fill("Zoe");
  // A path without params names a list. It lies in another stack than the client's form, and the
  // question comes all the same.
  const openSupplies = () => openPath(page, { stack: "OrdersStack", screen: "Supplies" });
  await openSupplies();
  await button(page, "Stay").click();
  await expect(name).toHaveValue("Zoe");

  await openSupplies();
  await button(page, "Leave").click();
  await expect(page.getByText("№897")).toBeVisible();
});

test("a push about something deleted, or about nothing, says so and opens no empty form", async ({ page }) => {
  await enterStore(page);
  for (const [stack, screen, id, title, kind] of [
    ["OrdersStack", "Task", 3, "Take pictures of the new goods", "Task"],
    ["ProductsStack", "Collection", 3, "Mugs", "Category"],
  ] as const) {
    // One id that no record has, and one that is left out of the path altogether. Every round
    // first opens an existing record, so that a filled form is there whose data must not remain.
    for (const named of [99_999, undefined]) {
      await openPath(page, { stack, screen, params: { id } });
      await expect(page.getByLabel(/^Title/).last()).toHaveValue(new RegExp(title));
      await expect(page.getByRole("heading", { name: title }).last()).toBeVisible();
      await openPath(page, { stack, screen, params: { id: named } });
      await expect(page.getByText("Not there any more").last()).toBeVisible();
      await expect(heading(page, kind)).toBeVisible();
      await expect(button(page, "Save")).toHaveCount(0);
    }
  }
  // An order without an id opens above the task in the same stack, so Back returns to the task's
  // screen and not to a list.
  await openPath(page, { stack: "OrdersStack", screen: "Order" });
  await expect(heading(page, "Order")).toBeVisible();
  await button(page, "Back").last().click();
  await expect(heading(page, "Task")).toBeVisible();

  await openPath(page, { stack: "OrdersStack", screen: "Task", params: { id: 3 } });
  const description = page.getByRole("textbox", { name: "Description" });
  await description.fill("Half typed");
  // A task's form with typed text is open, and this path names the same screen without an id. The
  // message must go above the form instead of replacing it, or the text would be lost.
  await openPath(page, { stack: "OrdersStack", screen: "Task" });
  await expect(heading(page, "Not there any more")).toBeVisible();
  await button(page, "Back").last().click();
  await expect(description).toHaveValue("Half typed");
});

test("a push that starts the app opens at once, however long the first loads take", async ({ page }) => {
  await enterStore(page, "Mugs", vera);
  await page.evaluate(() => phone.push({ id: "a", data: { order_id: 7, account_id: 1, user_id: 1 } }, "initial"));
  // The two answers have different roles. The delayed one stands for slow first loads, which the
  // card mustn't wait for; the held one keeps the order in its loading state until the checks
  // below are done.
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
  // The same push is delivered again after a refusal and has to ask again.
  await page.evaluate((push) => phone.push(push, "opened"), ticketOfLamps);
  // Forgetting while the question is still open makes sure that the host found below was asked
  // after the consent.
  await services.forgetRequests();
  await button(page, "Yes").click();
  await expect.poll(lastStore).toBe("lamps.stores.localhost");
});

test("a push that starts the app opens in its own store", async ({ page }) => {
  await enterStore(page, "Mugs", vera);
  await page.evaluate((push) => phone.push(push, "initial"), ticketOfLamps);
  await page.reload();
  await expect(page.getByText("Ticket #3")).toBeVisible();
  // The ticket's text doesn't tell which store it came from, so the host of the token request is
  // compared as well.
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

  // The dot is put out first, so that its return can only be due to the reconnection.
  await count(0);
  await expect(tab(page, /^Dialogs$/)).toBeVisible();
  await services.cutSockets();
  // After a reconnection the service sends the unread counts again.
  await expect(tab(page, "Dialogs, unread")).toBeVisible();
});

test("the app offers its new version, an entry code and to be rated", async ({ page }) => {
  await page.goto("/");
  // `phone` exists once a page is loaded, hence the visit before it.
  await page.evaluate(() => phone.set({ newVersion: "9.1" }));
  // The counter is set two short of 30: this restart and the start within enterStore make up the
  // rest.
  await restartWith(page, { lounchCounter: 28, enableCodeAuthCounter: 0 });
  await expect(page.getByRole("dialog")).toContainText("9.1");
  await button(page, "Cancel").click();
  // Otherwise the offer of the new version would come up again at the next start. The rating and
  // the entry code then follow one after the other.
  await page.evaluate(() => phone.set({ newVersion: null }));
  // The 30th start, at which the app asks for a rating.
  await enterStore(page, "Mugs", vera);
  await button(page, "Later").click();
  await expect(page.getByRole("dialog")).toContainText("code");
  await button(page, "Cancel").click();
  await expect(page.getByRole("dialog")).toHaveCount(0);
});
