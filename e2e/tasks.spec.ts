/*
 * Tests the tasks of a store: making, finishing, deleting, filtering and reading them, also while
 * a colleague changes them. openTasks waits until the list has rows, which rows finds by their
 * status. lastSent and the requests recorded by services show what the app asked for, while
 * services.change plays the colleague. Several tests keep a row in a constant, which works because
 * a locator is looked up again at each use.
 */
import type { Page } from "@playwright/test";
import type { phone as playedPhone } from "../src/platform/phone.web";
import { button, enterStore, expect, services, test } from "./app";

declare const phone: typeof playedPhone;

const list = "/admin/user_tasks.json";

const rows = (page: Page) => page.getByRole("button", { name: /Expired|Time to do|Non-urgent|Completed/ });

const openTasks = async (page: Page) => {
  await enterStore(page);
  await page.getByRole("tab", { name: "Tasks" }).click();
  await expect(rows(page).first()).toBeVisible();
};

/**
 * Takes the latest request with the method, for the list or a single task, and gives undefined
 * when there was none. Callers wait for a visible result first, so that the request has been
 * recorded.
 */
const lastSent = async (method: string) =>
  (await services.requests()).findLast((request) => request.method === method && /user_tasks/.test(request.path))?.body;

test("a task is made for an order, and finished in the list", async ({ page }) => {
  await openTasks(page);
  await button(page, "New order task").click();
  await button(page, "Save").click();
  await expect(page.getByText("Required field")).toBeVisible();
  await page.getByLabel("Title").fill("Buy ribbons");
  await button(page, "Assign to me").click();
  await button(page, "Order, Not selected").click();
  await page.getByRole("button", { name: "№12999" }).click();
  await expect(button(page, "Order, №12999")).toBeVisible();
  await button(page, "Save").click();

  // Found by its title, so it still fits after the status changes from Non-urgent to Completed,
  // and matches nothing once the task is deleted.
  const row = rows(page).filter({ hasText: "Buy ribbons" });
  await expect(row).toContainText("Non-urgent");
  await expect(row).toContainText("№12999");
  await row.click();
  await button(page, "Complete").click();
  await expect(page.getByText("Completed", { exact: true })).toBeVisible();
  await button(page, "Save").click();
  await expect(row).toContainText("Completed");
  // Only the changed field is sent: a colleague may have changed the others.
  expect(await lastSent("PUT")).toEqual({ complete: true });

  await row.click();
  await button(page, "Delete").click();
  await page.getByRole("alertdialog").getByText("Delete", { exact: true }).click();
  // The list has to be back before the row is counted, as a list without any rows would also give
  // zero.
  await expect(rows(page).first()).toBeVisible();
  await expect(row).toHaveCount(0);
});

test("a task is made once, although the answer was lost", async ({ page }) => {
  await openTasks(page);
  await button(page, "New order task").click();
  await page.getByLabel("Title").fill("Buy ribbons");
  // Two answers may get lost, so even a repeated attempt doesn't tell the app that the task
  // exists. It still must not end up with two rows.
  await services.answer({ method: "POST", path: list, lost: true, times: 2 });
  await button(page, "Save").click();
  await expect(rows(page).filter({ hasText: "Buy ribbons" })).toHaveCount(1);
});

test("an open task keeps its typing, shows a colleague's changes on return, and tells that it was deleted", async ({
  page,
}) => {
  await openTasks(page);
  const openFromPush = (id: number) =>
    page.evaluate(
      (path) => phone.push({ id: "a", data: { path } }, "opened"),
      JSON.stringify({ stack: "OrdersStack", screen: "Task", params: { id } }),
    );
  await openFromPush(3);
  await page.getByLabel("Description").fill("Before noon");
  await openFromPush(2);
  // Task 3 stays mounted beneath task 2, so both description fields are in the page. Going back
  // has to uncover the first one with its typing.
  await expect(page.getByLabel("Description")).toHaveCount(2);
  await button(page, "Back").last().click();
  const changeMeanwhile = async (task: object | null) => {
    // The change falls between leaving and entering, so the app can learn of it only by asking
    // again on return.
    await page.evaluate(() => phone.leave());
    await services.change({ stores: { mugs: { tasks: { 3: task } } } });
    await page.evaluate(() => phone.enter(60));
  };
  await changeMeanwhile({ title: "Sweep the yard" });
  await expect(page.getByLabel("Title")).toHaveValue("Sweep the yard");
  // The title was untouched and takes the colleague's value, while the typed description is kept
  // although it isn't saved.
  await expect(page.getByLabel("Description")).toHaveValue("Before noon");
  await changeMeanwhile(null);
  await expect(page.getByText("Not there any more")).toBeVisible();
});

test("the list shows the chosen type, in the chosen order", async ({ page }) => {
  const lastQuery = async () =>
    Object.fromEntries((await services.requests()).findLast(({ path }) => path === list)?.query ?? []);
  await openTasks(page);
  expect(await lastQuery()).toEqual({ page: "1", sort: "status", sort_order: "asc" });
  await button(page, "All tasks").click();
  await page.getByRole("dialog").getByText("Completed", { exact: true }).click();
  // The lookahead matches rows whose text doesn't start with Completed, such as one starting with
  // Expired. None of them may be left.
  await expect(rows(page).filter({ hasText: /^(?!Completed)/ })).toHaveCount(0);
  await expect(button(page, "Refine")).toBeVisible();

  await button(page, "Refine").click();
  await page.getByRole("tab", { name: "Decreasing" }).click();
  await button(page, "Apply").click();
  await expect(button(page, "Refine, filters are set")).toBeVisible();
  // Polled because the request may go out after the button has already changed its name.
  await expect.poll(lastQuery).toMatchObject({ completed: "true", sort_order: "desc" });
});

test("a finished task is no longer among those still to be done", async ({ page }) => {
  await openTasks(page);
  await button(page, "All tasks").click();
  await page.getByRole("dialog").getByText("Unfinished", { exact: true }).click();
  // The filter must have taken effect before the first row is remembered, or that row could be a
  // completed one.
  await expect(rows(page).filter({ hasText: "Completed" })).toHaveCount(0);
  const row = rows(page).first();
  const text = (await row.textContent()) ?? "";
  await row.click();
  await button(page, "Complete").click();
  await button(page, "Save").click();
  // The locator means whichever row is first now. Once the finished task has left the list,
  // another one stands there with a different text.
  await expect(row).not.toHaveText(text);
  await expect(rows(page).filter({ hasText: "Completed" })).toHaveCount(0);
});

test("without the right to edit orders tasks can only be read", async ({ page }) => {
  const permissions = { owner: false, shop_admin: false, orders_info_editing: false };
  await services.change({ stores: { mugs: { permissions } } });
  await openTasks(page);
  // Only a task that belongs to an order shows a number, and Go to order needs one.
  await rows(page).filter({ hasText: "№" }).first().click();
  await expect(page.getByLabel("Title")).not.toBeEditable();
  await expect(button(page, "Go to order")).toBeEnabled();
  await expect(button(page, "Assign to me")).toBeDisabled();
  // These buttons are left out entirely, whereas Assign to me stays visible but disabled.
  for (const name of ["Save", "Delete", "Complete", "New order task"]) await expect(button(page, name)).toHaveCount(0);
});
