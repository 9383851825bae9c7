/*
 * Walks through the sign-in screens in a browser, from the field for a phone or email to the list
 * of stores, and checks what is kept after going back, reloading or losing the connection. The
 * tests reach their starting screen through logIn, enterStore or a plain page.goto. Where a server
 * reply matters, services.answer describes it before the step that asks for it, and a held reply
 * stays pending until services.release. The checks wait for visible texts, roles and field values
 * instead of fixed delays.
 */
import type { phone as playedPhone } from "../src/platform/phone.web";
import { button, enterStore, expect, logIn, services, test, untilLoaded } from "./app";

/**
 * Belongs to the browser page: page.evaluate runs its callback there, so the name is looked up
 * among the page's globals. The type import leaves nothing behind at run time.
 */
declare const phone: typeof playedPhone;

test("a new user signs in with a code, changes the store and stays signed in after a reload", async ({ page }) => {
  await enterStore(page, "Mugs");
  await page.getByRole("tab", { name: "Home" }).click();
  await button(page, "Anna").click();
  await button(page, "Change user").click();
  await page.getByRole("button", { name: /anna/i }).click();
  await page.getByRole("button", { name: "Lamps" }).click();
  await expect(page.getByRole("tab", { name: "Orders" }).first()).toBeVisible();

  // waitForRequest notices only requests sent after it is called, so it starts before the reload.
  // Awaiting it here would block, because nothing has been reloaded yet.
  const check = page.waitForRequest("**/admin/mobile/accounts.json");
  await page.reload();
  await expect(page.getByRole("tab", { name: "Orders" }).first()).toBeVisible();
  expect((await check).url()).toContain("//lamps.stores.localhost");
});

test("a wrong code shows an error, and the right one still works", async ({ page }) => {
  await logIn(page, "two@factors.example");
  const second = page.getByLabel("Code from the app");
  // No button follows either code: filling in the six digits is enough to get the error or the
  // list of stores.
  await second.fill("000000");
  await expect(page.getByText("Wrong code from the app")).toBeVisible();
  await second.fill("123456");
  await expect(page.getByRole("button", { name: "Mugs" })).toBeVisible();
});

test("a new code can be sent another way, until there were too many", async ({ page }) => {
  const path = "/mobile/send_one_time_password.json";
  const sent = { path, status: 200, body: { available_kinds: ["push", "phone"], resend_interval: 1 } };
  await services.answer({ ...sent, times: 2 });
  await logIn(page, "anna@mail.example", "00000");
  await expect(page.getByText("Wrong code")).toBeVisible();
  await button(page, "Request a new code").click();
  await button(page, "Sms message").click();
  await expect(page.getByText("Sent the code to the phone number associated with anna@mail.example")).toBeVisible();

  // The body's text is shown to the user as it is. The line with the address has to stay beside
  // it, so a refused resend doesn't leave the code screen.
  await services.answer({ path, status: 429, body: ["Too many codes"] });
  await button(page, "Request a new code").click();
  await button(page, "Push notification").click();
  await expect(page.getByText("Too many codes")).toBeVisible();
  await expect(page.getByText("associated with anna@mail.example")).toBeVisible();
  await button(page, "Log in by phone").click();
  await expect(page.getByLabel("Phone or email")).toHaveValue("");
});

test("a code that could not be sent is sent again, and what was typed first stays", async ({ page, context }) => {
  const identifier = page.getByLabel("Phone or email");
  const code = page.getByLabel("Enter the code");
  // Three digits are fewer than the five of a full code, so the code screen stays open and Change
  // can be clicked.
  await logIn(page, "anna@mail.example", "123");
  await button(page, "Change").click();
  await expect(identifier).toHaveValue("anna@mail.example");
  await button(page, "Get the code").click();
  // The unfinished 123 must not return with the new code screen, while the address survives each
  // way back.
  await expect(code).toHaveValue("");
  await button(page, "Back").click();
  await expect(identifier).toHaveValue("anna@mail.example");
  await button(page, "Get the code").click();

  // The code screen has to be there before the connection is cut, or the request for the code
  // might be the one that fails.
  await expect(code).toBeVisible();
  await context.setOffline(true);
  // The field drops the blanks, and the code is tried without a tap: Try again shows up although
  // no button was pressed.
  await code.fill(" 12345 ");
  await expect(code).toHaveValue("12345");
  await expect(button(page, "Try again")).toBeVisible();
  await code.press("Enter");
  await expect(button(page, "Try again")).toBeVisible();
  await context.setOffline(false);
  // Nothing is typed again here, so this works only if the code was kept through both failed
  // attempts.
  await button(page, "Try again").click();
  await expect(page.getByRole("heading", { name: "Shops" })).toBeVisible();
});

test("an answer that comes after going back is ignored", async ({ page }) => {
  // Holding the reply leaves time to go back while the login is still under way.
  await services.answer({ path: "/mobile/login_by_code.json", held: true });
  const answered = page.waitForResponse(/login_by_code/);
  await logIn(page);
  await button(page, "Change").click();
  await services.release();
  // The late answer must have arrived before the test goes on. Otherwise the checks below could
  // pass before it had a chance to disturb anything.
  await answered;
  await page.getByLabel("Phone or email").fill("ben@mail.example");
  await button(page, "Get the code").click();
  await expect(page.getByText("Sent the code to ben@mail.example")).toBeVisible();
});

test("going back from the list of stores doesn't sign in, but remembers the user", async ({ page }) => {
  await logIn(page);
  await expect(page.getByRole("heading", { name: "Shops" })).toBeVisible();
  await button(page, "Back").click();
  await expect(page.getByLabel("Phone or email")).toHaveValue("");
  await page.reload();
  // The user was remembered although no store was entered, and choosing the saved entry leads to
  // the stores without another code.
  await button(page, "Saved users").click();
  await page.getByRole("button", { name: /^Anna anna@/ }).click();
  await page.getByRole("button", { name: "Mugs" }).click();
  await expect(page.getByRole("tab", { name: "Orders" }).first()).toBeVisible();
});

test("invites are answered, closed stores can't be entered, new ones come first", async ({ page }) => {
  await logIn(page);
  await button(page, "Accept, Candles & Co").click();
  // With a single expected text Playwright rejects a locator that matches several elements, so
  // this also checks that just one store is listed as Manager.
  await expect(page.getByRole("button", { name: /Manager$/ })).toHaveText(/^Candles/);
  await expect(button(page, "Accept, Candles & Co")).toHaveCount(0);

  await page.getByRole("tab", { name: "Unavailable" }).click();
  await page.getByRole("button", { name: /Manager$/ }).click();
  await expect(page.getByText("This store is not available")).toBeVisible();

  // A plain string would match the tab Unavailable too, since Playwright compares names as
  // case-insensitive substrings.
  await page.getByRole("tab", { name: /^Available/ }).click();
  await button(page, "Create store").click();
  await page.getByRole("alertdialog").getByRole("button", { name: "Create" }).click();
  await expect(page.getByRole("button", { name: /Owner$/ }).first()).toHaveText(/^store-5/);
});

test("a list of stores that failed offline loads once there is a connection", async ({ page }) => {
  await services.answer({ path: "/mobile/accounts.json", lost: true, times: 2 });
  await logIn(page);
  await expect(page.getByText("No internet connection")).toBeVisible();
  // Nothing is tapped after the error, so the list has to recover by itself.
  await expect(page.getByRole("button", { name: "Mugs" })).toBeVisible();
});

test("looking at another user's stores leaves the session alone", async ({ page }) => {
  // A locator is looked up anew at each use, so this one serves while the entry exists and also
  // for checking that it is gone.
  const vera = page.getByRole("button", { name: /^Вера/ });
  await logIn(page, "vera@staff.example");
  await page.getByRole("button", { name: "Mugs" }).waitFor();
  await enterStore(page, "Lamps");
  await page.getByRole("tab", { name: "Home" }).click();
  await button(page, "Anna").click();
  await button(page, "Change user").click();

  await vera.click();
  await expect(page.getByRole("button", { name: "Candles" })).toBeVisible();
  await page.getByRole("tab", { name: "Products" }).click();
  // Coming back to the tab shows the saved users again, not the stores of the user looked at
  // before.
  await page.getByRole("tab", { name: "Home" }).click();
  await expect(page.getByRole("heading", { name: "Saved users" })).toBeVisible();

  // The refusal concerns the user being looked at: that entry disappears, while Anna stays the
  // current one.
  await services.answer({ path: "/mobile/accounts.json", status: 401 });
  await vera.click();
  await expect(page.getByText(/Sign in to your account again/)).toBeVisible();
  await expect(vera).toHaveCount(0);
  await expect(page.getByRole("button", { name: /^Anna Current/ })).toBeVisible();
});

test("a scanned code signs in; any other code is refused", async ({ page }) => {
  await page.goto("/");
  await button(page, "Login via QR").click();
  await page.evaluate(() => phone.scan("4601234567890"));
  await expect(page.getByText("QR code is invalid, please try again")).toBeVisible();
  await button(page, "Login via QR").click();
  // The login link is accepted although words stand before it and a query follows the store's
  // name.
  await page.evaluate(() => phone.scan("Scan me: tarvelo://login/lamps?from=site"));
  await expect(page.getByRole("tab", { name: "Orders" }).first()).toBeVisible();
});

test("a lost connection keeps what was typed", async ({ page, context }) => {
  await page.goto("/");
  await button(page, "Log in").click();
  await page.getByLabel("Phone or email").fill("anna@mail.example");
  await context.setOffline(true);
  await button(page, "Get the code").click();
  await expect(page.getByText("Internet connection error")).toBeVisible();
  await context.setOffline(false);
  // The address isn't filled in again, so the second attempt depends on the field having kept it.
  await button(page, "Get the code").click();
  await expect(page.getByText("Sent the code to anna@mail.example")).toBeVisible();
});

test("a session ended by the server leads to the welcome screen with one message", async ({ page }) => {
  await enterStore(page);
  await untilLoaded(page);
  // The rule names a host but no path, so it can refuse several requests of the reload. The count
  // of one below makes sure that their messages don't pile up.
  await services.answer({ host: "mugs.stores.localhost", status: 401, times: 0 });
  await page.reload();
  await expect(page.getByText(/Sign in to your account again/)).toHaveCount(1);
  await expect(button(page, "Log in")).toBeVisible();
});

test("a stored state that cannot be read ends the session, and says so", async ({ page }) => {
  await enterStore(page);
  // An init script runs on the next navigation before the page's own scripts, so the app finds
  // broken JSON under each key it had stored.
  await page.addInitScript(() => {
    for (const key of Object.keys(localStorage)) localStorage.setItem(key, "{broken");
  });
  await page.reload();
  await expect(page.getByText(/Sign in to your account again/)).toBeVisible();
  await expect(button(page, "Log in")).toBeVisible();
});
