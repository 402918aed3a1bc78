import type { Page } from "@playwright/test";

const STORED = "cookies,local_storage,indexeddb,cache_storage,service_workers";

/**
 * The page that a worker hands from one journey to the next. Its process has the game's code compiled and cached,
 * which halves the cost of a start. Nothing that the game can read is left on it.
 */
export class UsedDevice {
  /** The browser's caches go by origin, so the next sandbox takes the last one's port. */
  port: number | undefined;
  private kept: { page: Page; settings: string } | undefined;

  /** @param settings Whatever the journey has chosen about its browser context; a page serves only its like. */
  async take(settings: string): Promise<Page | undefined> {
    const { kept } = this;
    this.kept = undefined;
    if (kept?.settings === settings && !kept.page.isClosed()) return kept.page;
    await kept?.page.close();
  }

  /** Leaves the game, and wipes what it has stored. */
  async keep(page: Page, settings: string): Promise<void> {
    if (page.url() !== "about:blank") {
      const { origin } = new URL(page.url());
      await page.evaluate(() => sessionStorage.clear());
      await page.goto("about:blank");
      const tools = await page.context().newCDPSession(page);
      await tools.send("Storage.clearDataForOrigin", { origin, storageTypes: STORED });
      await tools.detach();
    }
    this.kept = { page, settings };
  }
}
