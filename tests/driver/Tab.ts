import type { ConsoleMessage, Page } from "@playwright/test";
import type { Line } from "./Line";
import { reportNetwork } from "./networkReports";
import type { Problems } from "./Problems";
import type { StopAt } from "./page/clock";
import type { Answer, Errand, Outcome, PageApi } from "./page/pageApi";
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
  private errands: Errand[] = [];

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
    const errands = this.errands;
    this.errands = [];
    const answer = await this.ask(name, args, errands);
    if ("error" in answer) throw new Error(answer.error);
    this.isAtRest = answer.isAtRest;
    this.isWantedShown = answer.isWantedShown;
    return answer as Answer<Result<Name>>;
  }

  private ask(...[name, args, errands]: [...Errand, Errand[]]): Promise<Answer<unknown> | { error: string }> {
    // A journey that has the page in hand may cut its network.
    if (this.takesShortcuts && this.line.isConnected) {
      return this.line.ask(name, args, this.wanted, errands) as Promise<Answer<unknown> | { error: string }>;
    }
    const call: [...Errand, undefined, Errand[]] = [name, args, undefined, errands];
    return this.page.evaluate((call) => window.journeyHook(...call), call);
  }

  /** A call whose answer nobody needs. It goes along with the next one, as the way there costs more than most of them. */
  callWithNext<Name extends keyof PageApi>(name: Name, ...args: Parameters<PageApi[Name]>): void {
    this.isAtRest = false;
    this.errands.push([name, args]);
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

  /** `settle` and then `step`, in one go if nothing can keep the page waiting. */
  async settleAndStep(ms: number, stopAt: StopAt, expectsPushes: boolean): Promise<number> {
    if (this.heldDownloads > 0) await this.settle(expectsPushes);
    else if (!this.isSettled(expectsPushes)) {
      this.callWithNext("comeToRest", SETTLE_TIMEOUT_MS, expectsPushes);
      return this.step(ms, stopAt).catch(async (error) => {
        await this.followNavigation(error);
        return this.step(ms, stopAt);
      });
    }
    return this.step(ms, stopAt);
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
    if (this.isSettled(expectsPushes)) return false;
    const hasErrands = this.errands.length > 0;
    const settling =
      this.heldDownloads > 0
        ? this.call("settle", HELD_SETTLE_TIMEOUT_MS, expectsPushes)
        : this.call("comeToRest", SETTLE_TIMEOUT_MS, expectsPushes);
    const state = await settling.catch((error) => this.followNavigation(error));
    return hasErrands || state === "active";
  }

  /** A journey that has the page in hand can stir it behind the driver's back. */
  private isSettled(expectsPushes: boolean): boolean {
    return !expectsPushes && this.isAtRest && this.takesShortcuts;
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
