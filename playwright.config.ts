import { defineConfig } from "@playwright/test";
import { launchOptions, VIEWPORT } from "./tools/browser/chromium";

/** These start first, so that no worker is left alone with one at the end. */
const LONG = [
  "activity/fortnight.journey.ts",
  "guide/firstHour.journey.ts",
  "guide/guides.journey.ts",
  "release.journey.ts",
  "soak/*.journey.ts",
  "world/hangup.journey.ts",
];

/** Saves each page a graphics context of the browser's own, and pictures look the same. */
const COMPOSE_BY_PROCESSOR = "--disable-gpu-compositing";

export default defineConfig({
  testDir: "tests",
  projects: [
    // A worker serves one project; its successor loads the server and a browser again. So only some begin here.
    { name: "long", testMatch: LONG, workers: "25%" },
    {
      name: "short",
      testMatch: "*.journey.ts",
      testIgnore: LONG,
      // A page that lives for seconds does not earn back what these compilers cost.
      use: { launchOptions: launchOptions(COMPOSE_BY_PROCESSOR, "--js-flags=--no-maglev --no-turbofan") },
    },
  ],
  globalSetup: "./tests/driver/globalSetup.ts",
  fullyParallel: true,
  // The page and its sandbox take turns, so a worker keeps about one core busy.
  workers: "100%",
  forbidOnly: Boolean(process.env.CI),
  // Only for what hangs: a busy machine takes minutes for the longest.
  timeout: 300_000,
  reporter: "list",
  use: {
    viewport: VIEWPORT,
    locale: "zh-CN",
    timezoneId: "Asia/Shanghai",
    launchOptions: launchOptions(COMPOSE_BY_PROCESSOR),
  },
});
