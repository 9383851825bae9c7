/*
 * Checks what a user sees when the script holding further screens is slow, can't be fetched or is
 * gone from the server. Each test enters the store undisturbed, then sets a route on that script
 * and reloads, so that only the reload meets the trouble. Letting the request go or removing the
 * route plays the recovery.
 */
import { button, enterStore, expect, services, test } from "./app";

const SCREENS = "**/laterScreens-*.js";
const firstOrder = { name: "№13000" };

test("who taps before the other screens are there gets theirs as soon as it is", async ({ page }) => {
  await enterStore(page);
  let letGo = () => {};
  // A promise runs its callback at once, so letGo is the real resolver before the route can use
  // the promise.
  const isFree = new Promise<void>((resolve) => {
    letGo = resolve;
  });
  await page.route(SCREENS, async (route) => {
    await isFree;
    await route.continue();
  });
  await page.reload();
  // Forgetting comes after the reload, so that the list checked below starts close to the taps.
  await services.forgetRequests();
  await page.getByRole("button", firstOrder).click();
  await expect(page.getByRole("progressbar")).toBeVisible();
  await button(page, "Back").click();
  await page.getByRole("button", firstOrder).click();
  await expect(button(page, "Back")).toBeVisible();
  letGo();
  await expect(page.getByRole("heading", { name: "#13000" })).toBeVisible();
  const asked = (await services.requests()).filter(({ path }) => path.includes("/orders/"));
  // A set drops repeats: opening the order twice must not ask for the same path twice, or the set
  // would be smaller than the list.
  expect(new Set(asked.map(({ path }) => path)).size).toBe(asked.length);
  await button(page, "Back").click();
  await expect(page.getByRole("button", firstOrder)).toBeVisible();
});

test("a screen that can't be fetched says so, and is there after another try", async ({ page }) => {
  await enterStore(page);
  await page.route(SCREENS, (route) => route.abort());
  // Only HEAD requests to the root fail. The page itself is fetched with GET from the same address
  // and has to get through, or the reload would break.
  await page.route(/:8082\/$/, (route) => (route.request().method() === "HEAD" ? route.abort() : route.continue()));
  await page.reload();
  await page.getByRole("button", firstOrder).click();
  await expect(page.getByText("No internet connection")).toBeVisible();
  await button(page, "Try again").click();
  await expect(page.getByText("No internet connection")).toBeVisible();
  await button(page, "Back").last().click();
  await page.getByRole("tab", { name: "Home" }).click();
  await expect(page.getByText("No internet connection")).toBeVisible();
  await page.unroute(SCREENS);
  await button(page, "Try again").click();
  await expect(page.getByRole("button", { name: "Notifications" })).toBeVisible();
});

test("when the server has a newer version of the app, another try gets it", async ({ page }) => {
  await enterStore(page);
  await page.route(SCREENS, (route) => route.fulfill({ status: 404 }));
  await page.reload();
  await page.getByRole("button", firstOrder).click();
  await expect(button(page, "Try again")).toBeVisible();
  await page.unroute(SCREENS);
  await button(page, "Try again").click();
  // Try again led back to the list, so the order has to be tapped once more.
  await page.getByRole("button", firstOrder).click();
  await expect(page.getByRole("heading", { name: "#13000" })).toBeVisible();
});
