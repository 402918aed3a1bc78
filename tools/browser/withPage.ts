import { chromium, type Page } from "@playwright/test";
import { ensureChromium, launchOptions, VIEWPORT } from "./chromium";

/** Lends a page in a browser of its own. What the page logs is printed. */
export async function withPage<T>(use: (page: Page) => Promise<T>): Promise<T> {
  await ensureChromium();
  const browser = await chromium.launch(launchOptions());
  try {
    const page = await browser.newPage({ viewport: VIEWPORT });
    page.on("pageerror", (error) => console.error(error));
    page.on("console", (message) => {
      if (!message.text().includes("GL Driver Message")) console.log(`[page] ${message.text()}`);
    });
    return await use(page);
  } finally {
    await browser.close();
  }
}
