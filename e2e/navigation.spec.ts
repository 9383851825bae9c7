/*
 * Moves through the app by touch, mouse and keyboard and checks where each step ends: on which
 * screen, and with the focus on which element. `tapTwice` imitates a hasty thumb, while the
 * keyboard tests press Enter, Tab and Escape and look at the focused element. One test sends
 * broken parameters through a played notification to see a screen fail. The checks often name both
 * what must appear and what must stay untouched, since a step too far can look like success.
 */
import type { Locator, Page } from "@playwright/test";
import type { phone as playedPhone } from "../src/platform/phone.web";
import { button, enterStore, expect, services, test, untilLoaded } from "./app";

declare const phone: typeof playedPhone;

const title = (page: Page, name: string) => page.getByRole("heading", { name, exact: true });

/** Presses twice at the same place, like a thumb, even if another screen is there by then. */
async function tapTwice(page: Page, target: Locator) {
  // A trial click presses nothing but waits until the target is visible, at rest and enabled, so
  // the box measured next is its final one.
  await target.click({ trial: true });
  const { x, y, width, height } = (await target.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
  // The string has two characters, so this runs twice. The point is fixed before the first tap: a
  // box of 100 by 40 at (20, 10) gives (70, 30) both times, whatever lies there by then.
  for (const _ of "12") {
    await page.touchscreen.tap(x + width / 2, y + height / 2);
    await page.waitForTimeout(120);
  }
}

test("the second tap of a double tap doesn't reach the screen that the first one has opened", async ({ page }) => {
  await enterStore(page);
  await page.evaluate(() => phone.set({ doubleTaps: true }));
  await page.getByRole("tab", { name: "Home" }).click();
  await tapTwice(page, page.getByRole("button", { name: "Anna" }));
  await expect(title(page, "Profile and Account")).toBeVisible();
  await tapTwice(page, button(page, "App settings"));
  await expect(title(page, "App settings")).toBeVisible();
  // Leaves just the requests of the next double tap to be judged.
  await services.forgetRequests();
  await tapTwice(page, page.getByRole("button", { name: "Push" }));
  await expect(title(page, "Push notifications")).toBeVisible();
  // If the second tap had changed a setting on the screen that had just opened, it would show as a
  // request other than GET.
  expect((await services.requests()).filter(({ method }) => method !== "GET")).toEqual([]);

  // Two quick taps may go back by one screen only. A second step would leave the settings, too.
  await tapTwice(page, button(page, "Back"));
  await expect(title(page, "App settings")).toBeVisible();
  await tapTwice(page, page.getByRole("tab", { name: "Orders" }));
  await page.mouse.move(200, 400);
  // The wheel has to move the list right after the double tap, so the guard against second taps
  // must not keep blocking the screen.
  await page.mouse.wheel(0, 500);
  await expect(page.getByText("№13000")).not.toBeInViewport();
});

test("back leads to the previous screen, also from another tab", async ({ page }) => {
  const order = title(page, "#12994");
  const back = () => button(page, "Back").last().click();
  await enterStore(page);
  await page.getByRole("button", { name: "№12994" }).click();
  await button(page, "Menu").click();
  await page.getByText("Go to Dialog").click();
  await expect(page.getByPlaceholder("Type a text...")).toBeVisible();
  await back();
  await expect(order).toBeVisible();

  await page.getByRole("button", { name: /^Coffee pot/ }).click();
  await button(page, "Go to product").click();
  await button(page, "Categories").click();
  await expect(title(page, "Categories")).toBeVisible();
  // Escape closes the categories and leaves the product open beneath them. The step back after it
  // then leads straight to the order.
  await page.keyboard.press("Escape");
  await expect(button(page, "Categories")).toBeVisible();
  await back();
  await expect(order).toBeVisible();

  await page.getByRole("tab", { name: "Analytics" }).click();
  await page.getByRole("tab", { name: "Deficit" }).click();
  await page.getByRole("button", { name: /Ended/ }).first().click();
  await expect(page.getByText("Prices and remains")).toBeVisible();
  // The product was opened from the analytics, so this step has to return there and not to the
  // list of products.
  await back();
  await expect(page.getByText("Ended").first()).toBeVisible();
});

test("a screen that fails to render says so, and the rest of the app still works", async ({ page }) => {
  await enterStore(page);
  await untilLoaded(page);
  // The target of a notification is a JSON text with a stack, a screen and its parameters. This
  // lets the test open a real screen with values that it can't draw.
  const open = (params: object) =>
    page.evaluate(
      (path) => phone.push({ id: "a", data: { path } }, "opened"),
      JSON.stringify({ stack: "OrdersStack", screen: "Choose", params }),
    );
  const firstOrder = page.getByRole("button", { name: "№13000" });
  // The title is usable and the collection isn't, so the heading appears although the content
  // fails.
  await open({ title: "Odd", collection: [null] });
  await expect(title(page, "Odd")).toBeVisible();
  // The parameters are still the same, so the second attempt fails as well.
  await button(page, "Try again").click();
  await expect(title(page, "This screen has failed")).toBeVisible();
  // The failed screen stays open in its own tab while another tab is used, and can then be left
  // with "Back".
  await page.getByRole("tab", { name: "Home" }).click();
  await expect(page.getByRole("button", { name: "Notifications" })).toBeVisible();
  await page.getByRole("tab", { name: "Orders" }).click();
  await button(page, "Back").last().click();
  await expect(firstOrder).toBeVisible();

  // Here the title itself can't be drawn, and a way back has to be offered all the same.
  await open({ title: { not: "a text" } });
  // Shows that the list was really left. Without this, the last check would pass even if nothing
  // had opened.
  await expect(firstOrder).toHaveCount(0);
  await button(page, "Back").click();
  await expect(firstOrder).toBeVisible();
});

test("the Tab key reaches “New order” before the endless list, and a saved field keeps the focus", async ({ page }) => {
  await enterStore(page);
  await expect(button(page, "New order")).toBeVisible();
  await button(page, "All orders").focus();
  await page.keyboard.press("Tab");
  await expect(button(page, "New order")).toBeFocused();

  // `press` focuses the element before it sends the key, so these steps work as they do for
  // someone without a mouse.
  await page.getByRole("button", { name: "№12998" }).press("Enter");
  const comment = page.getByRole("button", { name: /^Comment, / });
  await comment.press("Enter");
  await page.getByLabel("Comment", { exact: true }).fill("Ring twice");
  await button(page, "Save").press("Enter");
  await expect(comment).toContainText("Ring twice");
  // The name of the button now contains the new comment, but the pattern fixes just its beginning
  // and so still finds it.
  await expect(comment).toBeFocused();

  // A button that is disabled while it loads gets the focus back.
  await page.keyboard.press("Escape");
  await page.getByRole("tab", { name: "Supplies" }).press("Enter");
  await button(page, "Create supply").press("Enter");
  const addOrder = button(page, "Add order");
  const attachable = { path: "*/attachable_orders.json" };
  await services.answer({ ...attachable, held: true });
  await addOrder.press("Enter");
  await expect(addOrder).toBeDisabled();
  await services.release();
  await expect(page.getByRole("dialog", { name: "Add order" })).toBeVisible();
  await page.keyboard.press("Escape");
  await expect(addOrder).toBeFocused();
  // The app retries a failed GET once, so both attempts have to fail before the error appears.
  await services.answer({ ...attachable, status: 500, times: 2 });
  await addOrder.press("Enter");
  await expect(page.getByText("Something went wrong on our side")).toBeVisible();
  await expect(addOrder).toBeFocused();

  // The menu over a list closes when the focus leaves it.
  await page.getByRole("tab", { name: "Products" }).last().press("Enter");
  await button(page, "Add").press("Enter");
  await expect(button(page, "Product")).toBeVisible();
  // Three presses of Tab carry the focus past the entries of the menu.
  for (const _ of "123") await page.keyboard.press("Tab");
  await expect(button(page, "Product")).toHaveCount(0);
});

test("the focus moves into an opened card, and back to the row that opened it", async ({ page }) => {
  await enterStore(page);
  const row = page.getByRole("button", { name: "№12998" });
  await row.focus();
  await page.keyboard.press("Enter");
  await expect(title(page, "#12998")).toBeVisible();
  await page.keyboard.press("Tab");
  await expect(button(page, "Back").first()).toBeFocused();
  await page.keyboard.press("Shift+Tab");
  // Stepping back from the first button must not lead into the list behind the card. The body is
  // left out because it may count as focused when nothing else is.
  await expect(page.locator(":focus:not(body)")).toHaveCount(0);
  await page.keyboard.press("Escape");
  await expect(row).toBeFocused();

  // The orders are still mounted beside the clients, but can't take the focus.
  await page.getByRole("tab", { name: "Clients" }).click();
  // The focus is checked after each of the eight presses, since a short visit to a hidden order
  // would be missed at the end. The sign "№" gives such a row away.
  for (const _ of "12345678") {
    await page.keyboard.press("Tab");
    await expect(page.locator(":focus", { hasText: "№" })).toHaveCount(0);
  }
});
