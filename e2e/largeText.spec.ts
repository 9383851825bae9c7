import type { Page } from "@playwright/test";
import type { phone as playedPhone } from "../src/platform/phone.web";
import { button, enterStore, expect, test } from "./app";

declare const phone: typeof playedPhone;

// Browsers enlarge texts only where they play a phone.
test.use({ isMobile: true, viewport: { width: 320, height: 568 } });

/** The texts whose upper or lower part is hidden by what holds them. */
const cutTexts = (page: Page) =>
  page.evaluate(() => {
    const clips = (element: Element) => getComputedStyle(element).overflowY === "hidden" && element.clientHeight > 0;
    const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    const cut: string[] = [];
    while (texts.nextNode()) {
      const range = document.createRange();
      range.selectNode(texts.currentNode);
      const text = range.getBoundingClientRect();
      let holder = texts.currentNode.parentElement;
      while (holder && !clips(holder)) holder = holder.parentElement;
      const isSeen = texts.currentNode.parentElement?.checkVisibility() && text.height > 0;
      if (isSeen && holder && holder.clientHeight < text.height - 2) cut.push(range.toString());
    }
    return cut;
  });

test("texts of twice the size are whole, and what is pressed stays in sight", async ({ page }) => {
  await page.goto("/");
  await page.evaluate(() => phone.set({ textSize: 2 }));
  await page.reload();
  await button(page, "Log in").click();
  await page.getByLabel("Phone or email").fill("a.very.long.address.of.someone@quite-long-domain.example");
  expect(await cutTexts(page)).toEqual([]);
  await button(page, "Get the code").click();
  await expect(button(page, "Change")).toBeInViewport({ ratio: 1 });
  expect(await cutTexts(page)).toEqual([]);

  await enterStore(page);
  await expect(page.getByRole("button", { name: "№13000" })).toBeVisible();
  expect(await cutTexts(page)).toEqual([]);
  await button(page, "Refine").click();
  await expect(button(page, "Sales channel, All")).toBeVisible();
  expect(await cutTexts(page)).toEqual([]);
});
