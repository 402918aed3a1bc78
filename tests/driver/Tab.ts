import type { ConsoleMessage, Page } from "@playwright/test";
import type { Line } from "./Line";
import { reportNetwork } from "./networkReports";
import type { Problems } from "./Problems";
import type { StopAt } from "./page/clock";
import type { Answer, Outcome, PageApi } from "./page/pageApi";
import type { Target } from "./Target";

export type Result<Name extends keyof PageApi> = Awaited<ReturnType<PageApi[Name]>>;

const SETTLE_TIMEOUT_MS = 120_000;
/** While a journey keeps a download waiting, everything else gets this long. */
const HELD_SETTLE_TIMEOUT_MS = 150;
const POLL_MS = 20;

/** One browser tab, and the line to the hook in its page. */
export class Tab {
  heldDownloads = 0;
  takesShortcuts = true;
  /** The page's own word, at its last call, that nothing has happened there since it settled. */
  private isAtRest = false;
  /** With its other answers the page tells whether this shows, which spares most questions. */
  private wanted: Target | undefined;
  private isWantedShown: boolean | undefined;

  constructor(
    readonly page: Page,
    private readonly problems: Problems,
    private readonly line: Line,
  ) {
    page.on("pageerror", this.onError).on("console", this.onMessage);
  }

  stopListening(): void {
    this.page.off("pageerror", this.onError).off("console", this.onMessage);
  }

  /** Opens an address, or the same one again. */
  async load(url?: string): Promise<void> {
    this.isAtRest = false;
    this.line.hangUp();
    await (url ? this.page.goto(url) : this.page.reload());
  }

  get isBlank(): boolean {
    return this.page.isClosed() || this.page.url() === "about:blank";
  }

  forgoShortcuts(): void {
    if (!this.takesShortcuts) return;
    this.takesShortcuts = false;
    if (this.page.isClosed()) return;
    // The browser gets these ahead of any later call. A page that is still loading learns it with its setup.
    reportNetwork(this.page, true).catch(() => {});
    if (!this.isBlank) this.call("setShortcuts", false).catch(() => {});
  }

  async attempt<Name extends keyof PageApi>(
    name: Name,
    ...args: Parameters<PageApi[Name]>
  ): Promise<Outcome<Result<Name>>> {
    this.isAtRest = false;
    this.isWantedShown = undefined;
    const answer = await this.ask(name, args);
    if ("error" in answer) throw new Error(answer.error);
    this.isAtRest = answer.isAtRest;
    this.isWantedShown = answer.isWantedShown;
    return answer as Answer<Result<Name>>;
  }

  private ask(name: keyof PageApi, args: unknown[]): Promise<Answer<unknown> | { error: string }> {
    // A journey that has the page in hand may cut its network.
    if (this.takesShortcuts && this.line.isConnected) {
      return this.line.ask(name, args, this.wanted) as Promise<Answer<unknown> | { error: string }>;
    }
    const call: [keyof PageApi, unknown[]] = [name, args];
    return this.page.evaluate((call) => window.journeyHook(...call), call);
  }

  async call<Name extends keyof PageApi>(name: Name, ...args: Parameters<PageApi[Name]>): Promise<Result<Name>> {
    const outcome = await this.attempt(name, ...args);
    if ("notReady" in outcome) throw new Error(outcome.notReady);
    return outcome.value;
  }

  /** Names what a journey waits for, until it names nothing. */
  lookFor(target: Target | undefined): void {
    this.wanted = target;
    this.isWantedShown = undefined;
  }

  /** Plays on by itself, but not beyond what the journey waits for. Gives the time that passed. */
  step(ms: number, stopAt: StopAt): Promise<number> {
    return this.call("step", ms, this.heldDownloads > 0 ? "end" : stopAt, this.wanted);
  }

  /** Whether it shows by now. */
  async showsWanted(): Promise<boolean> {
    return this.isWantedShown ?? (this.wanted !== undefined && (await this.call("count", this.wanted)) > 0);
  }

  /**
   * Waits for the page's loads and messages, also through a reload of its own. Gives whether anything happened.
   * @param expectsPushes False when the server is known to have sent nothing since the last time.
   */
  async settle(expectsPushes = true): Promise<boolean> {
    // A journey that has the page in hand can stir it behind the driver's back.
    if (!expectsPushes && this.isAtRest && this.takesShortcuts) return false;
    const isHeld = this.heldDownloads > 0;
    const timeoutMs = isHeld ? HELD_SETTLE_TIMEOUT_MS : SETTLE_TIMEOUT_MS;
    const state = await this.call("settle", timeoutMs, expectsPushes).catch((error) => this.followNavigation(error));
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

  private readonly onError = (error: Error) => this.problems.add(error.stack || error.message);

  private readonly onMessage = (message: ConsoleMessage) => {
    const isMissingAsset = message.type() === "warning" && message.text().startsWith("Missing ");
    if (isMissingAsset) this.problems.add(message.text());
    else if (message.type() === "error") this.problems.add(`${message.text()} (${message.location().url})`);
  };

  private async followNavigation(error: unknown): Promise<"active"> {
    if (!/context was destroyed|journeyHook is not a function/.test(String(error))) throw error;
    await this.page.waitForFunction(() => "journeyHook" in window, undefined, { polling: POLL_MS });
    await this.settle();
    return "active";
  }
}
