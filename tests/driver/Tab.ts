import type { Page } from "@playwright/test";
import type { Problems } from "./Problems";
import type { Outcome, PageApi } from "./page/pageApi";

export type Result<Name extends keyof PageApi> = Awaited<ReturnType<PageApi[Name]>>;

const SETTLE_TIMEOUT_MS = 60_000;
/** While a journey keeps a download waiting, everything else gets this long. */
const HELD_SETTLE_TIMEOUT_MS = 150;
const POLL_MS = 20;

/** One browser tab, and the line to the hook in its page. */
export class Tab {
  heldDownloads = 0;
  takesShortcuts = true;

  constructor(
    readonly page: Page,
    problems: Problems,
  ) {
    page.on("pageerror", (error) => problems.add(error.stack || error.message));
    page.on("console", (message) => {
      const isMissingAsset = message.type() === "warning" && message.text().startsWith("Missing ");
      if (isMissingAsset) problems.add(message.text());
      else if (message.type() === "error") problems.add(`${message.text()} (${message.location().url})`);
    });
  }

  get isBlank(): boolean {
    return this.page.isClosed() || this.page.url() === "about:blank";
  }

  forgoShortcuts(): void {
    // The page gets this ahead of any later call. One that is still loading learns it with its setup.
    if (this.takesShortcuts && !this.isBlank) this.call("setShortcuts", false).catch(() => {});
    this.takesShortcuts = false;
  }

  attempt<Name extends keyof PageApi>(name: Name, ...args: Parameters<PageApi[Name]>): Promise<Outcome<Result<Name>>> {
    const call: [keyof PageApi, unknown[]] = [name, args];
    return this.page.evaluate((call) => window.journeyHook(...call), call) as Promise<Outcome<Result<Name>>>;
  }

  async call<Name extends keyof PageApi>(name: Name, ...args: Parameters<PageApi[Name]>): Promise<Result<Name>> {
    const outcome = await this.attempt(name, ...args);
    if ("notReady" in outcome) throw new Error(outcome.notReady);
    return outcome.value;
  }

  /** Waits for the page's loads and messages, also through a reload of its own. Gives whether anything happened. */
  async settle(): Promise<boolean> {
    const isHeld = this.heldDownloads > 0;
    const state = await this.call("settle", isHeld ? HELD_SETTLE_TIMEOUT_MS : SETTLE_TIMEOUT_MS).catch((error) =>
      this.followNavigation(error),
    );
    if (state === "busy" && !isHeld) throw new Error("The page never stopped loading or sending");
    return state === "active";
  }

  /** Waits in real time, for what does not depend on the game's clock. */
  async waitUntil(condition: "isOnline" | "hasStage"): Promise<void> {
    const deadline = Date.now() + SETTLE_TIMEOUT_MS;
    while (!(await this.call(condition))) {
      if (Date.now() > deadline) throw new Error(`Gave up waiting for "${condition}"`);
      await this.page.waitForTimeout(POLL_MS);
    }
  }

  private async followNavigation(error: unknown): Promise<"active"> {
    if (!/context was destroyed|journeyHook is not a function/.test(String(error))) throw error;
    await this.page.waitForFunction(() => "journeyHook" in window, undefined, { polling: POLL_MS });
    await this.settle();
    return "active";
  }
}
