import { execSync } from "node:child_process";
import { defineConfig } from "@playwright/test";

/** Walks the built app in a real browser, against the demo services. */
export default defineConfig({
  testDir: "e2e",
  fullyParallel: true,
  retries: 0,
  timeout: 60_000,
  expect: { timeout: 10_000 },
  reporter: [["list"]],
  use: {
    baseURL: "http://localhost:8082",
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: "en-US",
    screenshot: "only-on-failure",
    launchOptions: { executablePath: execSync("command -v chromium", { shell: "/bin/sh" }).toString().trim() },
  },
  webServer: [
    {
      command: "scripts/serveBuild.sh",
      url: "http://localhost:8082/",
      timeout: 300_000,
      reuseExistingServer: !process.env.CI,
    },
  ],
});
