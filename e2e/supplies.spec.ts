import type { Page } from "@playwright/test";
import { button, enterStore, expect, services, test } from "./app";

const openSupplies = async (page: Page) => {
  await enterStore(page);
  await page.getByRole("tab", { name: "Supplies" }).click();
};

const sent = async (path: RegExp) =>
  (await services.requests()).filter((request) => request.method !== "GET" && path.test(request.path));

test("a Wildberries supply is made of three orders, labelled and handed over", async ({ page }) => {
  await openSupplies(page);
  await button(page, "Create supply").click();
  await button(page, "Save").click();
  await expect(page.getByText("Add orders to create a supply")).toBeVisible();
  for (const name of ["Add order", "Add", "Add"]) {
    await button(page, name).click();
    const sheet = page.getByRole("dialog", { name: "Add order" });
    await sheet.getByRole("button", { name: /№/ }).first().click();
    await expect(sheet).toHaveCount(0);
  }
  await button(page, "Save").click();
  await expect(page.getByText("3 pce", { exact: true })).toBeVisible();

  await button(page, "Download barcodes").click();
  await page.getByText("Products", { exact: true }).last().click();
  await expect(button(page, "Print")).toBeVisible();
  await button(page, "Back").last().click();

  await button(page, "Change statuses").click();
  await button(page, "Yes, orders are ready").click();
  await expect(page.getByText("It is time to take it")).toBeVisible();
  await expect(button(page, "Download supply barcode")).toBeEnabled({ timeout: 15_000 });
  expect(await sent(/approve/)).toHaveLength(1);
});

test("an Ozon supply gets its act on the day of its delivery, not before", async ({ page }) => {
  await openSupplies(page);
  const due = page.getByRole("button", { name: /Filling.*Ozon/ });

  // Packed already, and due tomorrow.
  await due.nth(2).click();
  await expect(page.getByText(/The act will be available on/)).toBeVisible();
  await expect(button(page, "Form an act")).toBeDisabled();
  await button(page, "Back").last().click();

  await due.first().click();
  await button(page, "Change statuses").click();
  await button(page, "Yes, orders are ready").click();
  await expect(button(page, "Form an act")).toBeEnabled({ timeout: 15_000 });
  await button(page, "Form an act").click();
  await button(page, "Yes, supply is ready").click();
  await expect(page.getByText(/Formation of an act usually takes/)).toBeVisible({ timeout: 15_000 });
  expect(await sent(/shipment_acts/)).toHaveLength(1);
});

test("a marketplace order joins a supply, and its comment outlives a refused save", async ({ page }) => {
  await enterStore(page);
  await page
    .getByRole("button", { name: /New.*Wildberries/ })
    .first()
    .click();
  await expect(button(page, "Download barcodes")).toBeDisabled();
  await button(page, "Add").click();
  await page
    .getByRole("button", { name: /Filling/ })
    .first()
    .click();
  await expect(page.getByText("Order in supply")).toBeVisible();
  await expect(button(page, "Download barcodes")).toBeEnabled();

  await page.getByRole("button", { name: /^Comment/ }).dblclick();
  await page.getByLabel("Comment").fill("Fragile");
  await services.answer({ method: "PUT", path: "/admin/orders/*", status: 422, body: {} });
  await button(page, "Save").click();
  await expect(page.getByLabel("Comment")).toHaveValue("Fragile");
});
