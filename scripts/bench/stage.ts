import { execSync } from "node:child_process";
import { existsSync, readFileSync, statSync } from "node:fs";
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { extname, join } from "node:path";
import { gzipSync } from "node:zlib";
import { type Browser, type BrowserContextOptions, chromium, type Page } from "@playwright/test";
import { port } from "../../demo/base/hosts";
import { startServer } from "../../demo/server";

const SLOWNESS = 4;
/** Milliseconds that a finger rests on the glass. Lifted at once, it would wait for what the touch itself sets off. */
const TOUCH = 80;
/** A time is the median of so many. */
export const ROUNDS = 9;
const phone: BrowserContextOptions = { viewport: { width: 390, height: 844 }, hasTouch: true, locale: "en-US" };

/** The two built apps in a browser, one signed in, beside the demo services. */
export async function openStage(folder: string) {
  await startServer(port);
  const browser = await chromium.launch({
    executablePath: execSync("command -v chromium", { shell: "/bin/sh" }).toString().trim(),
  });
  const app = serve(join(folder, "app"));
  const empty = serve(join(folder, "empty"));
  const signedIn = { ...phone, storageState: await signIn(browser, app) };
  let scrolling: Promise<number[]> | undefined;

  const withApp = <T>(use: (page: Page) => Promise<T>) => withPage(browser, signedIn, use);
  return {
    app,
    empty,
    withApp,
    withEmptyApp: <T>(use: (page: Page) => Promise<T>) => withPage(browser, phone, use),

    /** The frames while 1,000 orders are scrolled: what other lists are held against. */
    framesOfOrders() {
      scrolling ??= withApp(async (page) => {
        await start(page, app);
        return scrollOrders(page);
      });
      return scrolling;
    },
  };
}

export type Stage = Awaited<ReturnType<typeof openStage>>;

export async function scrollOrders(page: Page): Promise<number[]> {
  await page.waitForLoadState("networkidle");
  await page.evaluate(() => probe.fillOrders(1000));
  return page.evaluate(() => probe.scroll());
}

/** Moves a finger sideways, and gives the length of each frame meanwhile. */
export async function moveAcross(page: Page, { x, y, width }: Record<"x" | "y" | "width", number>): Promise<number[]> {
  await page.mouse.move(x, y);
  await page.mouse.down();
  const frames = page.evaluate(() => probe.framesOfMove());
  await page.mouse.move(x + width, y, { steps: 62 });
  await page.mouse.up();
  return frames;
}

export function compare(name: string, ours: number, theirs: number, limit: number, other = "empty app") {
  const ratio = ours / theirs;
  print(name, `${ms(ours)}, ${other} ${ms(theirs)}: ${ratio.toFixed(2)}`, `${limit}`, ratio <= limit);
}

export function keep(name: string, value: number, limit: number) {
  print(name, ms(value), `${limit} ms`, value < limit);
}

export function print(name: string, value: string, limit: string, isKept: boolean) {
  console.log(`${name.padEnd(46)}${value.padEnd(36)}limit ${limit.padEnd(9)}${isKept ? "ok" : "MISSED"}`);
}

export async function start(page: Page, address: string): Promise<number> {
  await page.goto(address);
  return page.evaluate(() => probe.firstRow);
}

/** The time from a tap on a text to the screen with this title and content: from when the finger leaves the glass. */
export async function tap(page: Page, text: string | RegExp, title: string, content?: string): Promise<number> {
  const target = page.getByText(text).first();
  await target.tap({ trial: true });
  const box = await target.boundingBox();
  if (!box) throw new Error(`"${text}" is out of sight`);
  const time = page.evaluate(([name = "", wanted]) => probe.timeTap(name, wanted), [title, content]);
  const finger = await page.context().newCDPSession(page);
  const point = { x: box.x + box.width / 2, y: box.y + box.height / 2 };
  await finger.send("Input.dispatchTouchEvent", { type: "touchStart", touchPoints: [point] });
  await page.waitForTimeout(TOUCH);
  await finger.send("Input.dispatchTouchEvent", { type: "touchEnd", touchPoints: [] });
  const result = await time;
  await finger.detach();
  await page.keyboard.press("Escape");
  return result;
}

async function withPage<T>(browser: Browser, options: BrowserContextOptions, use: (page: Page) => Promise<T>) {
  const context = await browser.newContext(options);
  await context.addInitScript({ path: "scripts/bench/probe.js" });
  const page = await context.newPage();
  await (await context.newCDPSession(page)).send("Emulation.setCPUThrottlingRate", { rate: SLOWNESS });
  const result = await use(page);
  await context.close();
  return result;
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

export function steer(path: string, body?: object) {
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

export function at(list: number[], share: number): number {
  return [...list].sort((a, b) => a - b)[Math.floor(list.length * share)] ?? 0;
}

function ms(value: number): string {
  return `${value < 10 ? value.toFixed(1) : Math.round(value)} ms`;
}
