import type { Page } from "@playwright/test";

const STORED = "cookies,local_storage,indexeddb,cache_storage,service_workers";

/** One for the journey's player, and one for somebody to play with. */
const MOST_KEPT = 2;

/**
 * The pages that a worker hands from one journey to the next. Their processes have the game's code compiled and cached,
 * which halves the cost of a start. Nothing that the game can read is left on them.
 */
export class UsedDevices {
  /** The browser's caches go by origin, so the next sandbox takes the last one's port. */
  port: number | undefined;
  private readonly kept: { page: Page; settings: string }[] = [];

  /** @param settings Whatever the journey has chosen about its browser context; a page serves only its like. */
  async take(settings: string): Promise<Page | undefined> {
    const kept = this.kept.pop();
    if (kept?.settings === settings && !kept.page.isClosed()) return kept.page;
    await kept?.page.close();
  }

  /** Leaves the game, and wipes what it has stored. */
  async keep(page: Page, settings: string): Promise<void> {
    if (this.kept.length === MOST_KEPT) return page.close();
    if (page.url() !== "about:blank") {
      const { origin } = new URL(page.url());
      await page.evaluate(() => sessionStorage.clear());
      await page.goto("about:blank");
      const tools = await page.context().newCDPSession(page);
      await tools.send("Storage.clearDataForOrigin", { origin, storageTypes: STORED });
      await tools.detach();
    }
    this.kept.push({ page, settings });
  }
}
