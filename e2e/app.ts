/**
 * Browser tests walk the built app as its users do:
 *
 *     test("a closed order can be opened again", async ({ page }) => {
 *       await enterStore(page);
 *       await page.getByRole("button", { name: "№12345" }).click();
 *       …
 *     });
 *
 * They run side by side on busy machines, so they wait for what is seen (`await expect(…).toBeVisible()`), never for a
 * time. A request or answer is waited for from before the press that causes it. What happens during a slow answer is
 * tried with `services.answer({ path, held: true })` and `services.release()`; what fails on the way, with `status` or
 * `lost`. The app itself asks a failed question once more: `times: 2` reaches the user.
 */

import type { AddressInfo } from "node:net";
import { test as base, expect, type Page } from "@playwright/test";
import { hostOf } from "../demo/base/hosts";
import { startServer } from "../demo/server";
import { services as demo } from "../demo/services";
import type { PreparedAnswer } from "../demo/steering/preparedAnswers";
import type { phone as playedPhone } from "../src/platform/phone.web";

declare const phone: typeof playedPhone;

/** Steers the demo services, see demo/README.md. */
export const services = {
  reset: () => ask("POST", "/reset"),
  /** Prepares what the next matching requests are answered. */
  answer: (answer: PreparedAnswer) => ask("POST", "/answers", answer),
  /** Lets the held answers go. */
  release: () => ask("DELETE", "/answers/held"),
  requests: async (): Promise<
    { method: string; host: string; path: string; query: [string, string][]; body: unknown }[]
  > => (await ask("GET", "/requests")).json(),
  forgetRequests: () => ask("DELETE", "/requests"),
  state: async (): Promise<{
    memberships: Record<string, { id: number; user_id: number; account_id: number }>;
    stores: Record<string, { orders: Record<string, object> }>;
  }> => (await ask("GET", "/state")).json(),
  change: (patch: object) => ask("PATCH", "/state", patch),
  sendFrame: (channel: string, message: unknown) => ask("POST", "/frames", { channel, message }),
  cutSockets: () => ask("DELETE", "/frames"),
};

async function ask(method: string, path: string, body?: unknown) {
  const response = await demo.request(`http://localhost${path}`, { method, body: JSON.stringify(body) });
  if (!response.ok) throw new Error(`${method} ${path}: ${response.status} ${await response.text()}`);
  return response;
}

/**
 * Tests run side by side. Each worker has demo services of its own, and its browser finds them where the app looks
 * for the usual ones. Each test starts with the demo data as seeded, and fails when the page reports an error.
 */
export const test = base.extend({
  launchOptions: [
    async ({ launchOptions }, use) => {
      const server = await startServer(0);
      const { port } = server.address() as AddressInfo;
      await use({ ...launchOptions, args: [`--host-resolver-rules=MAP ${hostOf("*")} 127.0.0.1:${port}`] });
      server.close();
    },
    { scope: "worker" },
  ],
  page: async ({ page }, use) => {
    await services.reset();
    await page.addInitScript(() => {
      if (self !== top) return;
      // The app's advice to set an entry code would lie over what the tests are about.
      localStorage.rootPersist ??= '{"localSettings":{"enableCodeAuthCounter":3}}';
      // Tests press once, and needn't wait until a second tap would be over.
      localStorage.phone ??= '{"traits":{"doubleTaps":false}}';
    });
    const errors: string[] = [];
    page.on("pageerror", ({ message }) => errors.push(message));
    await use(page);
    expect(errors).toEqual([]);
  },
});

export { expect };

export const button = (page: Page, name: string) => page.getByRole("button", { name, exact: true });

/** Signs in with a code, up to the list of stores. */
export async function logIn(page: Page, identifier = "anna@mail.example", code = "12345") {
  await page.goto("/");
  await button(page, "Log in").click();
  await page.getByLabel("Phone or email").fill(identifier);
  await button(page, "Get the code").click();
  await page.getByLabel("Enter the code").fill(code);
}

/** Signs in and enters a store; ends on the orders tab. */
export async function enterStore(page: Page, store = "Mugs", identifier?: string) {
  await logIn(page, identifier);
  await page.getByRole("button", { name: store }).click();
  await expect(page.getByRole("tab", { name: "Orders" }).first()).toBeVisible();
}

/** After a sign-in: all first loads have ended, and what runs beside the screens has begun. */
export const untilLoaded = (page: Page) =>
  expect.poll(() => page.evaluate(() => phone.log.some(({ call }) => call === "setStore"))).toBe(true);

/** Starts the app anew with other settings kept on the phone. */
export async function restartWith(page: Page, localSettings: object) {
  // While the app runs it would write its own over them.
  await page.goto("/metadata.json");
  await page.evaluate((changes) => {
    const kept = JSON.parse(localStorage.rootPersist);
    localStorage.rootPersist = JSON.stringify({ ...kept, localSettings: { ...kept.localSettings, ...changes } });
  }, localSettings);
  await page.goto("/");
}
