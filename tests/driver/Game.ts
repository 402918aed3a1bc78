import type { Page } from "@playwright/test";
import type { Player } from "@sandbox/server/runtime";
import { type AccountOptions, admit } from "@sandbox/server/runtime/testing/controls";
import type { Handover } from "@/core/host/Handover";
import type { PushId, RequestId } from "@/core/net/messages";
import type { ScreenId, ScreenParams } from "@/core/ui/screens/screenTypes";
import { type JourneySandbox, SEED } from "./JourneySandbox";
import { Line } from "./Line";
import { reportNetwork } from "./networkReports";
import type { PageSetup } from "./page/hook";
import type { Cut } from "./page/link";
import type { PageApi } from "./page/pageApi";
import type { Scope } from "./page/scope";
import { type Result, Tab } from "./Tab";
import type { Spot, Target } from "./Target";

export interface LoginOptions extends AccountOptions {
  /** Changes the account on the server before the client connects. */
  seed?(player: Player): void;
  handover?: Partial<Handover>;
  /** Lets the fight on the chapter map run. Without it the map stays empty, and no loot changes what the player has. */
  hangup?: boolean;
  /** Lets stories play. The opening scene also needs `handover: { newbie: 0 }`. */
  stories?: boolean;
  /** Lets guides start. The veteran has none either way. */
  guides?: boolean;
  /** Lets the offline income and new chapters announce themselves with their pop-ups. */
  popups?: boolean;
  /** Lets the second wave of features wait for the fight, this once. Otherwise all have started on return. */
  fightFirst?: boolean;
}

/** Two ticks: one for what an action has queued, one for what that has queued in turn. */
const REACTION_MS = 34;
const RETRY_MS = 100;
/** How much game time a target gets to appear or come within reach, such as at the end of an opening effect. */
const PATIENCE_MS = 3000;
const DRAG_MOVES = 8;

/** One player at one device. Time stands still between calls, and every call returns with the network at rest. */
export class Game {
  private readonly tab: Tab;
  private entry: () => PageSetup["entry"] = () => "login";
  private hangup = false;
  private stories = false;
  private guides = false;
  private popups = false;
  private setupLine: Awaited<ReturnType<Page["exposeFunction"]>> | undefined;
  private fightFirst = false;
  private accountId: number | undefined;

  private constructor(
    page: Page,
    private readonly sandbox: JourneySandbox,
    line: Line,
  ) {
    this.tab = new Tab(page, sandbox.problems, line);
    sandbox.tabs.push(this.tab);
  }

  static async on(page: Page, sandbox: JourneySandbox): Promise<Game> {
    const line = await Line.open();
    const game = new Game(page, sandbox, line);
    await reportNetwork(page, false);
    game.setupLine = await page.exposeFunction(
      "journeySetup",
      (): PageSetup => ({
        time: sandbox.time,
        seed: SEED,
        entry: game.entry(),
        hangup: game.hangup,
        stories: game.stories,
        guides: game.guides,
        popups: game.popups,
        shortcuts: game.tab.takesShortcuts,
        pictures: process.env.SWEEP_SHOTS_DIR !== undefined,
        line: game.tab.takesShortcuts ? line.url : undefined,
        fightFirst: game.fightFirst,
      }),
    );
    return game;
  }

  /** The browser's page, to watch or steer. From here on it gets no shortcuts. */
  get page(): Page {
    this.forgoShortcuts();
    return this.tab.page;
  }

  /** Makes the page fetch, decode and paint as a player's does. */
  forgoShortcuts(): void {
    this.tab.forgoShortcuts();
  }

  /** Enters the game without the login screens. An open id that has no account gets a new one. */
  async login(openId: string, options: LoginOptions = {}): Promise<void> {
    const {
      seed,
      handover,
      hangup = false,
      stories = false,
      guides = false,
      popups = false,
      fightFirst = false,
      ...accountOptions
    } = options;
    const { server, host, port } = this.sandbox.current;
    const { account, loginKey } = admit(server, openId, accountOptions);
    this.accountId = account.id;
    this.hangup = hangup;
    this.popups = popups;
    this.fightFirst = fightFirst;
    this.guides = guides;
    this.stories = stories;
    if (seed) server.transact((world) => seed(world.player(account.id)));
    const serverData = { id: account.serverId, aid: account.serverId, an: `S${account.serverId}` };
    const credentials = { uid: account.id, openId, loginKey, chatKey: "" };
    this.entry = () => ({ ip: host, port, ...credentials, serverData, newbie: 1, ...handover });
    await this.load(`/?openId=${encodeURIComponent(openId)}`);
  }

  /** Opens a page as a player would: "/?openId=ann" for the login screens, or "/gallery.html". */
  visit(path: string, { stories = false }: Pick<LoginOptions, "stories"> = {}): Promise<void> {
    this.stories = stories;
    this.entry = () => "login";
    return this.load(path);
  }

  /** Opens the game's page with only the stage and the resources set up, for `evaluate` to fill. */
  openEmptyStage(): Promise<void> {
    this.entry = () => "stage";
    return this.load("/");
  }

  /** Ends the game. Gives the page back unless the journey has had it in hand, and may have left routes or the like. */
  async leave(): Promise<Page | undefined> {
    const { page, takesShortcuts } = this.tab;
    if (!takesShortcuts || page.context().pages().length !== 1) return void (await page.close());
    await this.setupLine?.dispose();
    this.tab.stopListening();
    this.sandbox.tabs.splice(this.sandbox.tabs.indexOf(this.tab), 1);
    return page;
  }

  async reload(): Promise<void> {
    this.fightFirst = false;
    await this.tab.load();
    await this.arrive();
  }

  /** Opens a screen by its id, for a story that does not begin at the button which leads there. */
  async openFrame<Id extends ScreenId>(id: Id, ...params: ScreenParams<Id>): Promise<void> {
    const call: [ScreenId, unknown[]] = [id, params];
    const opens = await this.evaluate(({ App }, [id, params]) => App.ui.$open(id, params), call);
    if (!opens) throw await this.failure(`The screen "${id}" does not open`);
    await this.react();
  }

  async closeFrame(id: ScreenId): Promise<void> {
    await this.evaluate(({ App }, id) => void App.ui.close(id), id);
    await this.react();
  }

  /** Touches the middle of the target. Fails when it is missing, covered or clipped. */
  async tap(target: Target | Spot): Promise<void> {
    await this.patiently("tap", target);
    await this.react();
  }

  /** Taps twice before any answer can arrive. */
  async doubleTap(target: Target | Spot): Promise<void> {
    const spot = await this.locate(target);
    await this.evaluate(({ stage }, { x, y }) => {
      stage.touches.tap(x, y);
      stage.touches.tap(x, y);
    }, spot);
    await this.react();
  }

  /** Like `tap`, with the browser's own mouse: slower, and the proof that real input arrives. */
  async click(target: Target | Spot): Promise<void> {
    const { x, y } = await this.pagePoint(target);
    await this.page.mouse.click(x, y);
    await this.react();
  }

  async press(target: Target | Spot, ms: number): Promise<void> {
    const { x, y } = await this.locate(target);
    await this.tab.call("touch", "begin", x, y);
    await this.advance(ms);
    await this.tab.call("touch", "end", x, y);
    await this.react();
  }

  async drag(target: Target | Spot, by: Partial<Spot>): Promise<void> {
    const { x, y } = await this.locate(target);
    const at = (share: number) => [x + (by.x ?? 0) * share, y + (by.y ?? 0) * share] as const;
    await this.tab.call("touch", "begin", x, y);
    for (let move = 1; move <= DRAG_MOVES; move++) {
      await this.tab.call("touch", "move", ...at(move / DRAG_MOVES));
      await this.advance(REACTION_MS);
    }
    await this.tab.call("touch", "end", ...at(1));
    await this.react();
  }

  async type(target: Target, text: string): Promise<void> {
    await this.patiently("type", target, text);
    await this.react();
  }

  /** A label's text, or the texts within anything else joined by spaces. */
  textOf(target: Target): Promise<string> {
    return this.patiently("textOf", target);
  }

  /** The texts on show within the target, or on the whole screen. */
  texts(target?: Target): Promise<string[]> {
    return this.patiently("textsWithin", target);
  }

  count(target: Target): Promise<number> {
    return this.tab.call("count", target);
  }

  /** Whether the target is on show at this moment. */
  async sees(target: Target): Promise<boolean> {
    return (await this.count(target)) > 0;
  }

  /** Where the target is in the browser's window, for `page.mouse`. */
  async pagePoint(target: Target | Spot): Promise<Spot> {
    const { x, y } = await this.locate(target);
    return this.tab.call("toPagePoint", x, y);
  }

  /** Plays on, tick by tick, for the server and all players alike. */
  advance(ms: number): Promise<void> {
    return this.sandbox.advance(ms);
  }

  /** Plays on as over a slow link, where a request takes up to two seconds. Far cheaper, for stories of many minutes. */
  idle(ms: number): Promise<void> {
    return this.sandbox.advance(ms, true);
  }

  /** Lets the server catch up with time that the page has played by itself. */
  advanceServer(ms: number): Promise<void> {
    return this.sandbox.moveServerClock(ms);
  }

  /** Jumps over hours or days without playing them. */
  skip(ms: number): Promise<void> {
    return this.sandbox.skip(ms);
  }

  /** Plays on until the target shows or the condition holds. */
  async until(goal: Target | (() => Promise<unknown>), limitMs = 30_000): Promise<void> {
    const isReached = typeof goal === "function" ? goal : () => this.tab.showsWanted();
    this.tab.lookFor(typeof goal === "function" ? undefined : goal);
    for (let waited = 0; !(await isReached()); ) {
      if (waited >= limitMs) throw await this.failure(`Not reached in ${limitMs} ms of play: ${goal}`);
      if (typeof goal === "function") {
        await this.advance(RETRY_MS);
        waited += RETRY_MS;
      } else waited += await this.sandbox.advanceTowardsWanted();
    }
    this.tab.lookFor(undefined);
  }

  /** Runs a function in the page. It sees only its scope and its argument, which like its result is plain data. */
  evaluate<T>(run: (scope: Scope) => T): Promise<Awaited<T>>;
  evaluate<T, Argument>(run: (scope: Scope, argument: Argument) => T, argument: Argument): Promise<Awaited<T>>;
  async evaluate(run: (scope: Scope, argument: never) => unknown, argument?: unknown): Promise<unknown> {
    const result = await this.tab.call("evaluate", run.toString(), argument);
    await this.sandbox.settle();
    return result;
  }

  /** Like `evaluate` for a function that only reads, at half the cost. */
  async peek<T>(read: (scope: Scope) => T): Promise<T> {
    return (await this.tab.call("evaluate", read.toString(), undefined)) as T;
  }

  /** Seeds or reads this player's state on the server, and delivers the pushes that this makes. */
  onServer<T>(work: (player: Player) => T): Promise<T> {
    const { accountId } = this;
    if (accountId === undefined) throw new Error("`onServer` needs `login`; after `visit`, use `sandbox.inWorld`");
    return this.sandbox.inWorld((world) => work(world.player(accountId)));
  }

  /** Runs a game master's command on the server, whoever the player is. */
  async gm(line: string): Promise<void> {
    await this.onServer((player) => player.runGmCommand(line));
    await this.react();
  }

  /** The arguments of each such request since the page loaded. */
  async requests<Args extends unknown[]>(id: RequestId<Args>): Promise<Args[]> {
    const frames = await this.tab.call("requests", id);
    return frames.map((frame) => frame.slice(1) as Args);
  }

  async pushes<Payload>(id: PushId<Payload>): Promise<Payload[]> {
    const frames = await this.tab.call("pushes", id);
    return frames.map((frame) => frame[1] as Payload);
  }

  /** Cuts the game connection, and keeps it down until `restoreLink`. The server keeps the session only if it is brief. */
  async dropLink({ isBrief = false } = {}): Promise<void> {
    await this.tab.call("setNetworkDown", true, isBrief);
    await this.react();
  }

  /** Like `dropLink`, at a frame that is yet to come. It takes the place of an earlier plan. */
  planCut(cut: Cut | undefined): Promise<void> {
    return this.tab.call("planCut", cut);
  }

  /** Lets every push take so long from now on, until the page is loaded again. */
  delayPushes(ms: number): Promise<void> {
    return this.tab.call("delayPushes", ms);
  }

  isOnline(): Promise<boolean> {
    return this.tab.call("isOnline");
  }

  async restoreLink(): Promise<void> {
    await this.sandbox.reconnect(this.tab);
    await this.react();
  }

  /** Keeps the matching downloads waiting, as a slow network does, until the returned function is called. */
  async holdDownloads(url: RegExp): Promise<() => Promise<void>> {
    let release = () => {};
    const released = new Promise<void>((resolve) => {
      release = resolve;
    });
    await this.page.route(url, (route) => released.then(() => route.fallback()));
    this.tab.heldDownloads++;
    return () => {
      release();
      this.tab.heldDownloads--;
      return this.react();
    };
  }

  /** Announces an error that this journey provokes: it no longer fails the journey, but its absence does. */
  expectError(pattern: RegExp): void {
    this.sandbox.problems.expect(pattern);
  }

  /** The milliseconds of script in each frame of a stretch of play. One in six is drawn. */
  async timeFrames(play: () => Promise<unknown>): Promise<number[]> {
    await this.tab.call("startStopwatch");
    await play();
    return this.tab.call("stopStopwatch");
  }

  labelFaults(floating: readonly Target[] = []): Promise<string[]> {
    return this.tab.call("labelFaults", floating);
  }

  /** Draws the screen and gives it as a PNG. */
  async screenshot(path?: string): Promise<Buffer> {
    this.forgoShortcuts();
    // Drawing asks for pictures and glyphs that nothing needed before.
    await this.tab.call("draw");
    await this.sandbox.settle();
    await this.tab.call("draw");
    return this.page.screenshot({ path });
  }

  private async load(path: string): Promise<void> {
    await this.tab.load(this.sandbox.current.url + path);
    await this.arrive();
  }

  private async arrive(): Promise<void> {
    await this.react();
    if (typeof this.entry() === "object") await this.until(() => this.isOnline(), PATIENCE_MS);
  }

  private async react(): Promise<void> {
    await this.sandbox.settle();
    await this.advance(REACTION_MS);
  }

  /** Where a target takes touches, to tap the same place again later. */
  async locate(target: Target | Spot): Promise<Spot> {
    return typeof target === "string" || target instanceof RegExp ? this.patiently("touchPoint", target) : target;
  }

  private async patiently<Name extends keyof PageApi>(
    name: Name,
    ...args: Parameters<PageApi[Name]>
  ): Promise<Result<Name>> {
    for (let waited = 0; ; waited += RETRY_MS) {
      const outcome = await this.tab.attempt(name, ...args);
      if (!("notReady" in outcome)) return outcome.value;
      if (waited >= PATIENCE_MS) throw await this.failure(outcome.notReady);
      await this.advance(RETRY_MS);
    }
  }

  private async failure(message: string): Promise<Error> {
    const texts = (await this.tab.call("hasStage")) ? await this.tab.call("textsWithin") : [];
    return new Error(`${message}\nThe screen reads: ${texts.join(" | ")}`);
  }
}
