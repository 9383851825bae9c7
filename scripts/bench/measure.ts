import { execSync } from "node:child_process";
import { existsSync, readFileSync, statSync } from "node:fs";
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { extname, join } from "node:path";
import { gzipSync } from "node:zlib";
import { type Browser, type BrowserContextOptions, chromium, type Page } from "@playwright/test";
import { port } from "../../demo/base/hosts";
import { startServer } from "../../demo/server";

/** What probe.js offers in the page. */
declare const probe: {
  firstRow: Promise<number>;
  fillOrders: (count: number) => void;
  fillProducts: (count: number) => void;
  fillChat: (count: number) => void;
  fillCatalogue: (categories: number, products: number) => void;
  fillCharts: (count: number) => Promise<void>;
  framesOfMove: () => Promise<number[]>;
  addPages: (count: number) => Promise<number[]>;
  changeOrder: () => Promise<{ rows: number; all: number }>;
  receiveMessage: () => Promise<{ rows: number; all: number }>;
  scroll: (step?: number) => Promise<number[]>;
  timeTap: (title: string) => Promise<number>;
  timeKeys: () => Promise<number[]>;
};

const SLOWNESS = 4;
// Machines drift by a factor of two within minutes: the two apps take turns, and only their ratio counts.
const ROUNDS = 9;

const [folder = "dist/bench"] = process.argv.slice(2);
const phone: BrowserContextOptions = { viewport: { width: 390, height: 844 }, hasTouch: true, locale: "en-US" };

async function measure() {
  await startServer(port);
  const browser = await chromium.launch({
    executablePath: execSync("command -v chromium", { shell: "/bin/sh" }).toString().trim(),
  });
  const app = serve(join(folder, "app"));
  const empty = serve(join(folder, "empty"));
  const signedIn = { ...phone, storageState: await signIn(browser, app) };

  const starts = { app: [] as number[], empty: [] as number[] };
  const frames = { app: [] as number[], empty: [] as number[] };
  for (let round = 0; round < ROUNDS; round++) {
    await withPage(browser, phone, async (page) => {
      starts.empty.push(await start(page, empty));
      frames.empty.push(...(await page.evaluate(() => probe.scroll())));
    });
    await withPage(browser, signedIn, async (page) => {
      starts.app.push(await start(page, app));
      await page.waitForLoadState("networkidle");
      await page.evaluate(() => probe.fillOrders(1000));
      frames.app.push(...(await page.evaluate(() => probe.scroll())));
    });
  }
  compare("restart to the orders on screen", at(starts.app, 0.5), at(starts.empty, 0.5), 1.5);
  compare("scrolling 1,000 orders, frame", at(frames.app, 0.5), at(frames.empty, 0.5), 1.2);
  compare("scrolling, slowest twentieth", at(frames.app, 0.95), at(frames.empty, 0.95), 1.2);

  await withPage(browser, signedIn, async (page) => {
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
    compare("swiping to the next order, frame", at(swipe, 0.5), at(frames.app, 0.5), 1, "scrolling the list");
    keep("tap to the order's card, without answers", at(toOrder, 0.5), 100);
    keep("tap to the filters, without answers", at(toFilters, 0.5), 100);

    await page.evaluate(() => probe.fillOrders(10_000));
    const pages = await page.evaluate(() => probe.addPages(20));
    keep("20 records into a list of 10,000", at(pages, 0.5), 2);
    const { rows, all } = await page.evaluate(() => probe.changeOrder());
    print("one of 10,000 orders changes: rows redrawn", `${rows} (${all} components)`, "1", rows === 1);
  });

  await withPage(browser, signedIn, async (page) => {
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
    await page.waitForLoadState("networkidle");
    await page.evaluate(() => probe.fillProducts(5000));
    const ours = await page.evaluate(() => probe.scroll());
    compare("scrolling 5,000 products, frame", at(ours, 0.5), at(frames.app, 0.5), 1.2, "orders");
  });

  await withPage(browser, signedIn, async (page) => {
    await start(page, app);
    await page.getByRole("tab", { name: /^Dialogs/ }).tap();
    await page.getByText("Noah Hughes").first().tap();
    await page.getByText("Thank you!").last().waitFor();
    await page.waitForLoadState("networkidle");
    await page.evaluate(() => probe.fillChat(5000));
    await page.keyboard.press("Escape");
    await steer("answers", { delay: 5000, times: 0 });
    const toChat: number[] = [];
    for (let round = 0; round < ROUNDS; round++) toChat.push(await tap(page, "Noah Hughes", "Noah Hughes"));
    await steer("reset");
    keep("tap to a chat of 5,000 messages", at(toChat, 0.5), 100);

    await page.getByText("Noah Hughes").first().tap();
    await page.waitForLoadState("networkidle");
    await page.evaluate(() => probe.fillChat(5000));
    const { rows, all } = await page.evaluate(() => probe.receiveMessage());
    print("a message arrives: messages drawn", `${rows} (${all} components)`, "2", rows <= 2);
    const ours = await page.evaluate(() => probe.scroll(-200));
    compare("scrolling 5,000 messages, frame", at(ours, 0.5), at(frames.app, 0.5), 1.2, "orders");
  });

  await withPage(browser, signedIn, async (page) => {
    await start(page, app);
    await page.getByRole("tab", { name: "Products" }).tap();
    await page.getByText("Item ID").first().waitFor();
    await page.waitForLoadState("networkidle");
    await page.evaluate(() => probe.fillCatalogue(500, 2000));
    await steer("answers", { delay: 5000, times: 0 });
    const toCategory: number[] = [];
    for (let round = 0; round < ROUNDS; round++) toCategory.push(await tap(page, /^Presents$/, "Presents"));
    await steer("reset");
    keep("tap to one of 500 categories, without answers", at(toCategory, 0.5), 100);

    await page.evaluate(() => probe.fillCatalogue(1, 2000));
    const ours = await page.evaluate(() => probe.scroll());
    compare("scrolling the catalogue's 2,000 products", at(ours, 0.5), at(frames.app, 0.5), 1.2, "orders");
  });
  await browser.close();
}

async function moveAlongChart(page: Page): Promise<number[]> {
  const chart = await page.getByRole("img", { name: /^From/ }).first().boundingBox();
  if (!chart) throw new Error("There is no chart");
  return moveAcross(page, { x: chart.x + 60, y: chart.y + chart.height / 2, width: chart.width - 70 });
}

/** Moves a finger sideways, and gives the length of each frame meanwhile. */
async function moveAcross(page: Page, { x, y, width }: Record<"x" | "y" | "width", number>): Promise<number[]> {
  await page.mouse.move(x, y);
  await page.mouse.down();
  const frames = page.evaluate(() => probe.framesOfMove());
  await page.mouse.move(x + width, y, { steps: 62 });
  await page.mouse.up();
  return frames;
}

measure().then(
  () => process.exit(),
  (error) => {
    console.error(error);
    process.exit(1);
  },
);

function compare(name: string, ours: number, theirs: number, limit: number, other = "empty app") {
  const ratio = ours / theirs;
  print(name, `${ms(ours)}, ${other} ${ms(theirs)}: ${ratio.toFixed(2)}`, `${limit}`, ratio <= limit);
}

function keep(name: string, value: number, limit: number) {
  print(name, ms(value), `${limit} ms`, value < limit);
}

function print(name: string, value: string, limit: string, isKept: boolean) {
  console.log(`${name.padEnd(46)}${value.padEnd(36)}limit ${limit.padEnd(9)}${isKept ? "ok" : "MISSED"}`);
}

async function start(page: Page, address: string): Promise<number> {
  await page.goto(address);
  return page.evaluate(() => probe.firstRow);
}

/** The time from a tap on a text to the screen with this title. */
async function tap(page: Page, text: string | RegExp, title: string): Promise<number> {
  const time = page.evaluate((name) => probe.timeTap(name), title);
  await page.getByText(text).first().tap();
  const result = await time;
  await page.keyboard.press("Escape");
  return result;
}

async function withPage(browser: Browser, options: BrowserContextOptions, use: (page: Page) => Promise<void>) {
  const context = await browser.newContext(options);
  await context.addInitScript({ path: "scripts/bench/probe.js" });
  const page = await context.newPage();
  await (await context.newCDPSession(page)).send("Emulation.setCPUThrottlingRate", { rate: SLOWNESS });
  await use(page);
  await context.close();
}

async function signIn(browser: Browser, app: string) {
  const context = await browser.newContext(phone);
  const page = await context.newPage();
  // No offers over the list.
  await page.addInitScript(() => {
    localStorage.rootPersist ??= '{"localSettings":{"enableCodeAuthCounter":3,"displayRate":false}}';
  });
  await page.goto(app);
  await page.getByRole("button", { name: "Log in" }).click();
  await page.getByLabel("Phone or email").fill("anna@mail.example");
  await page.getByRole("button", { name: "Get the code" }).click();
  await page.getByLabel("Enter the code").fill("12345");
  await page.getByRole("button", { name: "Mugs" }).click();
  await page.getByText(/^№/).first().waitFor();
  const state = await context.storageState();
  await context.close();
  return state;
}

function steer(path: string, body?: object) {
  return fetch(`http://localhost:${port}/${path}`, {
    method: "POST",
    headers: { "Content-Type": "application/json" },
    body: body && JSON.stringify(body),
  });
}

/** Serves a build packed, as a real server does, and gives its address. */
function serve(build: string): string {
  const packed = new Map<string, Buffer>();
  const types: Record<string, string> = { ".js": "text/javascript", ".html": "text/html" };
  const server = createServer(({ url = "/" }, response) => {
    const wanted = join(build, decodeURIComponent(new URL(url, "http://localhost").pathname));
    const file = existsSync(wanted) && statSync(wanted).isFile() ? wanted : join(build, "index.html");
    const body = packed.get(file) ?? gzipSync(readFileSync(file));
    packed.set(file, body);
    response.setHeader("content-type", types[extname(file)] ?? "application/octet-stream");
    response.setHeader("content-encoding", "gzip");
    response.end(body);
  }).listen(0);
  return `http://localhost:${(server.address() as AddressInfo).port}/`;
}

function at(list: number[], share: number): number {
  return [...list].sort((a, b) => a - b)[Math.floor(list.length * share)] ?? 0;
}

function ms(value: number): string {
  return `${value < 10 ? value.toFixed(1) : Math.round(value)} ms`;
}
