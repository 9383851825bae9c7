import type { Page } from "@playwright/test";
import { at, compare, keep, moveAcross, ROUNDS, type Stage, start, tap } from "../stage";

export async function analytics({ app, withApp, framesOfOrders }: Stage) {
  const frames = await framesOfOrders();
  await withApp(async (page) => {
    await start(page, app);
    await page.getByRole("tab", { name: "Analytics" }).tap();
    const toDynamics: number[] = [];
    for (let round = 0; round < ROUNDS; round++) {
      toDynamics.push(await tap(page, "View the dynamics", "Key indicators"));
    }
    keep("tap to the dynamics with five charts", at(toDynamics, 0.5), 100);

    await page.getByText("View the dynamics").tap();
    await page.waitForLoadState("networkidle");
    await page.evaluate(() => probe.fillCharts(62));
    keep("the finger along 62 days, slowest frame", Math.max(...(await moveAlongChart(page))), 32);

    await page.keyboard.press("Escape");
    await page.getByRole("tab", { name: "Products" }).first().tap();
    await page.getByRole("button", { name: "Products", exact: true }).tap();
    await page
      .getByText(/^Marginality:/)
      .first()
      .waitFor();
    await page.evaluate(() => probe.fillProducts(5000));
    const ours = await page.evaluate(() => probe.scroll());
    compare("scrolling 5,000 products, frame", at(ours, 0.5), at(frames, 0.5), 1.2, "orders");
  });
}

async function moveAlongChart(page: Page): Promise<number[]> {
  const chart = await page.getByRole("img", { name: /^From/ }).first().boundingBox();
  if (!chart) throw new Error("There is no chart");
  return moveAcross(page, { x: chart.x + 60, y: chart.y + chart.height / 2, width: chart.width - 70 });
}
