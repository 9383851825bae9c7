import { execSync } from "node:child_process";
import { existsSync, readFileSync, statSync } from "node:fs";
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { extname, join } from "node:path";
import { gzipSync } from "node:zlib";
import { type Browser, type BrowserContextOptions, chromium } from "@playwright/test";
import { port } from "../../demo/base/hosts";
import { startServer } from "../../demo/server";

const [folder = "dist/bench"] = process.argv.slice(2);
const SLOWNESS = 4;
const ROUNDS = 5;
const phone: BrowserContextOptions = { viewport: { width: 390, height: 844 }, hasTouch: true, locale: "en-US" };

/** Measures both apps in turns and prints their ratio: a machine's speed may change by a factor of two within minutes. */
async function measure() {
  await startServer(port);
  const browser = await chromium.launch({
    executablePath: execSync("command -v chromium", { shell: "/bin/sh" }).toString().trim(),
  });
  const [app, empty] = [serve(join(folder, "app")), serve(join(folder, "empty"))];
  const signedIn = { ...phone, storageState: await signIn(browser, app) };
  const ours: Measures = { starts: [], frames: [] };
  const theirs: Measures = { starts: [], frames: [] };
  for (let round = 0; round < ROUNDS; round++) {
    await startAndScroll(browser, signedIn, app, ours);
    await startAndScroll(browser, phone, empty, theirs);
  }
  compare("start until the orders are seen", at(ours.starts, 0.5), at(theirs.starts, 0.5));
  compare("scrolling 1,000 orders, frame", at(ours.frames, 0.5), at(theirs.frames, 0.5));
  compare("scrolling, slowest twentieth", at(ours.frames, 0.95), at(theirs.frames, 0.95));
  process.exit();
}

type Measures = Record<"starts" | "frames", number[]>;

async function startAndScroll(browser: Browser, options: BrowserContextOptions, address: string, measures: Measures) {
  const context = await browser.newContext(options);
  await context.addInitScript({ path: "scripts/bench/probe.js" });
  const page = await context.newPage();
  await (await context.newCDPSession(page)).send("Emulation.setCPUThrottlingRate", { rate: SLOWNESS });
  await page.goto(address);
  measures.starts.push(await page.evaluate(() => probe.firstRow));
  await page.waitForLoadState("networkidle");
  await page.evaluate(() => probe.fillOrders(1000));
  measures.frames.push(...(await page.evaluate(() => probe.scroll())));
  await context.close();
}

async function signIn(browser: Browser, app: string) {
  const context = await browser.newContext(phone);
  const page = await context.newPage();
  // Without the sheets that offer an entry code and ask for a rating.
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

/** Serves a build gzipped, as a real server does, and returns its URL. */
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

const at = (list: number[], share: number) => [...list].sort((a, b) => a - b)[Math.floor(list.length * share)] ?? 0;

const compare = (name: string, ours: number, theirs: number) =>
  console.log(`${name.padEnd(34)}${(ours / theirs).toFixed(2)} of the empty app's ${Math.round(theirs)} ms`);

measure();
