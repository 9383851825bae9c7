/*
 * Follows marketplace supplies from choosing orders to labels, handover and acts, including lost
 * answers, refused saves and changes made elsewhere. Most tests begin with openSupplies, and the
 * others start from an order. They prepare replies with services.answer or alter the server's data
 * with services.change, act through the screens, and then use sent to see which changing requests
 * went out. That last check matters because a screen can look right although a step was sent
 * twice.
 */
import type { Page } from "@playwright/test";
import type { phone as playedPhone } from "../src/platform/phone.web";
import { button, enterStore, expect, services, test, untilLoaded } from "./app";

declare const phone: typeof playedPhone;

const openSupplies = async (page: Page) => {
  await enterStore(page);
  await page.getByRole("tab", { name: "Supplies" }).click();
};

/**
 * Skips GET requests, so loading a screen never counts as a step. The result is a snapshot of the
 * moment of the call, which is why callers first wait for a visible result or poll. The pattern
 * must not have the g flag, because test would then continue from its last match.
 */
const sent = async (path: RegExp) =>
  (await services.requests()).filter((request) => request.method !== "GET" && path.test(request.path));

test("a Wildberries supply is made of three orders, labelled and handed over", async ({ page }) => {
  await openSupplies(page);
  await button(page, "Create supply").click();
  // Saving without orders is refused with a hint, and the form stays open for adding them.
  await button(page, "Save").click();
  await expect(page.getByText("Add orders to create a supply")).toBeVisible();
  // The button is called Add order while the supply is empty, and Add once it holds an order.
  for (const name of ["Add order", "Add", "Add"]) {
    await button(page, name).click();
    const sheet = page.getByRole("dialog", { name: "Add order" });
    await sheet.getByRole("button", { name: /№/ }).first().click();
    // The sheet has to be gone before the next round, or the next click could meet the closing
    // one.
    await expect(sheet).toHaveCount(0);
  }
  await button(page, "Save").click();
  await expect(page.getByText("3 pce", { exact: true })).toBeVisible();

  // While this download is held, the other one must be disabled. Releasing it brings the button
  // for printing.
  await services.answer({ path: "*/products_labels.json", held: true });
  await button(page, "Download barcodes").click();
  await page.getByText("Products", { exact: true }).last().click();
  await expect(button(page, "Download selection sheet")).toBeDisabled();
  await services.release();
  await expect(button(page, "Print")).toBeVisible();
  await button(page, "Back").last().click();

  await button(page, "Change statuses").click();
  await button(page, "Yes, orders are ready").click();
  await expect(page.getByText("It is time to take it")).toBeVisible();
  // The barcode becomes available some time after the handover, hence the longer wait.
  await expect(button(page, "Download supply barcode")).toBeEnabled({ timeout: 15_000 });
  expect(await sent(/approve/)).toHaveLength(1);
});

test("an Ozon supply gets its act on the day of its delivery, not before", async ({ page }) => {
  await openSupplies(page);
  // Picks by position, counted from zero: nth(2) is the third match and first() another supply, so
  // the test relies on the order of the list.
  const due = page.getByRole("button", { name: /Filling.*Ozon/ });

  // This supply is packed already, and due tomorrow.
  await due.nth(2).click();
  await expect(page.getByText(/The act will be available on/)).toBeVisible();
  await expect(button(page, "Form an act")).toBeDisabled();
  await button(page, "Back").last().click();

  await due.first().click();
  await button(page, "Change statuses").click();
  await button(page, "Yes, orders are ready").click();
  await expect(button(page, "Form an act")).toBeEnabled({ timeout: 15_000 });
  await button(page, "Form an act").click();
  await button(page, "Yes, supply is ready").click();
  await expect(page.getByText(/Formation of an act usually takes/)).toBeVisible({ timeout: 15_000 });
  // Forming the act took two taps, the button and its confirmation, but only one request may go
  // out.
  expect(await sent(/shipment_acts/)).toHaveLength(1);
});

test("a marketplace order is added to a supply, whose comment survives a refused save", async ({ page }) => {
  await enterStore(page);
  await page
    .getByRole("button", { name: /New.*Wildberries/ })
    .first()
    .click();
  // Barcodes depend on the supply: the button is disabled until the order has been added to one,
  // and enabled afterwards.
  await expect(button(page, "Download barcodes")).toBeDisabled();
  await button(page, "Add").click();
  await page
    .getByRole("button", { name: /Filling/ })
    .first()
    .click();
  await expect(page.getByText("Order in supply")).toBeVisible();
  await expect(button(page, "Download barcodes")).toBeEnabled();

  // A double click must not open the comment twice, as fill fails when two fields carry the label.
  await page.getByRole("button", { name: /^Comment/ }).dblclick();
  await page.getByLabel("Comment").fill("Fragile");
  await services.answer({ method: "PUT", path: "/admin/orders/*", status: 422, body: {} });
  await button(page, "Save").click();
  // The refused save must keep the field open with its text, so that nothing has to be typed
  // again.
  await expect(page.getByLabel("Comment")).toHaveValue("Fragile");
});

test("an act that failed is requested again, even if the supply can't be loaded afterwards", async ({ page }) => {
  await openSupplies(page);
  // Wheel events go to what lies under the pointer, so it is moved over the page before scrolling
  // down to the supply.
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 600);
  await page.getByRole("button", { name: /№889\b/ }).click();
  await expect(page.getByText(/The act could not be generated/)).toBeVisible();
  // The number on the screen is not the id in the path: supply №889 is loaded as 389, just as №898
  // below is opened by 398.
  await services.answer({ method: "GET", path: "*/supplies/389.json", status: 500, times: 2 });
  // The double click would send two requests if the button didn't guard itself. The count at the
  // end allows one.
  await button(page, "Repeat").dblclick();
  await expect(page.getByText("Error loading data")).toBeVisible({ timeout: 15_000 });
  await expect(button(page, "Download markings")).toBeDisabled();
  await button(page, "Refresh").last().click();
  // Either text will do, because the act may be finished by the time the supply is loaded again.
  await expect(page.getByText(/Formation of an act|act has been generated/)).toBeVisible();
  await expect(button(page, "Download markings")).toBeEnabled();
  expect(await sent(/shipment_acts/)).toHaveLength(1);
});

test("a question about a supply closes when a notification opens another supply", async ({ page }) => {
  await openSupplies(page);
  await untilLoaded(page);
  await page.getByRole("button", { name: /№896\b/ }).click();
  await button(page, "Change statuses").click();
  await expect(page.getByRole("dialog")).toBeVisible();
  await page.evaluate(() => phone.push({ id: "a", data: { supply_id: 398 } }, "opened"));
  await expect(page.getByRole("heading", { name: "Supply №898" })).toBeVisible();
  // The question was about №896. Left open over №898, its answer would be taken for the wrong
  // supply.
  await expect(page.getByRole("dialog")).toHaveCount(0);
});

test("an order removed from a supply is not added to another one", async ({ page }) => {
  await openSupplies(page);
  await page.getByRole("button", { name: /№896\b/ }).click();
  await button(page, "Menu, №12702").click();
  await page.getByText("Cancel the order").click();
  await expect(page.getByRole("alertdialog")).toContainText("can not be added to another supply");
  // Cancel is the confirming button here: it cancels the order, as the cancel_orders request below
  // shows.
  await button(page, "Cancel").click();
  await expect(page.getByRole("button", { name: /^№12702.*Cancelled/ })).toBeVisible({ timeout: 15_000 });
  expect(await sent(/cancel_orders/)).toHaveLength(1);

  await button(page, "Back").last().click();
  await page.getByRole("button", { name: /№898\b/ }).click();
  await button(page, "Add").click();
  const sheet = page.getByRole("dialog", { name: "Add order" });
  // Rows must be there before the search, so that Nothing found is the result of the search and
  // not of a list that is still empty.
  await expect(sheet.getByRole("button", { name: /№/ }).first()).toBeVisible();
  // An input has the role searchbox or textbox depending on its type, and either is accepted.
  await sheet.getByRole("textbox").or(sheet.getByRole("searchbox")).fill("12702");
  await expect(sheet.getByText("Nothing found")).toBeVisible();
});

test("a supply opens although the answer was lost, and an order shows that it was added to one", async ({ page }) => {
  await openSupplies(page);
  await button(page, "Create supply").click();
  await button(page, "Add order").click();
  await page.getByRole("dialog").getByRole("button", { name: /№/ }).first().click();
  // The supply is made but the app doesn't hear of it. It has to find the new supply and open it,
  // since a second POST would make the count below two.
  await services.answer({ method: "POST", path: "*/supplies.json", lost: true });
  await button(page, "Save").click();
  await expect(page.getByRole("heading", { name: /Supply №/ })).toBeVisible();
  expect(await sent(/supplies\.json/)).toHaveLength(1);

  await button(page, "Back").last().click();
  await page.getByRole("tab", { name: "Orders" }).first().click();
  await page
    .getByRole("button", { name: /New.*Wildberries/ })
    .first()
    .click();
  await button(page, "Add").click();
  // The same loss for adding an order: the screen must still come to show that the order is in the
  // supply.
  await services.answer({ method: "PATCH", path: "*/attach_orders.json", lost: true });
  await page
    .getByRole("button", { name: /Filling/ })
    .first()
    .click();
  await expect(page.getByText("Order in supply")).toBeVisible();
});

test("an order that is being added to a supply can't be added to another", async ({ page }) => {
  await enterStore(page);
  await page
    .getByRole("button", { name: /New.*Wildberries/ })
    .first()
    .click();
  await button(page, "Add").click();
  await services.answer({ method: "PATCH", path: "*/attach_orders.json", held: true });
  // The wait starts before the click that sends the request. Awaiting it afterwards makes sure the
  // request is on its way when the user goes back.
  const sending = page.waitForRequest(/attach_orders/);
  await page
    .getByRole("button", { name: /Filling/ })
    .first()
    .click();
  await sending;
  await button(page, "Back").last().click();
  await expect(page.getByText(/We will add order to supply soon/)).toBeVisible();
  // While the answer is pending, Add is missing altogether, so the order can't be sent to a second
  // supply.
  await expect(button(page, "Add")).toHaveCount(0);
  await services.release();
  await expect(page.getByText("Order in supply")).toBeVisible();
});

test("without the right to create supplies the steps of one can still be taken", async ({ page }) => {
  // Set before the store is entered, so the first load already brings the reduced right.
  await services.change({ stores: { mugs: { permissions: { backoffice_marketplaces: "read" } } } });
  await openSupplies(page);
  const supply = page.getByRole("button", { name: /Filling.*Wildberries/ }).first();
  // The list has to be visible first: a count of zero would also be met by a page that hasn't
  // loaded yet.
  await expect(supply).toBeVisible();
  await expect(button(page, "Create supply")).toHaveCount(0);
  await supply.click();
  await expect(button(page, "Add")).toBeEnabled();
  await button(page, "Change statuses").click();
  await button(page, "Yes, orders are ready").click();
  await expect(page.getByText("It is time to take it")).toBeVisible();
});

test("a step waits for the current list of orders, and leaves out cancelled ones", async ({ page }) => {
  await openSupplies(page);
  await page.getByRole("button", { name: /№896\b/ }).click();
  await page
    .getByRole("button", { name: /№12702/ })
    .first()
    .click();
  await expect(page.getByText("Order in supply")).toBeVisible();
  const external_status = { permalink: "cancel", title: "Cancelled" };
  // Changed on the server while the app shows an order: 11703 is cancelled, and 11987 is put into
  // supply 396, the one shown as №896.
  const orders = { 11703: { external_status }, 11987: { fulfillment_orders_supply_id: 396 } };
  await services.change({ stores: { mugs: { orders } } });

  // With the reply held, the app has only its old list, which lacks 11987 and still counts 11703.
  // The steps must stay disabled until the current one arrives.
  await services.answer({ method: "GET", path: "*/supplies/396.json", held: true });
  await button(page, "Back").last().click();
  await expect(button(page, "Download barcodes")).toBeDisabled();
  await expect(button(page, "Change statuses")).toBeDisabled();
  await services.release();
  await button(page, "Change statuses").click();
  await button(page, "Yes, orders are ready").click();
  await expect.poll(() => sent(/approve/)).toHaveLength(1);
  // The query is a list of name and value pairs. The second item of each is taken as an id and
  // turned from text into a number, so "11987" becomes 11987.
  const ids = (await sent(/approve/))[0]?.query.map(([, id]) => Number(id));
  expect(ids).toContain(11987);
  expect(ids).not.toContain(11703);
  expect(ids).toHaveLength(14);
});
