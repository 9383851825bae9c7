import { at, compare, keep, print, ROUNDS, type Stage, start, steer, tap } from "../stage";

export async function chats({ app, withApp, framesOfOrders }: Stage) {
  const frames = await framesOfOrders();
  await withApp(async (page) => {
    await start(page, app);
    await page.getByRole("tab", { name: /^Dialogs/ }).tap();
    await page.getByText("Noah Hughes").first().tap();
    await page.getByText("Thank you!").last().waitFor();
    await page.waitForLoadState("networkidle");
    await page.evaluate(() => probe.fillChat(5000));
    await page.keyboard.press("Escape");
    await steer("answers", { delay: 5000, times: 0 });
    const toChat: number[] = [];
    for (let round = 0; round < ROUNDS; round++)
      toChat.push(await tap(page, "Noah Hughes", "Noah Hughes", "Thank you!"));
    await steer("reset");
    keep("tap to a chat of 5,000 messages", at(toChat, 0.5), 100);

    await page.getByText("Noah Hughes").first().tap();
    await page.waitForLoadState("networkidle");
    await page.evaluate(() => probe.fillChat(5000));
    // Who reads the newest message sees the next one arrive, and nothing else is being drawn then.
    const toNewest = page.getByRole("button", { name: "To the newest message" });
    if (await toNewest.isVisible()) await toNewest.tap();
    await page.waitForTimeout(2000);
    const { rows, all } = await page.evaluate(() => probe.receiveMessage());
    print("a message arrives: messages drawn", `${rows} (${all} components)`, "2", rows <= 2);
    const ours = await page.evaluate(() => probe.scroll(-200));
    compare("scrolling 5,000 messages, frame", at(ours, 0.5), at(frames, 0.5), 1.2, "orders");
  });
}
