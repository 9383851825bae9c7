/*
 * Takes orders through the form, by hand or as a copy, and checks that the form and the server
 * stay in step. The helpers fill the form, and `takeOrder` stops before the save so that a test
 * can still choose the answer to it. Changes to an open order are calculated by the server at
 * `/admin/orders/build.json`, while the save itself is a POST to `/admin/orders.json`, which
 * `created` finds among the requests. Refused, held and lost answers show what the form takes
 * back, keeps or asks again.
 */
import type { Page } from "@playwright/test";
import { button, enterStore, expect, services, test, untilLoaded } from "./app";

const heading = (page: Page, name: string) => page.getByRole("heading", { name, exact: true });
/**
 * The pattern covers the whole text, so "850 ₽" fits and "-224 ₽ (10%)" doesn't. Prices of lines
 * can fit as well, hence the last match.
 */
const total = (page: Page) => page.getByText(/^[\d.]+ ₽$/).last();

/**
 * The title is both typed into the search and built into patterns, so it must not contain
 * characters that have a special meaning in a regular expression.
 */
async function addProduct(page: Page, title: string) {
  await button(page, "Add product").click();
  await page.getByLabel("Search").last().fill(title);
  await page
    .getByRole("button", { name: new RegExp(title) })
    .first()
    .click();
  await button(page, "Add").click();
  // Waits until the line stands in the order with a quantity of 1, so that the next step doesn't
  // start before this one has ended.
  await expect(page.getByRole("button", { name: new RegExp(`${title}.*x1,`) })).toBeVisible();
}

async function addNewClient(page: Page, name: string) {
  await button(page, "Select, Client").click();
  await button(page, "Create client").click();
  await page.getByLabel("Name *", { exact: true }).fill(name);
  await page.getByLabel("Phone *").fill("79051234567");
  // The order beneath the form has a "Save" of its own; the last one belongs to the form.
  await button(page, "Save").last().click();
  await expect(heading(page, "New order")).toBeVisible();
  await expect(page.getByRole("button", { name: new RegExp(name) })).toBeVisible();
}

/**
 * Leaves the order complete but unsaved, so the caller can still arrange how the save is answered.
 */
async function takeOrder(page: Page) {
  await button(page, "New order").click();
  await addProduct(page, "Stoneware mug “Quiet forest”, 300 ml");
  await addProduct(page, "Travel mug “Quiet forest”, 350 ml");

  await button(page, "Add discount").click();
  await page.getByLabel("Discount *", { exact: true }).fill("10");
  await button(page, "Add").click();
  // The first product costs 850 and the second 1390, together 2240. Ten percent of that is 224,
  // which leaves the 2016 that is expected after the save.
  await expect(page.getByText("-224 ₽ (10%)")).toBeVisible();

  await button(page, "Select, Delivery method").click();
  await page.getByRole("radio", { name: "Pick-up", exact: true }).click();
  await button(page, "Save").last().click();
  await button(page, "Select, Warehouse").click();
  await expect(page.getByRole("button", { name: /^Pickup point, Warehouse/ })).toBeVisible();

  await addNewClient(page, "Olga Newcomer");
  await page.getByLabel("Comment", { exact: true }).fill("Ring twice");
}

/**
 * Counts the attempts to create an order, including refused ones and those whose answer was lost.
 */
const created = async () =>
  (await services.requests()).filter(({ method, path }) => method === "POST" && path === "/admin/orders.json");

test("an order is taken by phone: two products, a discount, a pick-up point and a new client", async ({ page }) => {
  await enterStore(page);
  await takeOrder(page);
  await button(page, "Save").last().click();
  await expect(page.getByText(/Order №\d+ created/)).toBeVisible();
  await expect(page.getByText("Ring twice")).toBeVisible();
  await expect(page.getByText("2016 ₽").last()).toBeVisible();

  await button(page, "Back").last().click();
  // Back in the list the sum must appear exactly once: the new order is there, and not twice.
  await expect(page.getByText("2016 ₽")).toHaveCount(1);
});

test("an order is made once, although the answer was lost", async ({ page }) => {
  await enterStore(page);
  await takeOrder(page);
  // The method is given so that this answer is kept for the request that creates the order.
  await services.answer({ path: "/admin/orders.json", method: "POST", lost: true });
  await button(page, "Save").last().click();
  await expect(page.getByText(/Order №\d+ created/)).toBeVisible();
  await expect(page.getByText("Ring twice")).toBeVisible();
  // One request, although its answer never came: the app has to find the order it made instead of
  // sending it again.
  expect(await created()).toHaveLength(1);
});

test("an order that turned up after a lost answer can be copied", async ({ page }) => {
  await enterStore(page);
  const copy = async (number: string) => {
    await page.getByRole("button", { name: `№${number}` }).click();
    await button(page, "Menu").click();
    await page.getByText("Copy", { exact: true }).click();
    await expect(heading(page, "New order")).toBeVisible();
  };
  await copy("12998");
  // Not earlier: the list of orders would get these answers.
  await services.answer({ path: "/admin/orders.json", method: "POST", lost: true });
  // The first request for the newest orders comes before the lost one. The app retries the second one once.
  await services.answer({ path: "/admin/mobile/orders.json", delay: 1 });
  // The first request for the orders takes the answer above, which is merely delayed. The next one
  // and its retry take these two failures, so the app can't find out whether the order exists.
  await services.answer({ path: "/admin/mobile/orders.json", status: 500, times: 2 });
  await button(page, "Save").click();
  await expect(page.getByText(/it may have been created already/)).toBeVisible();
  // The first press leaves the copy, the second the order that it was made from.
  await button(page, "Back").first().click();
  await button(page, "Back").first().click();
  // This is the order whose answer was lost. The copy then gets 13002, the very next number, so
  // the uncertain save made one order and no more.
  await copy("13001");
  await button(page, "Save").click();
  await expect(page.getByText("Order №13002 created")).toBeVisible();
});

test("a refused quantity stays in its sheet and not in the order; a slow answer doesn't overwrite what is typed meanwhile", async ({
  page,
}) => {
  await enterStore(page);
  await button(page, "New order").click();
  await addProduct(page, "Stoneware mug “Quiet forest”, 300 ml");
  await expect(total(page)).toHaveText("850 ₽");

  // Shared by the refusal and by the held answer below; both concern the calculation, not the
  // saving of the order.
  const build = { path: "/admin/orders/build.json", method: "PUT" };
  await services.answer({ ...build, status: 422, body: { "order_lines.quantity": ["Only 25 left"] } });
  await page.getByRole("button", { name: /Stoneware.*x1,/ }).click();
  await page.getByLabel(/^Quantity/).fill("99");
  await button(page, "Save").last().click();
  // The sheet stays open with the refused number, so it can be corrected in place.
  await expect(page.getByLabel(/^Quantity/)).toHaveValue("99");
  await expect(page.getByText("Only 25 left").last()).toBeVisible();
  await page.getByLabel(/^Quantity/).fill("3");
  await button(page, "Save").last().click();
  // Three times 850 is 2550, so nothing of the refused 99 has reached the order.
  await expect(total(page)).toHaveText("2550 ₽");

  await services.answer({ ...build, held: true });
  await page.getByRole("button", { name: /^Payment method/ }).click();
  await page.getByRole("radio").nth(1).click();
  await button(page, "Save").last().click();
  // Typed while the calculation is pending, so its answer can't know this comment yet.
  await page.getByLabel("Comment", { exact: true }).fill("Ring twice");
  await services.release();
  // The answer has to be worked in before the field is compared. Earlier, the comment would still
  // be there in any case.
  await expect(page.locator("[aria-busy=true]")).toHaveCount(0);
  await expect(page.getByLabel("Comment", { exact: true })).toHaveValue("Ring twice");
});

test("lists that failed to load at the start are loaded by the order that needs them, and again with “Repeat”", async ({
  page,
}) => {
  // The app retries each GET once. The payment gateways are loaded at the start and again when the order opens.
  await services.answer({ path: "*/mobile_users.json", status: 500, times: 2 });
  await services.answer({ path: "*/payment_gateways.json", status: 500, times: 4 });
  await enterStore(page);
  await untilLoaded(page);
  await button(page, "New order").click();
  // One message, although two lists failed at the start. The failures of the users are used up by
  // then, so their list loads with the order, while the gateways fail for the second time.
  await expect(page.getByText("Error loading data")).toHaveCount(1);
  await button(page, "Repeat").click();
  await expect(page.getByRole("button", { name: "Payment method, Cash" })).toBeVisible();

  // The users needed no "Repeat" of their own.
  await page.getByRole("button", { name: /^Responsible manager/ }).click();
  await expect(page.getByRole("radio", { name: "Tom Baker" })).toBeVisible();
});

test("lines that the server refuses can be removed one by one from a copied order", async ({ page }) => {
  await enterStore(page);
  // Refuses the copied order, and once more after its first line was removed.
  await services.answer({ path: "/admin/orders/build.json", status: 422, body: { items: ["are gone"] }, times: 2 });
  await page.getByRole("button", { name: "№12996" }).click();
  await button(page, "Menu").click();
  await button(page, "Copy").click();
  const lines = page.getByRole("button", { name: /x\d+,/ });
  // `count` doesn't wait, so the third line has to be there first.
  await expect(lines.nth(2)).toBeVisible();
  const count = await lines.count();
  // With three lines the loop expects two and then one. The server refuses the calculation after
  // the first removal as well, and the line has to stay removed all the same.
  for (const left of [count - 1, count - 2]) {
    await lines.first().click();
    await button(page, "Delete").click();
    await expect(lines).toHaveCount(left);
  }
  await expect(page.getByText("Error loading data")).toHaveCount(0);
});

test("what the server refuses is taken back as a whole: a tick, a town with its delivery methods; an address stays in its form", async ({
  page,
}) => {
  await enterStore(page);
  await button(page, "New order").click();
  // Each call refuses one calculation and holds the answer back, so a test can see the form before
  // and after the refusal.
  const refuse = () =>
    services.answer({ path: "/admin/orders/build.json", status: 422, body: { address: ["is unknown"] }, held: true });
  const tick = page.getByRole("checkbox", { name: "No adress required" });
  await expect(tick).toBeVisible();
  await refuse();
  await tick.click();
  // The tick shows at once, before the server has answered, and is taken back when the refusal
  // arrives.
  await expect(tick).toBeChecked();
  await services.release();
  await expect(tick).not.toBeChecked();

  await button(page, "Select, Delivery method").click();
  await page.getByRole("button", { name: "Locality, Moscow" }).click();
  await page.getByRole("textbox").last().fill("Каз");
  await refuse();
  await page.getByText("Казань").click();
  // While the new town is being calculated, the delivery method of the old one is no longer
  // chosen. The refusal has to bring back both, not the town alone.
  await expect(page.getByRole("radio", { name: "Courier" })).not.toBeChecked();
  await services.release();
  await expect(page.getByRole("button", { name: "Locality, Moscow" })).toBeVisible();
  await expect(page.getByRole("radio", { name: "Courier" })).toBeChecked();
  await button(page, "Back").last().click();

  await page.getByRole("button", { name: /^Shipping address/ }).click();
  await page.getByRole("textbox", { name: "Address *" }).fill("Lenina 5");
  await refuse();
  await button(page, "Save").last().click();
  await services.release();
  await expect(page.getByText("is unknown", { exact: true })).toBeVisible();
  // The refusal was meant for one request, so this save passes. The address isn't typed again,
  // which shows that the form has kept it.
  await button(page, "Save").last().click();
  await expect(page.getByRole("button", { name: "Shipping address *, Moscow, Lenina 5" })).toBeVisible();
});

test("a save stops if the server refuses a choice that was still being calculated", async ({ page }) => {
  await enterStore(page);
  await button(page, "New order").click();
  await addProduct(page, "Stoneware mug “Quiet forest”, 300 ml");
  const body = { payment_gateway_id: ["is switched off"] };
  await services.answer({ path: "/admin/orders/build.json", status: 422, body, held: true });
  await page.getByRole("button", { name: /^Payment method/ }).click();
  await page.getByRole("radio", { name: "Instant transfer" }).click();
  // This "Save" belongs to the list of payment methods. The next one saves the order while the
  // choice is still being calculated.
  await button(page, "Save").last().click();
  await button(page, "Save").click();
  await services.release();
  // The former method is back, so the order on the screen is no longer the one that was to be
  // saved.
  await expect(page.getByRole("button", { name: "Payment method, Cash on delivery" })).toBeVisible();
  await button(page, "Save").click();
  // The server names what is missing: the client.
  await expect(page.getByText("can't be empty").first()).toBeVisible();
  // The single request comes from the last save, which the server refused for want of a client.
  // The save that was waiting for the calculation sent none.
  expect(await created()).toHaveLength(1);
});

test("Back from a copy leads to the chat from which the copied order was opened", async ({ page }) => {
  await enterStore(page);
  await page.getByRole("tab", { name: "Dialogs" }).click();
  // Picks a dialog that shows the number of an order, since the menu has to lead to one.
  await page.getByRole("button", { name: /№ \d+/ }).first().click();
  await button(page, "Menu").click();
  await button(page, "Go to last order").click();
  await button(page, "Menu").click();
  await button(page, "Copy").click();
  await button(page, "Save").click();
  await expect(page.getByText(/Order №\d+ created/)).toBeVisible();
  // A single press has to reach the chat, past the order that was copied.
  await button(page, "Back").click();
  await expect(page.getByRole("textbox", { name: "Type a text..." })).toBeVisible();
});
