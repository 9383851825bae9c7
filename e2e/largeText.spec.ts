/*
 * Runs through the app on a small phone screen with text of twice the size and looks for texts
 * that can't be read in full. `cutTexts` measures the texts of the page at one moment and returns
 * the cut ones, so an empty array means that it found none. It doesn't wait, which is why the test
 * first waits for a row, a button or the end of a movement on most screens. The text size is set
 * once at the start and has to last through the reload.
 */
import type { Page } from "@playwright/test";
import type { phone as playedPhone } from "../src/platform/phone.web";
import { button, enterStore, expect, test } from "./app";

declare const phone: typeof playedPhone;

// Chromium applies `text-size-adjust` only while it emulates a phone.
test.use({ isMobile: true, viewport: { width: 320, height: 568 } });

/** The texts that are cut off above or below by their container, or that overflow the side of the screen. */
const cutTexts = (page: Page) =>
  page.evaluate(() => {
    // An element whose overflow is visible doesn't limit its texts, and one without an inner
    // height, such as an inline element, gives nothing to compare with.
    const holds = (element: Element) => getComputedStyle(element).overflowY !== "visible" && element.clientHeight > 0;
    const clips = (element: Element) => getComputedStyle(element).overflowY === "hidden";
    const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    // Climbs through the ancestors up to the root. If one of them scrolls sideways, a text beyond
    // the edge can still be brought into view.
    const slides = (element: Element | null): boolean =>
      !!element && (/auto|scroll/.test(getComputedStyle(element).overflowX) || slides(element.parentElement));
    const cut: string[] = [];
    while (texts.nextNode()) {
      const range = document.createRange();
      range.selectNode(texts.currentNode);
      // The box of a range is that of the text itself, which can be larger than the box of the
      // element around it.
      const text = range.getBoundingClientRect();
      let holder = texts.currentNode.parentElement;
      // The nearest ancestor that limits the height decides, even if another one further up is
      // smaller.
      while (holder && !holds(holder)) holder = holder.parentElement;
      const isSeen = texts.currentNode.parentElement?.checkVisibility() && text.height > 0;
      // A holder that scrolls is passed over, since its text can be reached. Two pixels are
      // tolerated: a text 40 pixels high is cut in a holder of 37, but not in one of 38.
      if (isSeen && holder && clips(holder) && holder.clientHeight < text.height - 2) cut.push(range.toString());
      const parent = texts.currentNode.parentElement;
      // An ellipsis ends a text at its parent's edge, which may itself be off the screen.
      const hasDots = parent && getComputedStyle(parent).textOverflow === "ellipsis";
      // A text that runs to 400 under a parent that ends at 300 counts as ending at 300 if it has
      // an ellipsis, and so fits a screen of 320.
      const right = Math.min(text.right, hasDots ? parent.getBoundingClientRect().right : text.right);
      // A text has to begin on the screen to count, so one that lies wholly beside it is ignored.
      // One pixel is tolerated: on a width of 320 a right edge of 321 passes, 321.5 doesn't.
      const isBeyond = text.left >= 0 && text.left < innerWidth && right > innerWidth + 1;
      if (isSeen && isBeyond && parent && !slides(parent)) cut.push(range.toString());
    }
    return cut;
  });

test("texts of twice the size are not cut off, and buttons stay in sight", async ({ page }) => {
  await page.goto("/");
  await page.evaluate(() => phone.set({ textSize: 2 }));
  // The app starts again with the size already set, so its first layout uses it, too.
  await page.reload();
  await button(page, "Log in").click();
  await page.getByLabel("Phone or email").fill("a.very.long.address.of.someone@quite-long-domain.example");
  // Comparing with an empty array instead of a length makes a failure print the cut texts
  // themselves.
  expect(await cutTexts(page)).toEqual([]);
  await button(page, "Get the code").click();
  // A ratio of 1 demands the whole button; by default a small visible part would do.
  await expect(button(page, "Change")).toBeInViewport({ ratio: 1 });
  expect(await cutTexts(page)).toEqual([]);

  await enterStore(page);
  await expect(page.getByRole("button", { name: "№13000" })).toBeVisible();
  expect(await cutTexts(page)).toEqual([]);
  await button(page, "Refine").click();
  await expect(button(page, "Sales channel, All")).toBeVisible();
  expect(await cutTexts(page)).toEqual([]);
  await page.keyboard.press("Escape");

  for (const [tab, row] of [
    ["Tasks", /Order more boxes/],
    ["Clients", /Константинопольская/],
    ["Supplies", /№897/],
  ] as const) {
    await page.getByRole("tab", { name: tab }).click();
    // A tab that is still empty has no texts to cut and would pass, so the row has to be there
    // before the measuring.
    await expect(page.getByRole("button", { name: row }).first()).toBeVisible();
    expect(await cutTexts(page)).toEqual([]);
  }
  await page.getByRole("tab", { name: "Orders" }).first().click();
  await page.getByRole("button", { name: "№12998" }).click();
  await button(page, "Add product").scrollIntoViewIfNeeded();
  expect(await cutTexts(page)).toEqual([]);

  await page.getByRole("tab", { name: "Analytics" }).click();
  await page.getByRole("button", { name: /^Period, / }).click();
  await page.getByRole("radio", { name: "Other period" }).click();
  await button(page, "Apply").scrollIntoViewIfNeeded();
  expect(await cutTexts(page)).toEqual([]);
  await page.getByRole("button", { name: /^From, / }).click();
  // Wait until the calendar has stopped moving.
  await page.getByText("Sun", { exact: true }).click({ trial: true });
  expect(await cutTexts(page)).toEqual([]);
});
