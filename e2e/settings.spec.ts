/*
 * Plays the settings of the app: the login code with its biometric replacement, the way out for a
 * forgotten code, and the push notifications. The tests reach a settings page through
 * openSettings, and setCode builds on it to leave the app protected by 1234. Reloading the page
 * serves as a new start of the app, which shows what was really kept. The global phone of the page
 * plays the device, including its fingerprint reader and the user's absence.
 */
import type { Page } from "@playwright/test";
import type { phone as playedPhone } from "../src/platform/phone.web";
import { button, enterStore, expect, services, test, untilLoaded } from "./app";

declare const phone: typeof playedPhone;

const toggle = (page: Page, name: string) => page.getByRole("switch", { name, exact: true });
const orders = (page: Page) => page.getByRole("tab", { name: "Orders" }).first();

/**
 * Works only for a signed-in Anna and while the tabs are visible, so a code screen has to be
 * passed first.
 */
async function openSettings(page: Page, name: string) {
  await page.getByRole("tab", { name: "Home" }).click();
  await button(page, "Anna").click();
  await button(page, "App settings").click();
  await button(page, name).click();
}

/**
 * Enters 1234 with the buttons, then repeats it wrongly as 1235 from the keyboard. After the
 * mismatch a single 1234 is enough, so the first entry is kept and only the repetition is asked
 * for again.
 */
async function setCode(page: Page) {
  await openSettings(page, "Application login");
  await toggle(page, "Login with a code").click();
  for (const digit of "1234") await button(page, digit).click();
  await expect(page.getByText("Repeat the new code")).toBeVisible();
  await page.keyboard.type("1235");
  await expect(page.getByText("The codes don't match. Try again.")).toBeVisible();
  await expect(page.getByText("The codes don't match. Try again.")).toBeHidden();
  await page.keyboard.type("1234");
  await expect(toggle(page, "Login with a code")).toBeChecked();
}

test("a code protects the app at its start and after a long absence, until it is switched off", async ({ page }) => {
  await enterStore(page);
  await untilLoaded(page);
  await setCode(page);

  await page.reload();
  await expect(page.getByText("Enter the code")).toBeVisible();
  // The fifth digit must not count for the next attempt. If the 0 were kept, the entry would begin
  // as 0123 and fail. As it is, 123, Backspace and 34 make 1234.
  await page.keyboard.type("43210");
  await expect(page.getByText("The codes don't match. Try again.")).toBeVisible();
  await expect(page.getByText("The codes don't match. Try again.")).toBeHidden();
  await page.keyboard.type("123");
  await page.keyboard.press("Backspace");
  await page.keyboard.type("34");
  await expect(orders(page)).toBeVisible();

  // A fingerprint replaces the code.
  await untilLoaded(page);
  await openSettings(page, "Application login");
  await toggle(page, "Biometric login").click();
  await page.getByRole("alertdialog").getByRole("button", { name: "Ok" }).click();
  await expect(toggle(page, "Biometric login")).toBeChecked();
  // A failing fingerprint leaves the user at the code screen after the return. Once the reader is
  // set to succeed, the button opens the app without a digit being typed.
  await page.evaluate(() => phone.set({ biometrics: { kind: "fingerprint", success: false } }));
  await page.evaluate(() => phone.leave());
  await page.evaluate(() => phone.enter(601));
  await expect(page.getByText("Enter the code")).toBeVisible();
  await page.evaluate(() => phone.set({ biometrics: { kind: "fingerprint", success: true } }));
  await button(page, "Biometric login").click();
  await expect(orders(page)).toBeVisible();

  await openSettings(page, "Application login");
  await button(page, "Change code").click();
  await expect(page.getByText("Enter a new code")).toBeVisible();
  // Eight digits in one go are the new code and its repetition, split after the fourth.
  await page.keyboard.type("56785678");
  await expect(page.getByText("Code was changed")).toBeVisible();

  // Without biometrics the switch can be turned off only by typing the code. It has to be 5678,
  // which also proves that the change took effect.
  await page.evaluate(() => phone.set({ biometrics: null }));
  await toggle(page, "Login with a code").click();
  await expect(page.getByText("Enter the code")).toBeVisible();
  await page.keyboard.type("5678");
  await expect(toggle(page, "Login with a code")).not.toBeChecked();
  await page.reload();
  await expect(orders(page)).toBeVisible();
});

test("a forgotten code is removed by signing out, which needs the server's confirmation", async ({ page, context }) => {
  await enterStore(page);
  await untilLoaded(page);
  await setCode(page);
  await page.reload();

  const forget = async () => {
    await button(page, "Forgot the code?").click();
    await page.getByRole("alertdialog").getByRole("button", { name: "Reset" }).click();
  };
  // Offline, the reset must fail and keep the code screen. Otherwise the code could be removed
  // without the server having ended the session.
  await context.setOffline(true);
  await forget();
  await expect(page.getByText("Internet connection error")).toBeVisible();
  await expect(page.getByText("Enter the code")).toBeVisible();
  await context.setOffline(false);
  await forget();
  await expect(button(page, "Log in")).toBeVisible();
  await expect(page.getByText("Saved users")).toHaveCount(0);
  // The reload shows that the code and the session are both gone for good, since neither the code
  // screen nor the store returns.
  await page.reload();
  await expect(button(page, "Log in")).toBeVisible();
});

test("push settings are saved; a refused one alone switches back", async ({ page }) => {
  await enterStore(page);
  await untilLoaded(page);
  await openSettings(page, "Push notifications");
  await toggle(page, "New reviews").click();
  await button(page, "Order notifications").click();

  const path = "/admin/mobile/mobile_clients/*";
  // The refusal is used up by the first PUT, that of "Packed", so the order of the two taps
  // matters.
  await services.answer({ method: "PUT", path, status: 422, held: true });
  await toggle(page, "Packed").click();
  await toggle(page, "Delivered").click();
  // The switch shows its new position while the answer is still held. After the refusal "Packed"
  // goes back alone, and the later change of "Delivered" must not be undone with it.
  await expect(toggle(page, "Packed")).toBeChecked();
  await services.release();
  await expect(toggle(page, "Packed")).not.toBeChecked();
  await expect(toggle(page, "Delivered")).toBeChecked();

  // The reload drops the state of the page, so the position of "New reviews" now comes from what
  // was saved.
  await page.reload();
  await untilLoaded(page);
  await openSettings(page, "Push notifications");
  await expect(toggle(page, "New reviews")).not.toBeChecked();
  await expect(toggle(page, "New messages")).toBeChecked();
  // Turning off the main switch disables the others, including the way to the order notifications.
  await toggle(page, "Allow push notifications").click();
  await expect(toggle(page, "New messages")).toBeDisabled();
  await expect(button(page, "Order notifications")).toBeDisabled();
});
