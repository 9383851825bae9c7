/*
 * Drives the reviews part of the app in a browser and checks both what is shown and what was
 * requested. Each test enters the store afresh through openReviews and then follows a path from
 * the overview. The played services keep a log of requests, which the tests read back, and they
 * can be told beforehand how to answer the next matching request. Such an answer therefore has to
 * be prepared before the tap that causes the request.
 */
import type { Page } from "@playwright/test";
import { button, enterStore, expect, services, test } from "./app";

const openReviews = async (page: Page) => {
  await enterStore(page);
  await page.getByRole("tab", { name: /^Dialogs/ }).click();
  await page.getByRole("tab", { name: /^Reviews/ }).click();
};
/**
 * Gives the queries of the logged requests in the order of the log. A query is a list of key and
 * value pairs, so a repeated key such as "rating[]" keeps all its values.
 */
const asked = async (path: string) =>
  (await services.requests()).filter((request) => request.path.endsWith(path)).map(({ query }) => query);

test("the overview opens the reviews that it counts, without earlier filters", async ({ page }) => {
  await openReviews(page);
  await page.getByRole("button", { name: /^All reviews/ }).click();
  await button(page, "Refine").click();
  await page.getByText("With a comment").click();
  await button(page, "Apply").click();
  await expect(page.getByRole("button", { name: "Refine, filters are set" })).toBeVisible();
  await button(page, "Back").last().click();

  // "All reviews" has already loaded the list with other filters. Without emptying the log, the
  // first query found below would be that earlier one.
  await services.forgetRequests();
  await page.getByRole("button", { name: /^Negative/ }).click();
  await expect(page.getByText("Without answer").first()).toBeVisible();
  const [query] = await asked("/mobile/feedbacks.json");
  // "Negative" must send three separate rating pairs, in this order. The "comments" filter applied
  // a moment ago must not come along.
  expect(query?.filter(([key]) => key === "rating[]").map(([, stars]) => stars)).toEqual(["3", "2", "1"]);
  expect(query).toContainEqual(["state", "new"]);
  expect(query?.map(([key]) => key)).not.toContain("comments");
});

test("changes of products' ratings are shown only for a period", async ({ page }) => {
  await openReviews(page);
  await button(page, "Product rating").click();
  const rows = page.getByRole("button", { name: /Rating/ });
  // Waiting for a row comes first, because a count of zero would also hold on a page that has not
  // loaded yet.
  await expect(rows.first()).toBeVisible();
  await expect(page.getByLabel("down")).toHaveCount(0);
  await button(page, "All the time").click();
  await page.getByRole("dialog").getByText("In 7 days").click();
  await expect(page.getByLabel("down").first()).toBeVisible();
});

test("a negative review is answered with a suggested text, and counts as answered", async ({ page }) => {
  await openReviews(page);
  await page.getByRole("button", { name: /^Negative/ }).click();
  await page
    .getByRole("button", { name: /Without answer/ })
    .first()
    .click();
  const input = page.getByRole("textbox", { name: "Write or generate..." });
  await input.fill("Typed before");

  const suggesting = "*/generate_ai_message.json";
  const suggest = async (wishes: string) => {
    await button(page, "Generating a response using a neural network").click();
    await page.getByLabel("Additional conditions").fill(wishes);
    await button(page, "Generate").click();
  };
  // An empty result counts as a failure, and the typed text must survive it. This prepared answer
  // is used up by the first attempt, so the second gets a text that ends with the wishes.
  await services.answer({ path: suggesting, body: { result: "" } });
  await suggest("");
  await expect(page.getByText("The neural network is not responding — try again")).toBeVisible();
  await expect(input).toHaveValue("Typed before");
  await suggest("Come again!");
  await expect(input).toHaveValue(/Come again!$/);

  // The answer to the sending is lost, yet the message must appear once and the input must go
  // away. The single logged body shows that the message was not sent again, and that it was marked
  // as generated.
  await services.answer({ path: "*/chats/send_message", lost: true });
  await button(page, "Send").click();
  await expect(page.getByText(/Come again!$/)).toHaveCount(1);
  await expect(input).toHaveCount(0);
  await expect(page.getByText("Answered", { exact: true }).last()).toBeVisible();
  const sent = (await services.requests()).filter(({ path }) => path.endsWith("/chats/send_message"));
  expect(sent.map(({ body }) => body)).toEqual([
    expect.objectContaining({ message_body_generated_by_ai: true, rejected: false }),
  ]);
});
