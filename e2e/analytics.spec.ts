/*
 * Drives the analytics screens in a browser and checks both what the user sees and what the app
 * asked of the demo services. Each test signs in through `openAnalytics` and starts from reset
 * data, so none depends on another. A prepared answer goes to the next matching request, so it is
 * set before the press that causes that request. `lastQuery` and `lastAnswers` read the log of
 * requests, which tells something only once the request has been made; tests therefore wait for
 * the screen first or poll.
 */
import type { Page } from "@playwright/test";
import { button, enterStore, expect, services, test } from "./app";

const overview = "/admin/mobile/analytics/dashboard/overview.json";
const products = "/admin/mobile/analytics/products/list.json";
const campaigns = "/admin/mobile/analytics/campaigns/list.json";
const deficit = "/admin/mobile/analytics/deficit_products.json";

/**
 * Ends on the summary unless a tab is named. `first` is needed because Playwright refuses to click
 * when several elements match.
 */
async function openAnalytics(page: Page, tab?: string) {
  await enterStore(page);
  await page.getByRole("tab", { name: "Analytics" }).click();
  if (tab) await page.getByRole("tab", { name: tab, exact: true }).first().click();
}

/** The filled-in query parameters of the last request to this path. */
const lastQuery = async (asked: string) =>
  (await services.requests()).findLast(({ path }) => path === asked)?.query.filter(([, value]) => value !== "") ?? [];
/**
 * Repeated names collapse here, and the last value wins: `a[]=A` and `a[]=B` leave only B. Use
 * `lastQuery` for lists.
 */
const lastAnswers = async (asked: string) => Object.fromEntries(await lastQuery(asked));

/**
 * Needs the dialog with the fields to be open already. The field goes into a pattern as it is, so
 * it must not contain special characters; whatever follows it in the button's name doesn't matter.
 */
const choose = async (page: Page, field: string, option: string) => {
  await page.getByRole("button", { name: new RegExp(`^${field}`) }).click();
  await page.getByRole("dialog").getByText(option, { exact: true }).click();
};

/**
 * An overview whose profit can be recognised on the screen: 111 is shown as "111 ₽".
 */
const profitOf = (total_profit: number) => ({
  has_data: true,
  products: { cost_price_count: 0 },
  transactions: { total_profit, total_profit_amount: 0, total_profit_trend: 0 },
});

test("a slow answer for the previous period is ignored", async ({ page }) => {
  await openAnalytics(page);
  await expect(page.getByText("View the dynamics")).toBeVisible();

  const choosePeriod = async (title: string) => {
    await page.getByRole("button", { name: /^Period/ }).click();
    await page.getByRole("dialog").getByText(title, { exact: true }).click();
    await page.getByRole("dialog").getByText("Apply").click();
  };
  // Held back until `release`, so the user can choose another period while this one is still
  // loading.
  await services.answer({ path: overview, held: true, body: profitOf(111) });
  await choosePeriod("Yesterday");
  // A single day has the same start and end, so this waits until the request for yesterday is in
  // the log. Without it the next prepared answer could be set before the held one is taken. Two
  // missing dates would be equal as well, which is why the first load is awaited above.
  await expect.poll(async () => (await lastAnswers(overview)).from === (await lastAnswers(overview)).to).toBe(true);
  const late = page.waitForResponse(/overview\.json/);
  await services.answer({ path: overview, body: profitOf(222) });
  await choosePeriod("30 days");
  await expect(page.getByText("222 ₽")).toBeVisible();
  // Only now does the older period get its answer, after the newer figures are on the screen.
  await services.release();
  await late;
  await expect(page.getByText("222 ₽")).toBeVisible();
  await expect(page.getByText("111 ₽")).toHaveCount(0);
});

test("an attention zone opens its products, and a refused list can be loaded again", async ({ page }) => {
  await openAnalytics(page, "Products");
  await page.getByRole("button", { name: /Create the largest loss\s*\d/ }).click();
  // The row shows that the list has loaded, so its request is in the log by now.
  await expect(page.getByRole("button", { name: /-₽/ }).first()).toBeVisible();
  // Only the label filters are compared; sorting, paging and other single parameters may change
  // freely. Their order counts, as arrays are compared item by item.
  const asked = (await lastQuery(products)).filter(([name]) => name.endsWith("[]"));
  expect(asked).toEqual([
    ["abc_sales_volumes[]", "A"],
    ["abc_sales_volumes[]", "B"],
    ["abcd_profit[]", "D"],
  ]);

  // The app tries a failed GET a second time, so a single 500 would never reach the user.
  await services.answer({ path: products, status: 500, times: 2 });
  // The zone itself has set these filters, which the name of the button tells. Resetting them
  // causes the request that is refused.
  await button(page, "Refine, filters are set").click();
  await button(page, "Reset").click();
  await button(page, "Refresh").last().click();
  await expect(page.getByRole("button", { name: /₽₽₽/ }).first()).toBeVisible();
  // The name is matched exactly, so this also proves that no filters are left.
  await expect(button(page, "Refine")).toBeVisible();
});

test("pressing a title leaves no text selection, which would slow down scrolling", async ({ page }) => {
  await openAnalytics(page, "Products");
  // `openAnalytics` has just pressed two tab titles. A caret or a selected range would give
  // another type than "None".
  expect(await page.evaluate(() => getSelection()?.type)).toBe("None");
});

test("attention zones can be created and sorted, which a restart doesn't undo", async ({ page }) => {
  // Matches the two seeded zones in use here and the one that the test creates, hence the count of
  // 3 below.
  const zones = page.getByRole("button", { name: /loss|turnover|Slow movers/ });
  await openAnalytics(page, "Products");
  await button(page, "Edit").click();
  await button(page, "Create").click();
  await page.getByLabel("Description").fill("Slow movers");
  await button(page, "Save").click();
  // A description alone isn't enough. The form stays open after the refusal, so the label can be
  // added and saved again.
  await expect(page.getByText("Select at least 1 label")).toBeVisible();
  await page.getByRole("button", { name: /^Demand/ }).click();
  await page.getByRole("checkbox", { name: "Unstable (Z)" }).click();
  await page.getByRole("dialog").getByText("Apply").click();
  await button(page, "Save").click();
  await expect(zones).toHaveCount(3);

  const loss = page.getByRole("button", { name: /loss/ });
  // The keyboard takes the place of dragging.
  await loss.press("Alt+ArrowDown");
  await loss.press("Alt+ArrowDown");
  await button(page, "Back").click();
  // A list of patterns checks the number of the zones and their order at once.
  await expect(zones).toHaveText([/turnover/, /loss/, /Slow movers/]);

  await button(page, "Edit").click();
  await page.getByRole("button", { name: /turnover/ }).click();
  await button(page, "Delete").click();
  await page.getByRole("alertdialog").getByText("Delete").click();
  await button(page, "Back").click();
  await expect(zones).toHaveText([/loss/, /Slow movers/]);

  // The store stays entered after a reload, so the tabs are pressed directly; `openAnalytics`
  // would sign in again.
  await page.reload();
  await page.getByRole("tab", { name: "Analytics" }).click();
  await page.getByRole("tab", { name: "Products", exact: true }).first().click();
  await expect(zones).toHaveText([/loss/, /Slow movers/]);
});

test("a cost price entered from the list counts there and in the summary", async ({ page }) => {
  await openAnalytics(page);
  const missing = page.getByText(/^Fill in the cost of goods/);
  // Only the first run of other characters is removed, and `parseInt` stops after the digits:
  // "…goods: 12 pc" becomes "12 pc" and then 12.
  const count = Number.parseInt((await missing.textContent())?.replace(/\D+/, "") ?? "", 10);
  await button(page, "Fill out").click();
  const asking = page.getByRole("button", { name: /Cost Price:\s*Specify cost/ });
  // The quoted part of the title identifies the product later. `asking` can't, since it stops
  // matching this row as soon as the cost is entered.
  const name = (await asking.first().getByText(/“.+”/).textContent()) ?? "";
  const row = page.getByRole("button", { name });
  await asking.first().click();
  await page
    .getByRole("button", { name: /Item ID/ })
    .first()
    .click();
  await page.getByRole("button", { name: /^Purchase price/ }).click();
  await page.getByRole("dialog").getByRole("textbox").fill("150");
  await page.getByRole("dialog").getByText("Save").click();
  await button(page, "Save").click();
  // The button goes away once the change is saved. Going back earlier could leave before that.
  await expect(button(page, "Save")).toHaveCount(0);
  await button(page, "Back").click();
  await expect(row).toContainText(/Cost Price:\s*Calculating/);

  await button(page, "Update").press("Enter");
  // Other products without a cost must be shown first, or the next line would also pass on a list
  // that is still empty. The test thus needs at least two such products.
  await expect(asking.first()).toBeVisible();
  await expect(row).toHaveCount(0);
  await button(page, "Back").click();
  // One product fewer: 12 becomes ": 11 pc". The `\s` also accepts a non-breaking space.
  await expect(missing).toHaveText(new RegExp(`: ${count - 1}\\spc`));
});

test("hidden columns stay hidden after a restart", async ({ page }) => {
  // Leaves the dialog with the switches open.
  const openColumns = async () => {
    await page.getByRole("tab", { name: "Products", exact: true }).first().click();
    await button(page, "Products").click();
    await expect(page.getByText("Marginality:").first()).toBeVisible();
    await button(page, "Menu").click();
    await page.getByRole("dialog").getByText("Customize the display of fields").click();
  };
  await openAnalytics(page);
  await openColumns();
  await page.getByRole("switch", { name: "Margin", exact: true }).click();
  await button(page, "Apply").click();
  // A column that stays proves that the rows are drawn, so the missing one is really hidden.
  // "Marginality:" doesn't match "Margin:" because of the colon.
  await expect(page.getByText("Logistics:").first()).toBeVisible();
  await expect(page.getByText("Margin:")).toHaveCount(0);

  await page.reload();
  await page.getByRole("tab", { name: "Analytics" }).click();
  await openColumns();
  await expect(page.getByRole("switch", { name: "Margin", exact: true })).not.toBeChecked();
  // Resetting brings the column back without a press on its switch.
  await button(page, "Reset").click();
  await expect(page.getByText("Margin:").first()).toBeVisible();
});

test("the report of the shown list is downloaded, or the user is told that it failed", async ({ page }) => {
  await openAnalytics(page, "Advertisement");
  await button(page, "Advertising campaigns").click();
  await expect(page.getByText("Gross profit:").first()).toBeVisible();
  const download = async () => {
    await button(page, "Menu").click();
    await page.getByRole("dialog").getByText("Download the report").click();
  };
  // The wait begins before the press, or a quick download could be missed.
  const file = page.waitForEvent("download");
  await download();
  expect((await file).suggestedFilename()).toMatch(/\.csv$/);

  await services.answer({ path: "*csv_report.json", status: 403 });
  await download();
  await expect(page.getByText("The report could not be downloaded. Try again later.")).toBeVisible();
  // The menu closes after a failure too, so it doesn't cover the message.
  await expect(page.getByRole("dialog")).toHaveCount(0);
});

test("adverts are filtered for the overview and the list alike", async ({ page }) => {
  await openAnalytics(page, "Advertisement");
  await button(page, "Refine").click();
  await choose(page, "Sales channel", "Ozon");
  await button(page, "Apply").click();
  await expect(button(page, "Refine, filters are set")).toBeVisible();
  await button(page, "Advertising campaigns").click();
  // The channel chosen in the overview must already apply to the list, where no filter was
  // touched.
  await expect(page.getByRole("button", { name: /Gross profit/ }).first()).toContainText("Ozon");
  // Query values are strings. Parameters that aren't named here are ignored.
  expect(await lastAnswers(campaigns)).toMatchObject({ sales_channel_id: "1", sort_by: "start_date" });
  await expect(page.getByRole("button", { name: /Gross profit/ }).filter({ hasText: "Wildberries" })).toHaveCount(0);
});

test("a list that failed to load is loaded again when it comes back into sight", async ({ page }) => {
  // Set before the tab is opened, since opening it loads the list. Two failures use up the app's
  // own second try.
  await services.answer({ path: deficit, status: 500, times: 2 });
  await openAnalytics(page, "Deficit");
  await expect(page.getByText("Ended")).toHaveCount(0);
  await expect(button(page, "Refresh").last()).toBeVisible();
  // Leaving the tab and returning is all that the user does; Refresh isn't pressed.
  await page.getByRole("tab", { name: "Summary" }).click();
  await page.getByRole("tab", { name: "Deficit" }).click();
  await expect(page.getByText("Ended").first()).toBeVisible();
});

test("products in deficit are sorted", async ({ page }) => {
  await openAnalytics(page, "Deficit");
  await expect(page.getByText("Ended").first()).toBeVisible();
  await button(page, "Refine").click();
  await choose(page, "Sort", "Sales in 30 days");
  await page.getByRole("tab", { name: "Decreasing" }).click();
  await button(page, "Apply").click();
  // The request may follow the press with a delay, so the log is polled.
  await expect.poll(() => lastAnswers(deficit)).toMatchObject({ sort_by: "sales_count", order: "desc" });
  await expect(button(page, "Refine, filters are set")).toBeVisible();
});

test("a product that was stocked up leaves the deficit", async ({ page }) => {
  await openAnalytics(page, "Deficit");
  // The tab bar has scrolled far enough to show the next tab as well.
  await expect(page.getByRole("tab", { name: "Traffic" })).toBeInViewport({ ratio: 1 });
  const rows = page.getByRole("button", { name: /Ended/ });
  // Remembered before the row is opened, as the product is gone from the list afterwards.
  const title = (await rows.first().getByText(/“.+”/).textContent()) ?? "";
  const { width = 0 } = (await rows.first().boundingBox()) ?? {};
  // No invisible element covers the upper edge of the first row.
  await rows.first().click({ position: { x: width / 2, y: 16 } });
  await page
    .getByRole("button", { name: /In stock: 0/ })
    .first()
    .click();
  await page.getByRole("button", { name: /^In stock/ }).click();
  await page.getByRole("dialog").getByRole("textbox").fill("5000");
  await page.getByRole("dialog").getByText("Save").click();
  await button(page, "Save").click();
  await expect(page.getByText("Changed successfully")).toBeVisible();
  await page.getByRole("tab", { name: "Analytics" }).click();
  // Other rows must be there, or the missing title would prove nothing.
  await expect(rows.first()).toBeVisible();
  await expect(rows.filter({ hasText: title })).toHaveCount(0);
});

test("a refused list of campaigns leaves the overview open", async ({ page }) => {
  await openAnalytics(page, "Advertisement");
  // One 403 is enough for the message, unlike the 500s above that are set twice.
  await services.answer({ path: campaigns, status: 403 });
  await button(page, "Advertising campaigns").click();
  await expect(page.getByRole("heading", { name: "No access" })).toBeVisible();
  await button(page, "Back").click();
  await expect(page.getByText("From advertising campaigns")).toBeVisible();
  // The refusal belongs to the list alone and must not follow the user back.
  await expect(page.getByRole("heading", { name: "No access" })).toHaveCount(0);
});

test("without the right to see the figures the screen says so, until the right is there", async ({ page }) => {
  // Only the first request is refused. Refresh then gets the real figures, as if the right had
  // been given in between.
  await services.answer({ path: overview, status: 403 });
  await openAnalytics(page);
  await expect(page.getByText("Contact the store administrator")).toBeVisible();
  // A refusal must not look like a store without sales.
  await expect(page.getByText("There is no data yet")).toHaveCount(0);
  await button(page, "Refresh").last().click();
  await expect(page.getByText("View the dynamics")).toBeVisible();
});
