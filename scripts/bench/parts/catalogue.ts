import { at, compare, keep, ROUNDS, type Stage, start, steer, tap } from "../stage";

export async function catalogue({ app, withApp, framesOfOrders }: Stage) {
  const frames = await framesOfOrders();
  await withApp(async (page) => {
    await start(page, app);
    await page.getByRole("tab", { name: "Products" }).tap();
    await page.getByText("Item ID").first().waitFor();
    await page.waitForLoadState("networkidle");
    await page.evaluate(() => probe.fillCatalogue(500, 2000));
    await steer("answers", { delay: 5000, times: 0 });
    const toCategory: number[] = [];
    for (let round = 0; round < ROUNDS; round++) toCategory.push(await tap(page, /^Presents$/, "Presents"));
    await page.evaluate(() => probe.fillCatalogue(1, 20));
    const product = await page.evaluate(() => probe.fillProduct(100, 30));
    const toProduct: number[] = [];
    for (let round = 0; round < ROUNDS; round++) toProduct.push(await tap(page, product, product));
    await steer("reset");
    keep("tap to one of 500 categories, without answers", at(toCategory, 0.5), 100);
    keep("tap to a product of 100 variants, 30 pictures", at(toProduct, 0.5), 100);

    await page.evaluate(() => probe.fillCatalogue(1, 2000));
    const ours = await page.evaluate(() => probe.scroll());
    compare("scrolling the catalogue's 2,000 products", at(ours, 0.5), at(frames, 0.5), 1.2, "orders");
  });
}
