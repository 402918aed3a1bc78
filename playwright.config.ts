import { defineConfig } from "@playwright/test";
import { launchOptions, VIEWPORT } from "./tools/browser/chromium";

export default defineConfig({
  testDir: "tests",
  testMatch: "**/*.journey.ts",
  globalSetup: "./tests/driver/globalSetup.ts",
  fullyParallel: true,
  workers: "75%",
  forbidOnly: Boolean(process.env.CI),
  timeout: 120_000,
  reporter: "list",
  use: { viewport: VIEWPORT, locale: "zh-CN", timezoneId: "Asia/Shanghai", launchOptions: launchOptions() },
});
