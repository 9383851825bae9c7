/*
 * Walks from an order's menu to its list of documents and checks how they open, how they load side
 * by side and how they fail. Each test reaches that list through `openDocuments` and sets up the
 * answers of `services` before the click that requests them. The recorded requests show what the
 * app asked for, which the screen alone doesn't tell.
 */
import type { Page } from "@playwright/test";
import { button, enterStore, expect, services, test } from "./app";

const openDocuments = async (page: Page, number: number) => {
  await enterStore(page);
  await page.getByRole("button", { name: `№${number}` }).click();
  await button(page, "Menu").click();
  await page.getByRole("dialog").getByText("Print", { exact: true }).click();
};

test("an order's documents open with and without stamps", async ({ page }) => {
  await openDocuments(page, 12999);
  await expect(button(page, "Print order")).toBeVisible();
  await expect(button(page, "Receipt")).toBeVisible();
  await button(page, "Invoice(no stamp)").click();
  await expect(page.getByRole("heading", { name: "Invoice", exact: true })).toBeVisible();
  await expect(page.locator("iframe[title=PDF]")).toBeVisible();
  const asked = (await services.requests()).findLast(({ path }) => path.endsWith("/invoice.json"));
  // Comparing the whole query also proves that no other parameter went with it.
  expect(asked?.query).toEqual([["without_stamps", "true"]]);

  await button(page, "Back").last().click();
  await services.answer({ path: "*/print.json", held: true });
  await button(page, "Print order").click();
  // Another document can be opened while the first one loads.
  await button(page, "Receipt").click();
  await expect(page.getByRole("heading", { name: "Receipt" })).toBeVisible();
  // The wait has to start before `release`, because a response that arrived earlier would be
  // missed.
  const answered = page.waitForResponse(/print\.json/);
  await services.release();
  await answered;
  // By now the late answer has arrived, and it must not have replaced the receipt.
  await expect(page.getByRole("heading", { name: "Receipt" })).toBeVisible();
});

test("a refused document shows the server's reason", async ({ page }) => {
  await openDocuments(page, 12996);
  await button(page, "Receipt").click();
  await expect(page.getByText("The order is not paid yet", { exact: true })).toBeVisible();
  // This body names no reason, so the app falls back to its general message.
  await services.answer({ path: "*/print.json", body: { error: true } });
  await button(page, "Print order").click();
  await expect(page.getByText("An error occurred")).toBeVisible();
});
