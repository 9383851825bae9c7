/*
 * Checks the card of an order: loading, changes in place and in edit mode, refused or lost saves,
 * swipes to its neighbours and the menu. A test enters the store, opens an order from the list,
 * and queues answers in services before the action whose request should receive them. A held
 * answer waits for services.release, so the card can be examined while the request is pending.
 * What was saved is judged by the recorded PUT bodies, which sent collects.
 */
import type { Page } from "@playwright/test";
import { button, enterStore, expect, services, test } from "./app";

/**
 * A wildcard, because the path doesn't contain the order's number: order 12999 is saved at
 * /admin/orders/11999.json. Without a method such an answer can also meet the request that loads
 * the order.
 */
const path = "/admin/orders/*";

/** Opens an order that the list finds by its number. */
async function openOrder(page: Page, number: number) {
  await page.getByLabel("Search").fill(String(number));
  await page.getByRole("button", { name: `№${number}` }).click();
  // The heading is there even while the order's own request is held, so returning from here
  // doesn't mean that the whole order has loaded.
  await expect(page.getByRole("heading", { name: `#${number}` })).toBeVisible();
}

/** A field of the card by its label; two quick presses open it. */
const field = (page: Page, label: string) => page.getByRole("button", { name: new RegExp(`^${label}( \\*)?(,|$)`) });
const toast = (page: Page) => page.getByText("Changed successfully");

/**
 * Tests compare this list as a whole, so an unexpected or repeated save fails them too.
 */
const sent = async () =>
  (await services.requests()).filter(({ method }) => method === "PUT").map(({ body }) => body as object);

test("the card first shows the data of the list, and statuses change with two taps", async ({ page }) => {
  await enterStore(page);
  await services.answer({ path, held: true });
  await openOrder(page, 12998);
  await expect(page.getByText("Константинопольская-Преображенская")).toBeVisible();
  await expect(field(page, "Shipping address")).toContainText("Moscow");
  await services.release();

  // Held, so that the new status can only come from the press itself and not from the server's
  // answer.
  await services.answer({ path, method: "PUT", held: true });
  await button(page, "Order status, New").click();
  await page.getByRole("radio", { name: "In progress" }).click();
  await expect(button(page, "Order status, In progress")).toBeVisible();
  await services.release();
  await expect(toast(page)).toBeVisible();

  await services.answer({ path, method: "PUT", status: 422, body: {} });
  await button(page, "Payment status, Paid").click();
  await page.getByRole("radio", { name: "Not paid" }).click();
  await expect(button(page, "Payment status, Paid")).toBeVisible();
  // The labels differ from what is sent: "In progress" goes out as accepted, "Not paid" as
  // pending, each in a body with just its own field. The refused change is listed as well, since
  // it did reach the server.
  expect(await sent()).toEqual([{ custom_status_permalink: "accepted" }, { financial_status: "pending" }]);
});

test("edit mode and a copy wait for the whole order: lists leave out its comment and its lines", async ({ page }) => {
  await enterStore(page);
  // Holds up to two loads, so that neither edit mode nor the copy can get the whole order before
  // the release.
  await services.answer({ path, held: true, times: 2 });
  await openOrder(page, 12998);
  await button(page, "Edit").click();
  await button(page, "Menu").click();
  await button(page, "Copy").click();
  // A comment field at this point would be filled from the list's data, which has no comment, and
  // a save could then wipe the real one.
  await expect(page.getByRole("textbox", { name: "Comment", exact: true })).toHaveCount(0);
  await services.release();
  await expect(page.getByText("New order")).toBeVisible();
  await expect(page.getByRole("button", { name: "Gift box" }).last()).toBeVisible();
  // Leaves the copy. Edit mode, requested before the release, is found underneath with the full
  // comment.
  await button(page, "Back").click();
  await expect(page.getByRole("textbox", { name: "Comment", exact: true })).toHaveValue(/^Please ring the upper bell/);
});

test("data that is still loading is not shown as removed", async ({ page }) => {
  for (const list of ["delivery_variants", "payment_gateways", "mobile_users"]) {
    await services.answer({ path: `*/${list}.json`, held: true });
  }
  await enterStore(page);
  await openOrder(page, 12996);
  await expect(button(page, "Responsible manager, -")).toBeVisible();
  // A count of zero is also true of a card that hasn't rendered, so the manager's field is awaited
  // first.
  await expect(page.getByText("Removed")).toHaveCount(0);
  await services.release();
  await expect(button(page, "Responsible manager, Tom Baker")).toBeVisible();
});

test("warnings about missing data move nothing on the card, neither when it opens nor after a save", async ({
  page,
}) => {
  // On a screen this small, a warning that pushed the content down would soon move the status out
  // of sight. The ratio of 1 below demands that the whole button stays visible.
  await page.setViewportSize({ width: 320, height: 568 });
  await enterStore(page);
  await openOrder(page, 12962);
  await expect(page.getByText(/select pick-up point address is needed/)).toBeAttached();
  await expect(button(page, "Order status, New")).toBeInViewport({ ratio: 1 });
  await button(page, "Edit").click();
  await page.getByRole("textbox", { name: "Name", exact: true }).fill("Olga");
  await button(page, "Save").click();
  await expect(toast(page)).toBeVisible();
  await expect(button(page, "Order status, New")).toBeInViewport({ ratio: 1 });
});

test("the first of a hundred lines render at once, the others by scrolling, and the last one can be changed", async ({
  page,
}) => {
  await enterStore(page);
  await openOrder(page, 12986);
  // Matches the price and quantity inside a line's name, for example ", 450 ₽ x2,", which other
  // buttons of the card lack.
  const lines = page.getByRole("button", { name: /, [\d.]+ ₽ x\d+,/ });
  await expect(lines.first()).toBeInViewport();
  expect(await lines.count()).toBeLessThan(50);

  await page.mouse.move(200, 500);
  // Lines are added as the card scrolls, so one turn of the wheel may not reach the end. The turn
  // is repeated until the history button below the lines is in view; the short timeout keeps the
  // rounds quick.
  await expect(async () => {
    await page.mouse.wheel(0, 5000);
    await expect(button(page, "Order history")).toBeInViewport({ timeout: 100 });
  }).toPass();
  await expect(lines).toHaveCount(100);
  await lines.last().click();
  await page.getByLabel("Quantity (pcs)").fill("3");
  await button(page, "Save").click();
  await expect(toast(page)).toBeVisible();
  // No price: it could overwrite a colleague's change.
  const line = { id: expect.any(Number), quantity: 3, _destroy: false };
  expect(await sent()).toEqual([{ order_lines_attributes: [line] }]);
});

test("a field is changed in place, and keeps its text when the save is refused or lost", async ({ page, context }) => {
  await enterStore(page);
  await openOrder(page, 12998);
  await field(page, "Phone").dblclick();
  await page.getByLabel("Phone").fill("12");
  await button(page, "Save").click();
  await expect(page.getByText(/isn't a phone|not a phone/i).first()).toBeVisible();
  // The rejected text stays in the field, with the plus that the field puts before the digits.
  await expect(page.getByLabel("Phone")).toHaveValue("+12");

  // Exact, because "Comment" would also match the label "Manager comment".
  await field(page, "Comment").dblclick();
  await page.getByLabel("Comment", { exact: true }).fill("Ring twice");
  await page.getByLabel("Phone").fill("79051791600");
  await context.setOffline(true);
  await button(page, "Save").click();
  await expect(page.getByText("Internet connection error").first()).toBeVisible();
  await context.setOffline(false);
  // Drops the refused save of "12", so that the comparison at the end sees only the last one.
  await services.forgetRequests();
  await button(page, "Save").click();
  await expect(toast(page)).toBeVisible();
  await expect(field(page, "Comment")).toContainText("Ring twice");
  // Two fields opened one after the other are saved in a single request. The phone is nested in
  // the address, and 79051791600 gains its plus.
  expect(await sent()).toEqual([{ comment: "Ring twice", shipping_address_attributes: { phone: "+79051791600" } }]);
});

test("in edit mode all fields are saved by the check, and the cross asks before it drops changes", async ({ page }) => {
  await enterStore(page);
  await openOrder(page, 12998);
  await button(page, "Edit").click();
  await page.getByLabel("Manager comment").fill("Call first");
  // The press switches the box off, which is why "0" is expected in the request.
  await page.getByLabel("Wrap as a present").click();
  // Stay has to keep both changes, as the Save after it sends them without their being entered
  // again.
  await button(page, "Close").click();
  await button(page, "Stay").click();
  await button(page, "Save").click();
  await expect(toast(page)).toBeVisible();
  await expect(field(page, "Manager comment")).toContainText("Call first");
  expect(await sent()).toEqual([
    { manager_comment: "Call first", fields_values_attributes: [expect.objectContaining({ value: "0" })] },
  ]);
});

test("a line and a discount are added once, although answers are lost or late", async ({ page }) => {
  const title = "Travel mug “Quiet forest”, 350 ml";
  // The title goes into the pattern unescaped, which works while it holds no characters with a
  // special meaning there. With x1 the pattern also fails if a retry raises the quantity instead
  // of adding a line.
  const lines = page.getByRole("button", { name: new RegExp(`${title}.*x1,`) });
  const discounts = page.getByText(/₽ \(7%\)$/);
  const giveDiscount = async () => {
    await button(page, "Add discount").click();
    await page.getByLabel("Discount *", { exact: true }).fill("7");
    await button(page, "Add").click();
  };
  await enterStore(page);
  await openOrder(page, 12999);

  await button(page, "Add product").click();
  await page.getByLabel("Search").last().fill(title);
  await page.getByRole("button", { name: title }).first().click();
  // The line is added, but the answer is a gateway timeout, and the order can't be loaded to check.
  await services.answer({ path, method: "PUT", lost: true, status: 504, body: "<html>Gateway Time-out</html>" });
  await services.answer({ path: "/admin/orders/11999.json", method: "GET", status: 503, times: 4 });
  await button(page, "Add").click();
  await expect(page.getByText(/Server error|Gateway/).first()).toBeVisible();
  // The first press did add the line, though its answer was an error. This one must notice that
  // and not add another.
  await button(page, "Add").click();
  await expect(lines).toHaveCount(1);

  // Sending the same discount again while the first request is pending adds it once, too.
  await services.answer({ path, method: "PUT", held: true });
  await giveDiscount();
  await button(page, "Cancel").click();
  await giveDiscount();
  await services.release();
  await expect(page.getByRole("dialog")).toHaveCount(0);
  await expect(discounts).toHaveCount(1);
  // One request for the line and one for the discount: neither the second press of Add for the
  // product nor the repeated discount sent its own.
  expect(await sent()).toHaveLength(2);
  // With the earlier request settled, the same discount counts as a new wish and is added a second
  // time.
  await giveDiscount();
  await expect(discounts).toHaveCount(2);
});

test("a chosen pick-up point and payment method are shown at once, and taken back if the server refuses them", async ({
  page,
}) => {
  await enterStore(page);
  await openOrder(page, 12999);
  const refusal = { path: "/admin/orders/11999.json", method: "PUT", status: 422, body: {} };
  // Two refusals are queued, one for each choice below. Holding the first leaves time to see both
  // choices on the card before they are taken back.
  await services.answer({ ...refusal, held: true });
  await services.answer(refusal);
  await field(page, "Pickup point").dblclick();
  await page.getByRole("button", { name: "Select, Warehouse" }).click();
  await expect(field(page, "Pickup point")).toContainText("Warehouse");
  await field(page, "Payment method").dblclick();
  await page.getByRole("radio", { name: "Cash on delivery" }).click();
  await button(page, "Save").last().click();
  await expect(field(page, "Payment method")).toContainText("Cash on delivery");
  await services.release();
  await expect(field(page, "Pickup point")).toContainText("Shop at the market");
  await expect(field(page, "Payment method")).toContainText("Instant transfer");
});

test("the chosen pick-up point stays when its delivery method is chosen again, and goes with the town", async ({
  page,
}) => {
  await enterStore(page);
  await services.answer({ path, held: true });
  await openOrder(page, 12999);
  await expect(field(page, "Pickup point")).toContainText("Shop at the market");
  // The list's version of the order lacks the address and the lines.
  await expect(page.getByText(/is needed/)).toHaveCount(0);
  await services.release();
  // The first choice isn't saved yet when the user goes back to the former method.
  await services.answer({ path, method: "PUT", held: true });
  // Courier is still being saved when Pick-up is chosen, so the card has to show the latest choice
  // over an unfinished request. Two PUT requests are expected after the release, and the former
  // point must be back.
  for (const method of ["Courier", "Pick-up"]) {
    await field(page, "Delivery method").dblclick();
    await page.getByRole("radio", { name: method, exact: true }).click();
    await button(page, "Save").last().click();
    await expect(field(page, "Delivery method")).toContainText(method);
  }
  await services.release();
  await expect.poll(async () => (await sent()).length).toBe(2);
  await expect(toast(page)).toBeVisible();
  await expect(field(page, "Delivery method")).toContainText("Pick-up");
  await expect(field(page, "Pickup point")).toContainText("Shop at the market");
  await field(page, "Shipping address").dblclick();
  await page.getByRole("button", { name: /^Locality/ }).click();
  await page.getByLabel("Enter Locality").fill("Kazan");
  await page.getByText("Kazan, Tatarstan").click();
  await button(page, "Save").last().click();
  await expect(field(page, "Shipping address")).toContainText("Kazan");
  // The point was kept through the change of method, but a new town empties it.
  await expect(field(page, "Pickup point")).toContainText("Not selected");
});

/** Swipes sideways with the mouse. */
async function swipe(page: Page, distance: number, y = 420) {
  // Leaves room for the 200 pixels used below: leftwards from 330 to 130, rightwards from 60 to
  // 260. The intermediate steps produce a series of move events, as a real drag does, and the 4
  // pixels make it slightly slanted.
  const start = distance < 0 ? 330 : 60;
  await page.mouse.move(start, y);
  await page.mouse.down();
  await page.mouse.move(start + distance, y + 4, { steps: 8 });
  await page.mouse.up();
}

/**
 * Finds a heading by its full text; it also serves for "Documents", not just for order numbers.
 */
const number = (page: Page, text: string) => page.getByRole("heading", { name: text, exact: true });

test("a swipe opens the next order of the list, except while something is being typed", async ({ page }) => {
  await enterStore(page);
  // Opened from the full list rather than with openOrder, whose search would leave no neighbours
  // to swipe to.
  await page.getByRole("button", { name: "№12999" }).click();
  await expect(field(page, "Phone")).toBeVisible();
  // The swipe starts on a status, which must not take it for a press.
  await swipe(page, -200, 90);
  await expect(number(page, "#12998")).toBeVisible();
  await expect(page.getByRole("dialog")).toHaveCount(0);

  await field(page, "Comment").dblclick();
  await page.getByLabel("Comment", { exact: true }).fill("Ring twice");
  // The comment is being edited, so this swipe must neither change the order nor lose the text
  // that is saved next.
  await swipe(page, -200);
  await button(page, "Save").click();
  await expect(toast(page)).toBeVisible();
  await expect(number(page, "#12998")).toBeVisible();

  // Swipes to the right go back up the list: 12998, 12999, 13000. The third finds no further order
  // and only brings up the message.
  await swipe(page, 200);
  await expect(number(page, "#12999")).toBeVisible();
  await swipe(page, 200);
  await expect(number(page, "#13000")).toBeVisible();
  await swipe(page, 200);
  await expect(page.getByText("Last item in the list")).toBeVisible();
  await button(page, "Back").click();
  await expect(page.getByRole("button", { name: "№12999" })).toBeVisible();
});

test("the menu acts on the visible order: deleted after a swipe, then restored", async ({ page }) => {
  await enterStore(page);
  await page.getByRole("button", { name: "№12999" }).click();
  await expect(field(page, "Phone")).toBeVisible();
  await swipe(page, -200);
  await expect(number(page, "#12998")).toBeVisible();
  await button(page, "Menu").click();
  await button(page, "Delete").click();
  // The first press asks for confirmation and this one gives it. The menu's own button may still
  // be on the page, hence last.
  await button(page, "Delete").last().click();
  await expect(page.getByRole("button", { name: "№12999" })).toBeVisible();
  await expect(page.getByRole("button", { name: "№12998" })).toHaveCount(0);

  await button(page, "All orders").click();
  await page.getByRole("dialog").getByText("Deleted", { exact: true }).click();
  await page.getByRole("button", { name: "№12998" }).click();
  await button(page, "Menu").click();
  await expect(button(page, "Delete")).toHaveCount(0);
  await button(page, "Restore").click();
  await expect(page.getByText("Completed successfully")).toBeVisible();
  await expect(button(page, "Deleted")).toBeVisible();
  // A restored order no longer belongs to the view of deleted ones, which is still the chosen
  // view.
  await expect(page.getByRole("button", { name: "№12998" })).toHaveCount(0);
});

test("documents that load after the menu was closed don't open", async ({ page }) => {
  await enterStore(page);
  await openOrder(page, 12998);
  const documents = "/admin/mobile/orders/*/order_docs.json";
  await services.answer({ path: documents, held: true });
  await button(page, "Menu").click();
  await button(page, "Print").click();
  // Set up before the release, since a response that arrives earlier than the wait would be
  // missed.
  const answered = page.waitForResponse(/order_docs/);
  await button(page, "Close").click();
  await services.release();
  // Only after the late answer has arrived does the absence of the documents below prove anything.
  await answered;
  await button(page, "Menu").click();
  await expect(number(page, "Documents")).toHaveCount(0);
  await button(page, "Print").click();
  await expect(number(page, "Documents")).toBeVisible();
});

test("an order of a marketplace can be read and printed, not changed", async ({ page }) => {
  await enterStore(page);
  await services.answer({ path, held: true });
  await openOrder(page, 13000);
  await expect(page.getByText("We will add order to supply soon...")).toBeVisible();
  // An empty comment would look as if there was none.
  await expect(page.getByText("…", { exact: true })).toBeVisible();
  await services.release();
  // Waits for the loaded lines first; otherwise the missing buttons could just mean that the order
  // is still loading.
  await expect(page.getByRole("button", { name: "Porcelain mug" })).toBeVisible();
  await expect(button(page, "Edit")).toHaveCount(0);
  await expect(button(page, "Add product")).toHaveCount(0);
  await button(page, "Menu").click();
  // Print shows that the menu is open, so that the check for Delete doesn't pass on a closed one.
  await expect(button(page, "Print")).toBeVisible();
  await expect(button(page, "Delete")).toHaveCount(0);
});
