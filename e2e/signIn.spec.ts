import { button, enterStore, expect, logIn, services, test } from "./app";

test("a new user signs in with a code, changes the store and stays signed in over a reload", async ({ page }) => {
  await enterStore(page, "Mugs");
  await page.getByRole("tab", { name: "Home" }).click();
  await button(page, "Change user").click();
  await page.getByRole("button", { name: /anna/i }).click();
  await page.getByRole("button", { name: "Lamps" }).click();
  await expect(page.getByRole("tab", { name: "Orders" }).first()).toBeVisible();

  await services.forgetRequests();
  await page.reload();
  await expect(page.getByRole("tab", { name: "Orders" }).first()).toBeVisible();
  expect((await services.requests())[0]).toMatchObject({
    path: "/admin/mobile/accounts.json",
    host: "lamps.stores.localhost",
  });
});

test("a wrong code is told, and the right one still works", async ({ page }) => {
  await logIn(page, "two@factors.example");
  const second = page.getByLabel("Code from the app");
  await second.fill("000000");
  await expect(page.getByText("Wrong code from the app")).toBeVisible();
  await second.fill("123456");
  await expect(page.getByRole("button", { name: "Mugs" })).toBeVisible();
});

test("a lost connection costs nothing that was typed", async ({ page, context }) => {
  await page.goto("/");
  await button(page, "Log in").click();
  await page.getByLabel("Phone or email").fill("anna@mail.example");
  await context.setOffline(true);
  await button(page, "Get the code").click();
  await expect(page.getByText("Internet connection error")).toBeVisible();
  await context.setOffline(false);
  await button(page, "Get the code").click();
  await expect(page.getByText("Sent the code to anna@mail.example")).toBeVisible();
});

test("a start without network keeps the store for the next one", async ({ page }) => {
  await enterStore(page);
  await services.answer({ path: "/admin/mobile/accounts.json", lost: true, times: 0 });
  await page.reload();
  await expect(button(page, "Log in")).toBeVisible();
  await services.reset();
  await page.reload();
  await expect(page.getByRole("tab", { name: "Orders" }).first()).toBeVisible();
});

test("a session ended from elsewhere leads back to the welcome screen with one message", async ({ page }) => {
  await enterStore(page);
  await services.answer({ host: "mugs.stores.localhost", status: 401, times: 0 });
  await page.reload();
  await expect(page.getByText(/Sign in to your account again/)).toHaveCount(1);
  await expect(button(page, "Log in")).toBeVisible();
});

test("a stored state that cannot be read starts the app afresh", async ({ page }) => {
  await enterStore(page);
  await page.evaluate(() => {
    for (const key of Object.keys(localStorage)) localStorage.setItem(key, "{broken");
  });
  await page.reload();
  await expect(button(page, "Log in")).toBeVisible();
});
