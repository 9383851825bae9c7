/*
 * Plays how a session starts, changes and ends: the check of the current store, switching stores
 * and users, creating a store, logging out and sign-in links. Tests prepare failing, lost or held
 * answers in the played services, act in the page, and then look at the screen or at the log of
 * requests. A held answer stays pending until release is called, which lets a test look at the
 * state in between. The order numbers tell the stores apart: №13000 belongs to Mugs and №11500 to
 * Lamps.
 */
import type { Page } from "@playwright/test";
import type { phone as playedPhone } from "../src/platform/phone.web";
import { button, enterStore, expect, logIn, services, test, untilLoaded } from "./app";

/**
 * The import gives only the type and is gone at run time. Callbacks of page.evaluate run in the
 * browser, so they find the global phone of the page, not a variable of this module.
 */
declare const phone: typeof playedPhone;

const tab = (page: Page, name: string) => page.getByRole("tab", { name }).first();
const check = "/admin/mobile/accounts.json";

/**
 * Needs a signed-in Anna, and ends on her list of stores. It goes through the Home tab, so
 * whatever was open under another tab stays there.
 */
async function openStores(page: Page) {
  await tab(page, "Home").click();
  await button(page, "Anna").click();
  await button(page, "Change user").click();
  await page.getByRole("button", { name: /^Anna/ }).last().click();
}

test("a start without network says so and tries again", async ({ page }) => {
  await enterStore(page);
  await untilLoaded(page);
  // Prepared only after the first start has finished loading, so that the lost answers are left
  // for the reload.
  await services.answer({ path: check, lost: true, times: 2 });
  await page.reload();
  await expect(page.getByText("No internet connection")).toBeVisible();
  await button(page, "Try again").click();
  await expect(tab(page, "Orders")).toBeVisible();
});

test("the orders are requested together with the session check, and shown once it has succeeded", async ({ page }) => {
  await enterStore(page);
  await untilLoaded(page);
  // While the check is held, the orders request must already be in the log. If the app waited for
  // the check before asking for orders, the poll below would time out.
  await services.answer({ path: check, held: true });
  await services.forgetRequests();
  await page.reload();
  await expect(page.getByRole("progressbar")).toBeVisible();
  await expect
    .poll(async () => (await services.requests()).map(({ path }) => path))
    .toContain("/admin/mobile/orders.json");
  // Orders that arrive early must not be shown before the check has succeeded, nor may the tabs.
  await expect(page.getByText("№13000")).toHaveCount(0);
  await expect(tab(page, "Orders")).toHaveCount(0);
  await services.release();
  await expect(page.getByText("№13000")).toBeVisible();
  const sent = (await services.requests()).filter(({ path }) => path.endsWith("/mobile/orders.json"));
  // One request in total means that the early answer is used after the check, instead of being
  // asked for again.
  expect(sent).toHaveLength(1);
});

test("a store that doesn't answer at the start leaves the other stores open", async ({ page }) => {
  await enterStore(page);
  await untilLoaded(page);
  // The host limits the failure to Mugs, so the check of Lamps succeeds through the same path.
  await services.answer({ host: "mugs.stores.localhost", path: check, status: 503, times: 0 });
  await page.reload();
  await expect(page.getByText("Something went wrong on our side")).toBeVisible();
  await button(page, "Shops").click();
  await page.getByRole("button", { name: "Lamps" }).click();
  await expect(page.getByText("№11500")).toBeVisible();
  // The second reload shows that the chosen store is remembered: the app starts with Lamps and not
  // with the failing Mugs.
  await page.reload();
  await expect(page.getByText("№11500")).toBeVisible();
});

test("the current store stays open until the next one has answered", async ({ page, context }) => {
  await enterStore(page);
  await untilLoaded(page);
  await openStores(page);
  const lamps = page.getByRole("button", { name: "Lamps" }).last();
  await expect(button(page, "Create store")).toBeEnabled();
  await context.setOffline(true);
  await lamps.click();
  await expect(page.getByText("Internet connection error")).toBeVisible();
  await context.setOffline(false);
  // Being offline and being refused by the store are different failures with different messages.
  // After either one the Orders tab must still belong to Mugs, which №13000 proves.
  await services.answer({ host: "lamps.stores.localhost", path: check, status: 404, times: 2 });
  await lamps.click();
  await expect(page.getByText("An error occurred")).toBeVisible();
  await tab(page, "Orders").click();
  await expect(page.getByText("№13000")).toBeVisible();

  await tab(page, "Home").click();
  await page.getByRole("button", { name: /^Anna/ }).last().click();
  await lamps.click();
  await expect(page.getByText("№11500")).toBeVisible();
});

test("a store that removed the user is listed as unavailable, and doesn't end the session", async ({ page }) => {
  await logIn(page);
  const lamps = page.getByRole("button", { name: "Lamps" });
  await expect(lamps).toBeVisible();
  // Memberships are keyed by their id, so the right one is searched by its account and user, and
  // the change names just that entry. In this test account 2 is Lamps and account 1 is Mugs.
  const shutOut = async (account_id: number) => {
    const { memberships } = await services.state();
    const own = Object.values(memberships).find((one) => one.account_id === account_id && one.user_id >= 1000);
    await services.change({ memberships: { [own?.id ?? 0]: { denied: true } } });
  };
  await shutOut(2);
  // The list was loaded before the membership was denied, so Lamps still looks available. The tap
  // brings the refusal, and the store moves to the other tab while Mugs can still be opened.
  await lamps.click();
  await expect(lamps).toHaveCount(0);
  await page.getByRole("tab", { name: "Unavailable" }).click();
  await expect(lamps).toBeVisible();
  await page.getByRole("tab", { name: /^Available/ }).click();
  await page.getByRole("button", { name: "Mugs" }).click();
  await expect(tab(page, "Orders")).toBeVisible();

  // This time the store that is open is denied, so the refusal comes at the start. "Shops" still
  // leads to the list, without a new login.
  await shutOut(1);
  await page.reload();
  await expect(page.getByText("This store is not available")).toBeVisible();
  await button(page, "Shops").click();
  await expect(page.getByRole("button", { name: "Mugs" })).toHaveCount(0);
});

test("a store is created once, although the answer is lost", async ({ page }) => {
  await logIn(page);
  const create = button(page, "Create store");
  const confirm = page.getByRole("alertdialog").getByRole("button", { name: "Create" });
  // Holding the answer gives time to see the disabled button, which prevents a second tap. After
  // the release the answer is lost, and the new store must nevertheless be listed once, from a
  // single POST.
  await services.answer({ method: "POST", path: "/mobile/accounts.json", held: true, lost: true });
  await create.click();
  await confirm.click();
  await expect(create).toBeDisabled();
  await services.release();
  await expect(page.getByRole("button", { name: /^store-/ })).toHaveCount(1);
  await expect(create).toBeEnabled();
  const sent = (await services.requests()).filter(
    ({ method, path }) => method === "POST" && path === "/mobile/accounts.json",
  );
  expect(sent).toHaveLength(1);
});

test("logging out or following a link during the first loads shows no error", async ({ page }) => {
  const path = "/admin/fields.json";
  // Held before the store is entered, so that this load is still pending when the user logs out.
  await services.answer({ path, held: true });
  await enterStore(page);
  await tab(page, "Home").click();
  await button(page, "Anna").click();
  await button(page, "Log out").click();
  await expect(button(page, "Log in")).toBeVisible();
  // The wait starts before the release, since an event that fires earlier would be missed.
  const answered = page.waitForEvent("requestfinished", (request) => request.url().endsWith(path));
  await services.release();
  await answered;
  // One animation frame gives the page a chance to react to the late answer. Without it the count
  // of zero could pass before an error had been drawn.
  await page.evaluate(() => new Promise(requestAnimationFrame));
  await expect(page.getByText("Restart application")).toHaveCount(0);
});

test("a sign-in link signs in at once, or asks if somebody is signed in", async ({ page }) => {
  await page.goto("/");
  await expect(button(page, "Log in")).toBeVisible();
  await page.evaluate(() => phone.link("tarvelo://login/expired", "running"));
  await expect(page.getByText("Error while authorizing")).toBeVisible();
  // Nobody is signed in after the failed link, so this one opens Lamps without a question. The
  // next links meet a signed-in user: "No" keeps Lamps, and "Yes" changes to Mugs.
  await page.evaluate(() => phone.link("tarvelo://login/lamps", "running"));
  await expect(page.getByText("№11500")).toBeVisible();
  await page.evaluate(() => phone.link("tarvelo://login/mugs", "running"));
  await page.getByRole("alertdialog").getByRole("button", { name: "No" }).click();
  await expect(page.getByText("№11500")).toBeVisible();
  await page.evaluate(() => phone.link("tarvelo://login/mugs", "running"));
  await page.getByRole("alertdialog").getByRole("button", { name: "Yes" }).click();
  await expect(page.getByText("№13000")).toBeVisible();
});

test("changing the store or the user asks before it drops unsaved typing", async ({ page }) => {
  await enterStore(page);
  await page.getByRole("button", { name: "№12998" }).click();
  await button(page, "Edit").click();
  const name = page.getByRole("textbox", { name: "Name", exact: true });
  await name.fill("Half typed");
  const question = page.getByRole("alertdialog", { name: "Leave without saving?" });

  // The half-typed form stays open under the Orders tab. Both choosing another store and adding a
  // user must ask first, and "Stay" must leave the text as it was.
  await openStores(page);
  await page.getByRole("button", { name: "Lamps" }).last().click();
  await button(page, "Stay").click();
  await button(page, "Back").last().click();
  await button(page, "Add user").click();
  await button(page, "Stay").click();
  await tab(page, "Orders").click();
  await expect(name).toHaveValue("Half typed");

  await page.evaluate(() => phone.link("tarvelo://login/lamps", "running"));
  // Two questions follow each other: whether to change the user, then whether to drop the typing.
  // The new store opens only after both are confirmed.
  await button(page, "Yes").click();
  await question.getByRole("button", { name: "Leave" }).click();
  await expect(page.getByText("№11500")).toBeVisible();
});
