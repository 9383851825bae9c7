/*
 * Drives the questionnaire of a newly created store in the browser. Both tests start with
 * createStore, which logs in and creates a store whose button name begins with store-. One test
 * answers every step, has the save refused once and compares the body of the repeated request. The
 * other leaves halfway, comes back to its answers and finally reloads the page.
 */
import type { Page } from "@playwright/test";
import type { phone as playedPhone } from "../src/platform/phone.web";
import { button, expect, logIn, services, test } from "./app";

/**
 * Serves the type checker only: the callback of page.evaluate runs in the browser, where phone
 * must be a global of the page.
 */
declare const phone: typeof playedPhone;

async function createStore(page: Page) {
  await page.goto("/");
  await page.evaluate(() => phone.set({ country: "ru" }));
  await logIn(page);
  await button(page, "Create store").click();
  // Names match by substring, so without the dialog "Create" would also match "Create store".
  await page.getByRole("alertdialog").getByRole("button", { name: "Create" }).click();
}

test("the questionnaire opens a new store, and keeps its answers after a refused save", async ({ page }) => {
  await createStore(page);
  await page.getByRole("button", { name: /^store-/ }).click();

  const next = button(page, "Next");
  await page.getByRole("radio", { name: "I sell on social networks or marketplaces" }).click();
  await expect(next).toBeDisabled();
  await page.getByRole("checkbox", { name: "OZON" }).click();
  await page.getByRole("checkbox", { name: "Avito" }).click();
  await next.click();
  await page.getByRole("checkbox", { name: "Own site" }).click();
  await next.click();
  await page.getByRole("radio", { name: "Other" }).click();
  await page.getByLabel("Your products").fill("Kites");
  await next.click();

  await next.click();
  await expect(page.getByText("You need to enter a name")).toBeVisible();
  // Each Enter leads to the next field.
  const type = async (label: string, text: string) => {
    // The keyboard types into whatever has the focus, so text would land in the wrong field
    // without this check.
    await expect(page.getByLabel(label)).toBeFocused();
    await page.keyboard.type(text);
  };
  await type("Store name", "Kites & Co");
  await page.keyboard.press("Enter");
  await type("Full name", "Anna Ivanova");
  await page.keyboard.press("Enter");
  await type("Phone", "89991234567");
  const path = "/admin/mobile/accounts/activate.json";
  // Refuses one save; the second press of Next below gets through with the same answers.
  await services.answer({ path, status: 422 });
  await next.click();
  const sent = async () => (await services.requests()).filter((request) => request.path === path);
  await expect.poll(sent).toHaveLength(1);
  await expect(page.getByLabel("Phone")).toHaveValue("8 (999) 123-45-67");
  await next.click();
  await expect(page.getByRole("heading", { name: "Kites & Co" })).toBeVisible();

  // The typed 89991234567 is displayed as 8 (999) 123-45-67 and sent as +79991234567. Marketplaces
  // go out as they are named, the other two answers with want_ in front.
  expect((await sent()).at(-1)?.body).toEqual({
    account: {
      title: "Kites & Co",
      contact_person: "Anna Ivanova",
      contact_phone: "+79991234567",
      onboarding_questionnaire_experience: "I sell on social networks or marketplaces",
      onboarding_questionnaire_content_systems: ["OZON", "Avito"],
      onboarding_questionnaire_where_to_sell: ["want_Own site"],
      onboarding_questionnaire_channels_to_sell: [],
      onboarding_questionnaire_product_range: "want_Kites",
    },
  });
});

test("the questionnaire can be left for another store, and keeps its answers", async ({ page }) => {
  await createStore(page);
  const store = page.getByRole("button", { name: /^store-/ });
  await store.click();
  const experience = page.getByRole("radio", { name: "I sell, but not online" });
  await experience.click();
  await button(page, "Next").click();
  const place = page.getByRole("checkbox", { name: "Own site" });
  await place.click();

  await button(page, "Back").click();
  await expect(experience).toBeChecked();
  await page.keyboard.press("Escape");
  await expect(page.getByRole("heading", { name: "Shops" })).toBeVisible();
  await page.getByRole("button", { name: "Mugs" }).click();
  await button(page, "Stay").click();
  await store.click();
  await expect(experience).toBeChecked();
  await button(page, "Next").click();
  await expect(place).toBeChecked();

  await page.reload();
  // After the reload Mugs opens directly, without the Stay button that had to be pressed before.
  await button(page, "Back").click();
  await page.getByRole("button", { name: "Mugs" }).click();
  await expect(page.getByRole("tab", { name: "Orders" }).first()).toBeVisible();
});
