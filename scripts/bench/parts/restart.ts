import { at, compare, keep, ROUNDS, type Stage, scrollOrders, start, steer } from "../stage";

/** Milliseconds before each answer of a phone network. */
const DELAY = 400;

/** Machines drift by a factor of two within minutes: the two apps take turns, and only their ratio counts. */
export async function restart({ app, empty, withApp, withEmptyApp }: Stage) {
  const starts = { app: [] as number[], empty: [] as number[], slow: [] as number[] };
  const frames = { app: [] as number[], empty: [] as number[] };
  for (let round = 0; round < ROUNDS; round++) {
    await withEmptyApp(async (page) => {
      starts.empty.push(await start(page, empty));
      frames.empty.push(...(await page.evaluate(() => probe.scroll())));
    });
    await withApp(async (page) => {
      starts.app.push(await start(page, app));
      frames.app.push(...(await scrollOrders(page)));
    });
    await steer("answers", { delay: DELAY, times: 0 });
    starts.slow.push(await withApp((page) => start(page, app)));
    await steer("reset");
  }
  compare("restart to the orders on screen", at(starts.app, 0.5), at(starts.empty, 0.5), 1.5);
  // One round trip, not one for the session and one for the list.
  keep(`${DELAY} ms before each answer delay it by`, at(starts.slow, 0.5) - at(starts.app, 0.5), DELAY * 1.5);
  compare("scrolling 1,000 orders, frame", at(frames.app, 0.5), at(frames.empty, 0.5), 1.2);
  compare("scrolling, slowest twentieth", at(frames.app, 0.95), at(frames.empty, 0.95), 1.2);
}
