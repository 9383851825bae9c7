import type { Page } from "@playwright/test";
import type { phone as playedPhone } from "../src/platform/phone.web";
import { button, enterStore, expect, services, test, untilLoaded } from "./app";

declare const phone: typeof playedPhone;

const firstOrder = { mugs: "№13000", lamps: "№11500" };

/** Enters a store by a sign-in link, from any screen. Unsaved typing is dropped. */
async function goTo(page: Page, store: keyof typeof firstOrder) {
  await page.evaluate((link) => phone.link(link, "running"), `tarvelo://login/${store}`);
  await button(page, "Yes").click();
  const leave = button(page, "Leave");
  const order = page.getByText(firstOrder[store]);
  await expect(leave.or(order)).toBeVisible();
  if (await leave.isVisible()) await leave.click();
  await expect(order).toBeVisible();
}

/** Sends the held answers and waits until the app has handled them. */
async function releaseAll(page: Page) {
  await services.release();
  await page.waitForLoadState("networkidle");
}

const changesOf = async (host: string, path: RegExp) =>
  (await services.requests()).filter(
    (request) => request.method !== "GET" && request.host.startsWith(host) && path.test(request.path),
  );

test("an order that was being saved is not made in the next store", async ({ page }) => {
  await enterStore(page);
  await untilLoaded(page);
  await button(page, "New order").click();
  await button(page, "Add product").click();
  await page.getByLabel("Search").last().fill("Travel mug “Quiet forest”");
  await page
    .getByRole("button", { name: /Travel mug “Quiet forest”/ })
    .first()
    .click();
  await button(page, "Add").click();
  // The newest orders are loaded before a new one is sent.
  const path = "/admin/mobile/orders.json";
  await services.answer({ host: "mugs.stores.localhost", path, held: true });
  const looking = page.waitForRequest((request) => request.url().includes(path));
  await button(page, "Save").last().click();
  await looking;
  await goTo(page, "lamps");
  await releaseAll(page);
  expect(await changesOf("", /^\/admin\/orders\.json$/)).toEqual([]);
});

test("photos that are being uploaded are not added to a product of the next store", async ({ page }) => {
  await enterStore(page);
  await untilLoaded(page);
  const data = { path: JSON.stringify({ stack: "ProductsStack", screen: "Product", params: { id: 1 } }) };
  await page.evaluate((notice) => phone.push({ id: "a", data: notice }, "opened"), data);
  const path = "/admin/products/1/images.json";
  await services.answer({ method: "POST", path, held: true });
  const sending = page.waitForRequest((request) => request.url().includes(path) && request.method() === "POST");
  await button(page, "Add, Photo").click();
  const choosing = page.waitForEvent("filechooser");
  await page.getByText("Choose from Camera Roll").click();
  await (await choosing).setFiles(["demo/messages/files/blue-mug.jpg", "demo/messages/files/blue-mug.jpg"]);
  for (const _ of "12") await button(page, "Don’t edit").click();
  await sending;
  await goTo(page, "lamps");
  await releaseAll(page);
  expect(await changesOf("mugs", /images/)).toHaveLength(1);
  expect(await changesOf("lamps", /images/)).toEqual([]);
  await expect(page.getByText(/^Image upload fail/)).toHaveCount(0);
});

for (const { kind, row } of [
  { kind: "Dialogs", row: /^Noah Hughes/ },
  { kind: "Support", row: /№45/ },
]) {
  test(`a message that was being sent appears in its conversation and leaves the input: ${kind}`, async ({ page }) => {
    const input = page.getByRole("textbox", { name: "Type a text..." });
    const open = async () => {
      await page.getByRole("tab", { name: /^Dialogs/ }).click();
      const kinds = page.getByRole("tab", { name: new RegExp(`^${kind}`) });
      await kinds.first().click();
      await page.getByRole("button", { name: row }).first().click();
      await expect(input).toBeVisible();
    };
    await enterStore(page, "Mugs", "vera@staff.example");
    await untilLoaded(page);
    await open();
    await services.answer({ method: "POST", path: "*_message*", held: true });
    await input.fill("On its way");
    const sending = page.waitForRequest(/_message/);
    await button(page, "Send").click();
    await sending;
    await goTo(page, "lamps");
    await releaseAll(page);
    await goTo(page, "mugs");
    await open();
    await expect(page.getByText("On its way", { exact: true }).and(page.locator(":not([inert] *)"))).toHaveCount(1);
    await expect(input).toHaveValue("");
  });
}
