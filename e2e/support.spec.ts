/*
 * Covers support tickets from creation to rating, along with refused messages, failing loads and a
 * ticket that was deleted. openTickets brings a test to the list, and input, write and choose work
 * on whichever ticket is open. The tests pay most attention to typed text: it must survive a
 * refusal or a failed load, yet be sent only once.
 */
import type { Page } from "@playwright/test";
import { button, enterStore, expect, services, test } from "./app";

const openTickets = async (page: Page) => {
  await enterStore(page);
  await page.getByRole("tab", { name: /^Dialogs/ }).click();
  await page.getByRole("tab", { name: /^Support/ }).click();
};
const input = (page: Page) => page.getByRole("textbox", { name: "Type a text..." });
const write = async (page: Page, text: string) => {
  await input(page).fill(text);
  await button(page, "Send").click();
};
const choose = async (page: Page, field: string, choice: string) => {
  // The field's name becomes part of a regular expression, so it must not contain characters with
  // a special meaning there. Only the beginning is matched, which leaves room for a value shown
  // after the name.
  await page.getByRole("button", { name: new RegExp(`^${field}`) }).click();
  await page.getByText(choice, { exact: true }).last().click();
};

test("a ticket is created once, answered, closed and rated", async ({ page }) => {
  await openTickets(page);
  await button(page, "Create ticket").click();
  await write(page, "The page stays white");
  await expect(page.getByText("Required fields for registration of the ticket are not filled")).toBeVisible();
  // The message stays in the field when the ticket is refused, and the later Send uses it without
  // typing it again.
  await expect(input(page)).toHaveValue("The page stays white");

  await choose(page, "Select ticket tag", "Something doesn't work");
  await choose(page, "Select a category", "The shop's pages");
  await choose(page, "Select a subcategory", "Design");
  // Phone keyboards add a blank after a suggested word, and the server trims it.
  await page.getByLabel("Write the title of ticket").fill("A white page ");
  // The answer is lost after the ticket was made. The app has to recognise its own ticket by a
  // title that differs from the typed one by the blank at the end.
  await services.answer({ method: "POST", path: "*/tickets.json", lost: true });
  await button(page, "Send").click();
  await expect(page.getByRole("heading", { name: "Ticket #46" })).toBeVisible();
  await expect(page.getByText("The page stays white")).toBeVisible();
  const created = (await services.requests()).filter(
    ({ method, path }) => method === "POST" && path.endsWith("/tickets.json"),
  );
  // An array of one entry also proves that there was no second POST. Its category_ids holds both
  // the category and the subcategory.
  expect(created.map(({ body }) => body)).toEqual([expect.objectContaining({ tag_ids: 2, category_ids: [4, 41] })]);

  await services.answer({ path: "*/add_message.json", status: 422, body: { errors: { message: ["is too long"] } } });
  await write(page, "Only on phones");
  await expect(page.getByText(/is too long/)).toBeVisible();
  await expect(input(page)).toHaveValue("Only on phones");
  await button(page, "Send").click();
  await expect(input(page)).toHaveValue("");
  // The refused attempt must not remain beside the accepted one, so the text may appear just once.
  await expect(page.getByText("Only on phones")).toHaveCount(1);

  await button(page, "Mark as completed.").click();
  // A low rank without a comment is turned down. The ticket stays open until the same button is
  // pressed with a comment filled in.
  await button(page, "Bad").click();
  await expect(page.getByText("Comment is necessary if the rank is low.")).toBeVisible();
  await page.getByLabel("Write a comment").fill("It took a week");
  await button(page, "Bad").click();
  await expect(page.getByText("Ticket archived. Your review and rank:")).toBeVisible();
  await expect(page.getByText("It took a week")).toBeVisible();
  await expect(input(page)).toHaveCount(0);
  await button(page, "Back").last().click();
  await expect(page.getByRole("button", { name: /№46/ })).toContainText("Archived");
});

test("a refused token is renewed, and a lost connection closes no ticket", async ({ page }) => {
  await openTickets(page);
  const ticket = page.getByRole("button", { name: /№45/ });
  await expect(ticket).toBeVisible();
  // Only one request for the messages is refused, and the ticket has to open without the user
  // signing in again.
  await services.answer({ path: "*/tickets/45/messages.json", status: 401, times: 1 });
  await ticket.click();
  await expect(input(page)).toBeVisible();
  await input(page).fill("Half typed");
  // The ticket can't be loaded when it is opened again, but this must neither close it nor lose
  // the unsent text.
  await services.answer({ path: "*/tickets/45.json", status: 500, times: 0 });
  await button(page, "Back").last().click();
  await ticket.click();
  await expect(input(page)).toHaveValue("Half typed");
});

test("a deleted ticket leads back to the list", async ({ page }) => {
  await openTickets(page);
  await services.answer({ path: "*/tickets/44.json", status: 404, times: 2 });
  const ticket = page.getByRole("button", { name: /№44/ });
  await ticket.click();
  await expect(ticket).toHaveCount(0);
  // Seeing another ticket proves that the list itself is on the screen, reached without pressing
  // Back.
  await expect(page.getByRole("button", { name: /№45/ })).toBeVisible();
});
