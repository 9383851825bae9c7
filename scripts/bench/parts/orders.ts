import { at, compare, keep, moveAcross, print, ROUNDS, type Stage, start, steer, tap } from "../stage";

export async function orders({ app, withApp, framesOfOrders }: Stage) {
  const frames = await framesOfOrders();
  await withApp(async (page) => {
    await start(page, app);
    await page.waitForLoadState("networkidle");
    await steer("answers", { delay: 5000, times: 0 });
    const toOrder: number[] = [];
    const toFilters: number[] = [];
    for (let round = 0; round < ROUNDS; round++) {
      toOrder.push(await tap(page, "№13000", "#13000"));
      toFilters.push(await tap(page, "Refine", "Refine"));
    }
    await steer("reset");
    await page.getByText("№12998").tap();
    await page.getByRole("button", { name: /^Comment,/ }).dblclick();
    const keys = await page.evaluate(() => probe.timeKeys());
    await page.getByRole("button", { name: "Cancel" }).tap();
    const swipe = await moveAcross(page, { x: 340, y: 500, width: -270 });
    await page.keyboard.press("Escape");
    keep("a key typed on the order's card", at(keys, 0.5), 16);
    compare("swiping to the next order, frame", at(swipe, 0.5), at(frames, 0.5), 1, "scrolling the list");
    keep("tap to the order's card, without answers", at(toOrder, 0.5), 100);
    keep("tap to the filters, without answers", at(toFilters, 0.5), 100);

    await page.evaluate(() => probe.fillOrders(10_000));
    const pages = await page.evaluate(() => probe.addPages(20));
    keep("20 records into a list of 10,000", at(pages, 0.5), 2);
    const { rows, all } = await page.evaluate(() => probe.changeOrder());
    print("one of 10,000 orders changes: rows redrawn", `${rows} (${all} components)`, "1", rows === 1);

    await page.getByRole("button", { name: "New order" }).tap();
    await page.getByLabel("Comment", { exact: true }).tap();
    const newKeys = await page.evaluate(() => probe.timeKeys());
    keep("a key typed in the new order", at(newKeys, 0.5), 16);

    await start(page, app);
    await page.waitForLoadState("networkidle");
    await page.mouse.move(200, 500);
    await page.mouse.wheel(0, 1200);
    await steer("answers", { path: "*/admin/orders/*", delay: 1000 });
    const ready = page.evaluate(() => probe.timeAnswer("/admin/orders/11986.json", "Name"));
    await page.getByText("№12986").tap();
    keep("a card of 100 lines, ready after its answer", await ready, 250);
  });
}
