/*
 * Drives the home tab of a store: its notices, its store card, its first steps and its behaviour
 * when loads fail. The tests enter through `openHome`, except the last one, which has to arrange
 * failures and cut the connection before the tab is shown. `services` plays the server: it
 * refuses, loses or changes answers, and its recorded requests prove what a save has really sent.
 * Absence is mostly checked after something that proves the screen has been drawn.
 */
import type { Page } from "@playwright/test";
import { button, enterStore, expect, services, test, untilLoaded } from "./app";

async function openHome(page: Page, store: string) {
  await enterStore(page, store);
  await page.getByRole("tab", { name: "Home" }).click();
}

test("notices open what they are about, and are marked as read one by one or all at once", async ({ page }) => {
  await openHome(page, "Mugs");
  const bell = page.getByRole("button", { name: /^Notifications/ });
  // The count is the part of the label after the comma: "Notifications, 3" gives 3. A label
  // without a comma has no second part, and then the result is 0.
  const unread = async () => Number((await bell.getAttribute("aria-label"))?.split(", ")[1] ?? 0);
  // `unread` reads the label once and doesn't retry, so the number has to be there first.
  // Otherwise `before` could be 0 merely because the notices were still loading.
  await expect(bell).toHaveAccessibleName(/, \d+$/);
  const before = await unread();
  await bell.click();

  // A locator is looked up anew at each use, so this one also counts the buttons after a notice
  // was read and after the reload.
  const eyes = page.getByRole("button", { name: /^Mark as read/ });
  const count = await eyes.count();
  await eyes.first().click();
  // Waits for the change to show before the bell is read once. With 3 unread notices, one button
  // fewer goes with a label that says 2.
  await expect(eyes).toHaveCount(count - 1);
  await page.keyboard.press("Escape");
  expect(await unread()).toBe(before - 1);

  await bell.click();
  await page.getByRole("link", { name: "your catalogue" }).first().click();
  await expect(page.getByRole("tab", { name: "Products" }).first()).toHaveAttribute("aria-selected", "true");

  await page.getByRole("tab", { name: "Home" }).click();
  await button(page, "Read").click();
  // The confirmation repeats the name of the button that opened it, so the second press is looked
  // up inside the dialog.
  await page.getByRole("alertdialog").getByRole("button", { name: "Read" }).click();
  await expect(eyes).toHaveCount(0);
  await expect(button(page, "Read")).toHaveCount(0);

  // A reload drops what the page held in memory, so the notices have to come back as read when
  // they are loaded again.
  await page.reload();
  await page.getByRole("tab", { name: "Home" }).click();
  await bell.click();
  // Proves that the list is filled. Without it, a list that is still empty would also have no
  // unread notices.
  await expect(page.getByText("Import finished").first()).toBeVisible();
  await expect(eyes).toHaveCount(0);
});

test("the store card keeps what was typed until it is saved", async ({ page, context }) => {
  await openHome(page, "Mugs");
  await button(page, "Mugs").click();
  await button(page, "Store card").click();
  const title = page.getByLabel("Title");
  const phone = page.getByLabel("Phone");

  // The phone is typed once, before two refused saves and an offline one, and has to be in the
  // body that is finally sent.
  await phone.fill("+7 495 000-00-00");
  await title.fill("");
  await button(page, "Save").click();
  await expect(title).toHaveAccessibleDescription("can't be empty");
  // An error that belongs to no field doesn't block the next save.
  await services.answer({ path: "/admin/mobile_account.json", status: 422, body: { base: ["is closed"] } });
  await button(page, "Save").click();
  await expect(page.getByText("is closed")).toBeVisible();

  await title.fill("Mugs & Cups");
  await page.keyboard.press("Escape");
  // The save fails without a connection. The typed title must outlive both this failure and the
  // change of tabs below.
  await context.setOffline(true);
  await button(page, "Save").click();
  await expect(page.getByText("Internet connection error")).toBeVisible();
  await context.setOffline(false);
  await page.getByRole("tab", { name: "Orders" }).first().click();
  await page.getByRole("tab", { name: "Home" }).click();
  await expect(title).toHaveValue("Mugs & Cups");
  await button(page, "Back").click();
  const question = page.getByRole("alertdialog", { name: "Leave without saving?" });
  // "Stay" keeps the card open with its unsaved values, which the next save needs.
  await question.getByRole("button", { name: "Stay" }).click();
  // What a colleague changes meanwhile isn't taken back.
  await services.change({ stores: { mugs: { account: { name_for_email: "Mugs team" } } } });
  await button(page, "Save").click();
  await expect(page.getByText("Completed successfully")).toBeVisible();

  // The refused save went to the same path, so the last request is the one that counts. If there
  // were none, `sent` would be undefined and the match below would fail.
  const [sent] = (await services.requests()).filter(({ path }) => path === "/admin/mobile_account.json").slice(-1);
  // `name_for_email` wasn't typed here. Its new value in the body shows that the save didn't send
  // back the one from when the card was opened.
  expect(sent?.body).toMatchObject({ title: "Mugs & Cups", phone: "+7 495 000-00-00", name_for_email: "Mugs team" });
  await page.keyboard.press("Escape");
  await page.keyboard.press("Escape");
  await expect(page.getByRole("heading", { name: "Mugs & Cups" })).toBeVisible();
});

test("the store card can be left without a question if its change was saved, although the answer was lost", async ({
  page,
}) => {
  await openHome(page, "Mugs");
  await button(page, "Mugs").click();
  await button(page, "Store card").click();
  await page.getByLabel("Title").fill("Cups");
  await services.answer({ path: "/admin/mobile_account.json", lost: true });
  await button(page, "Save").click();
  // The home tab below the card shows the new title once the app has loaded it again.
  await expect(page.getByText("Cups")).toBeAttached();
  // Pressed only after the new title has been loaded: until then the app has had no answer that
  // tells it the change was saved.
  await page.keyboard.press("Escape");
  await expect(page.getByLabel("Title")).toHaveCount(0);
  // The card is already gone at this point, so a missing dialog means that no question was asked,
  // not that it is still to come.
  await expect(page.getByRole("alertdialog")).toHaveCount(0);
});

test("first steps open their screens or are skipped, in their own store only", async ({ page }) => {
  await openHome(page, "Lamps");
  await button(page, "Открыть").click();
  await expect(button(page, "Store card")).toBeVisible();
  await page.keyboard.press("Escape");

  // The name joins "Menu" with the title of the step, which picks the menu of this step among the
  // others.
  await button(page, "Menu, Посмотрите на свой сайт").click();
  await button(page, "Skip").click();
  await expect(page.getByText("Посмотрите на свой сайт")).toHaveCount(0);
  // Skipping one step must leave the others in place.
  await expect(page.getByText("Поучитесь у других")).toBeVisible();

  await button(page, "Anna").click();
  await button(page, "Change user").click();
  await page.getByRole("button", { name: /anna/i }).last().click();
  await page.getByRole("button", { name: "Mugs" }).last().click();
  await page.getByRole("tab", { name: "Home" }).click();
  // The heading confirms that the other store is shown. Checked earlier, the missing steps could
  // just mean that the change was still under way.
  await expect(page.getByRole("heading", { name: "Mugs" })).toBeVisible();
  await expect(page.getByText("First steps")).toHaveCount(0);
});

test("the home tab doesn't show failed loads as empty, and repeats them once there is a connection", async ({
  page,
  context,
}) => {
  // The app retries a failed GET once, so both attempts have to fail.
  await services.answer({ path: "/admin/mobile/sales_channels.json", status: 500, times: 2 });
  await enterStore(page);
  // Requests still under way would be broken by going offline, and the failures would no longer be
  // just the arranged ones.
  await untilLoaded(page);
  await context.setOffline(true);
  await page.getByRole("tab", { name: "Home" }).click();
  await expect(page.getByText("No internet connection")).toBeVisible();
  await expect(page.getByText("Sales channels")).toHaveCount(0);
  await context.setOffline(false);
  // Nothing is pressed after the connection returns: the app has to repeat the failed load by
  // itself, and no "Repeat" button may remain.
  await expect(button(page, "Ozon")).toBeVisible();
  await expect(button(page, "Repeat")).toHaveCount(0);
});
