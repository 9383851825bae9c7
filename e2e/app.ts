import { test as base, expect, type Page } from "@playwright/test";
import type { phone as playedPhone } from "../src/platform/phone.web";

declare const phone: typeof playedPhone;

const steering = "http://localhost:4010";

/** Steers the demo services, see demo/README.md. */
export const services = {
  reset: () => ask("POST", "/reset"),
  /** Prepares what the next matching requests are answered. */
  answer: (answer: {
    method?: string;
    host?: string;
    path?: string;
    status?: number;
    body?: unknown;
    delay?: number;
    times?: number;
    lost?: boolean;
  }) => ask("POST", "/answers", answer),
  requests: async (): Promise<
    { method: string; host: string; path: string; query: [string, string][]; body: unknown }[]
  > => (await ask("GET", "/requests")).json(),
  forgetRequests: () => ask("DELETE", "/requests"),
  change: (patch: object) => ask("PATCH", "/state", patch),
  sendFrame: (channel: string, message: unknown) => ask("POST", "/frames", { channel, message }),
  cutSockets: () => ask("DELETE", "/frames"),
};

async function ask(method: string, path: string, body?: unknown) {
  const response = await fetch(steering + path, {
    method,
    headers: { "Content-Type": "application/json" },
    body: body === undefined ? undefined : JSON.stringify(body),
  });
  if (!response.ok) throw new Error(`${method} ${path}: ${response.status} ${await response.text()}`);
  return response;
}

/** Each test starts with the demo data as seeded, and fails when the page reports an error. */
export const test = base.extend({
  page: async ({ page }, use) => {
    await services.reset();
    await page.addInitScript(() => {
      // The app's advice to set an entry code would lie over what the tests are about.
      if (self === top) localStorage.rootPersist ??= '{"localSettings":{"enableCodeAuthCounter":3}}';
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
