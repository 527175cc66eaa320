import { defineConfig } from "@playwright/test";
import { browserOptions } from "../scripts/chromium";

/** Run by `npm test`, which sets the browser and the built app. */
export default defineConfig({
  testMatch: "**/*.test.ts",
  outputDir: "../test-results",
  fullyParallel: true,
  workers: "75%",
  forbidOnly: !!process.env.CI,
  // On a busy machine a correct test can time out. The summary lists those that passed on retry.
  timeout: 60_000,
  retries: process.env.CI ? 2 : 1,
  reporter: "list",
  expect: { timeout: 20_000 },
  use: {
    viewport: { width: 360, height: 640 },
    locale: "ru-RU",
    timezoneId: "Europe/Moscow",
    actionTimeout: 20_000,
    permissions: ["camera", "microphone", "clipboard-read", "clipboard-write"],
    screenshot: "only-on-failure",
    launchOptions: { executablePath: process.env.CHROMIUM, args: browserOptions },
  },
});
