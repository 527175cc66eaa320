import { defineConfig } from "@playwright/test";
import { browserOptions } from "../scripts/chromium";

/** `npm test` names the browser and the built app, and runs the journeys. */
export default defineConfig({
  testMatch: "**/*.test.ts",
  outputDir: "../test-results",
  fullyParallel: true,
  workers: "50%",
  forbidOnly: !!process.env.CI,
  // On a busy machine the best journey can come too late; the last lines name those that needed a second try.
  timeout: 60_000,
  retries: process.env.CI ? 2 : 0,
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
