/*
 * Walks through the catalogue as a user does: finding, sorting and picking products, and making
 * and deleting a category. `openCatalogue` signs in and waits for the first rows, while `titles`
 * reads the visible order from the screen. Failures are prepared with `services.answer` just
 * before the step that they should hit, so that earlier loads aren't affected.
 */
import type { Page } from "@playwright/test";
import { button, enterStore, expect, services, test } from "./app";

/**
 * Rows are told from other buttons, such as those of categories, by the item number in their name.
 */
const rows = (page: Page) => page.getByRole("button", { name: /Item ID:/ });

async function openCatalogue(page: Page) {
  await enterStore(page);
  await page.getByRole("tab", { name: "Products" }).click();
  await expect(rows(page).first()).toBeVisible();
}

/** The first three by their position on the screen: their order in the DOM is arbitrary. */
const titles = (page: Page) =>
  rows(page).evaluateAll((elements) =>
    elements
      .map((element) => ({
        top: element.getBoundingClientRect().top,
        title: element.textContent?.split("In stock")[0],
      }))
      .sort((one, other) => one.top - other.top)
      .slice(0, 3)
      .map(({ title }) => title),
  );

test("a product is found in its category, by a filter and by its name", async ({ page }) => {
  await openCatalogue(page);
  await button(page, "Mugs").click();
  await button(page, "Porcelain").click();
  await expect(page.getByRole("heading", { name: "Porcelain" })).toBeVisible();
  await expect(rows(page).first()).toHaveAccessibleName(/Porcelain/);

  await button(page, "Refine").click();
  await page.getByText("Availability").click();
  await page.getByText("Out of stock").click();
  await button(page, "Apply").click();
  // This name shows that the filter is in force, so the rows below are judged after it and not
  // before.
  await expect(button(page, "Refine, filters are set")).toBeVisible();
  // No row may lack "In stock: 0", which means that all rows shown are sold out.
  await expect(rows(page).filter({ hasNotText: "In stock: 0" })).toHaveCount(0);

  await page.getByRole("searchbox").click();
  await page.getByRole("searchbox").fill("warmer");
  await rows(page)
    .filter({ hasText: /^Teapot with a warmer “Quiet forest/ })
    .click();
  await expect(page.getByRole("heading", { name: /^Teapot with a warmer/ })).toBeVisible();
  // Back leads to the search first, and then to the category.
  await button(page, "Back").click();
  await button(page, "Cancel").click();
  await expect(page.getByRole("heading", { name: "Porcelain" })).toBeVisible();
});

test("a category is made once, even if its answer is lost, and deleted", async ({ page }) => {
  await openCatalogue(page);
  await button(page, "Add").click();
  await button(page, "Category").click();
  // Phone keyboards add a blank after a suggested word, and the server trims it.
  await page.getByLabel("Title").fill("Glass ");
  await services.answer({ method: "POST", path: "/admin/collections.json", lost: true });
  await button(page, "Save").click();
  // The count must be exactly 1: a second "Glass" would mean that sending the request again had
  // made another category.
  await expect(button(page, "Glass")).toHaveCount(1);
  // If the app has sent the category more than once, this takes the first request.
  const sent = (await services.requests()).find(
    ({ method, path }) => method === "POST" && path.endsWith("/collections.json"),
  );
  expect(sent?.body).toEqual({ collection: { parent_id: 1, title: "Glass " } });

  await button(page, "Glass").click();
  await expect(page.getByText("Manage products")).toBeVisible();
  await button(page, "Menu").click();
  await button(page, "Delete").click();
  await page.getByRole("alertdialog").getByRole("button", { name: "Delete" }).click();
  await expect(page.getByText("Completed successfully")).toBeVisible();
  // After the deletion the user is back among the categories. Seeing "Mugs" first proves that they
  // are drawn, so the absence of "Glass" counts.
  await expect(button(page, "Mugs")).toBeVisible();
  await expect(button(page, "Glass")).toHaveCount(0);
});

test("products keep the order that they were put in by hand", async ({ page }) => {
  await openCatalogue(page);
  await button(page, "Tea").click();
  const [first = "", second = "", third = ""] = await titles(page);
  await rows(page).filter({ hasText: first }).press("Alt+ArrowDown");
  // The new order has to be stored before Refresh, or the old one could be loaded again.
  await expect(page.getByText("Changed successfully")).toBeVisible();
  await button(page, "Refresh").click();
  // With A, B, C at first, moving A down gives B, A, C, now read back from the server.
  await expect.poll(() => titles(page)).toMatchObject([second, first, third]);

  // If the server refuses the new order, the rows go back to the stored one.
  await services.answer({ method: "POST", path: "/admin/mobile/products/order.json", status: 500 });
  // Moving C up would give B, C, A; the refusal leaves B, A, C.
  await rows(page).filter({ hasText: third }).press("Alt+ArrowUp");
  await expect.poll(() => titles(page)).toMatchObject([second, first, third]);
});

test("a category that fails to load says so and can be loaded again", async ({ page }) => {
  await openCatalogue(page);
  // Set after the catalogue has opened, so it hits the category's products. It takes two failures,
  // as the app repeats a failed GET once.
  await services.answer({ path: "/admin/mobile/products.json", status: 500, times: 2 });
  // The click needs exactly one match, so the two categories must not be shown together.
  await button(page, "Porcelain").or(button(page, "Sale")).click();
  await expect(page.getByText("Error loading data")).toBeVisible();
  await services.forgetRequests();
  await button(page, "Refresh").last().click();
  await expect(rows(page).first()).toBeVisible();
});

test("a product is picked for an order", async ({ page }) => {
  await enterStore(page);
  await button(page, "New order").click();
  await page.getByRole("button", { name: /^Add.*product/i }).click();
  await button(page, "Mugs").click();
  // The size is part of the pattern, as the title alone could fit several products.
  await rows(page)
    .filter({ hasText: /^Porcelain mug “Quiet forest”, 350 ml/ })
    .click();
  await button(page, "Add").click();
  await expect(page.getByRole("heading", { name: "New order" })).toBeVisible();
  // The product arrives in the order with a quantity of one.
  await expect(page.getByRole("button", { name: /^Porcelain mug “Quiet forest”, 350 ml.*x1,/ })).toBeVisible();
});
