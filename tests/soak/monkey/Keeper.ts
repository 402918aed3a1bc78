/*
 * Starts the monkey in the page and keeps its memory on the test's side, where a reload cannot
 * wipe it. `of` has to expose the two callbacks before `play`, because the page calls them while
 * it plays. Each call of `monkeyPassed` brings the trail up to date before problems are told.
 */
import type { Game } from "@tests/driver";
import { type JourneySandbox, SEED } from "@tests/driver/JourneySandbox";
import type { KeeperLine, Memory } from "./Memory";

const TRAIL_LENGTH = 15;
/** A button that was refused this often, and never obeyed, should not have been offered. */
const HOPELESS_TAPS = 3;

/** The test's side of the monkey: serves it in the page, and prints each new error with the actions that led to it. */
export class Keeper {
  memory: Memory = { actions: 0, wear: {}, views: {}, links: {}, entries: {}, maps: {}, offers: {} };
  private trail: string[] = [];
  private readonly told = new Set<unknown>();

  private constructor(
    private readonly game: Game,
    private readonly sandbox: JourneySandbox,
  ) {}

  static async of(game: Game, sandbox: JourneySandbox): Promise<Keeper> {
    const keeper = new Keeper(game, sandbox);
    const line: KeeperLine = {
      monkeyPassed: async (ms, actions) => keeper.passed(ms, actions),
      monkeyRefusals: async () => keeper.refusals(),
    };
    // Exposed functions outlive a navigation, and a name can be exposed only once per page, so one
    // Keeper serves all rounds.
    for (const [name, serve] of Object.entries(line)) await game.page.exposeFunction(name, serve);
    return keeper;
  }

  /**
   * Three sent and three refused is listed; two of two is too few, and four of five was obeyed
   * once.
   */
  get hopelessButtons(): string[] {
    return Object.entries(this.memory.offers)
      .filter(([, { sent, refused }]) => refused === sent && sent >= HOPELESS_TAPS)
      .map(([button, { reason }]) => `${button}: ${reason}`);
  }

  async play(seed: number, actions: number): Promise<void> {
    const call: [number, number, Memory] = [seed, actions, this.memory];
    try {
      // The page works on a copy, so the result must be stored; if the call throws, the memory of
      // the previous round stays.
      this.memory = await this.game.evaluate(({ playMonkey }, call) => playMonkey(...call), call);
    } catch (error) {
      this.tell(error);
      throw error;
    }
  }

  private passed(ms: number, actions: readonly string[]): void {
    // Trims only the older actions: 20 old and 4 new ones leave 15 + 4 = 19.
    this.trail = [...this.trail.slice(-TRAIL_LENGTH), ...actions];
    for (const problem of this.sandbox.problems.unexpected()) this.tell(problem);
    this.sandbox.passOnServer(ms);
    this.sandbox.refusals.length = 0;
  }

  private refusals(): Record<number, string> {
    // "request 12 of 40: too poor" becomes 12 with "too poor". Other lines drop out, and for a
    // repeated id the last reason wins.
    const matches = this.sandbox.refusals.map((line) => /^request (\d+) of \d+: (.*)/.exec(line));
    return Object.fromEntries(matches.flatMap((match) => (match ? [match.slice(1)] : [])));
  }

  private tell(error: unknown): void {
    if (this.told.has(error)) return;
    this.told.add(error);
    console.log([error, `With JOURNEY_SEED=${SEED}, after these actions:`, ...this.trail].join("\n  "));
  }
}
