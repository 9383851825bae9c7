/**
 * Browser tests use the built app as its users do:
 *
 *     test("a closed order can be opened again", async ({ page }) => {
 *       await enterStore(page);
 *       await page.getByRole("button", { name: "№12345" }).click();
 *       …
 *     });
 *
 * They run in parallel on busy machines, so they wait for what becomes visible (`await expect(…).toBeVisible()`), never
 * for a fixed time. `waitForRequest` and `waitForResponse` are called before the press that causes the request. To try
 * something during a slow answer use `services.answer({ path, held: true })` and `services.release()`; to make a request
 * fail, `status` or `lost`. The app retries a failed GET once: the user sees only a failure with `times: 2`.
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
  /** Sets the answer to the next matching requests. */
  answer: (answer: PreparedAnswer) => ask("POST", "/answers", answer),
  /** Sends the held answers. */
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
 * Tests run in parallel. Each worker starts its own demo services, and its browser resolves their usual host names to
 * them. Each test starts with the seeded demo data, and fails when the page reports an error.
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
      // The app's advice to set an entry code would cover the screens under test.
      localStorage.rootPersist ??= '{"localSettings":{"enableCodeAuthCounter":3}}';
      // Without double taps a press takes effect at once instead of waiting for a second one.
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

/** Waits until the first loads after a sign-in have ended and the services of `sessionServices.ts` have started. */
export const untilLoaded = (page: Page) =>
  expect.poll(() => page.evaluate(() => phone.log.some(({ call }) => call === "setStore"))).toBe(true);

/** Restarts the app with changed local settings. */
export async function restartWith(page: Page, localSettings: object) {
  // The running app would overwrite the change: leave it first.
  await page.goto("/metadata.json");
  await page.evaluate((changes) => {
    const kept = JSON.parse(localStorage.rootPersist);
    localStorage.rootPersist = JSON.stringify({ ...kept, localSettings: { ...kept.localSettings, ...changes } });
  }, localSettings);
  await page.goto("/");
}
