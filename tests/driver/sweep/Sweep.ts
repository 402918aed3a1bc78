import type { ScreenId } from "@/core/ui/screens/screenTypes";
import type { Census } from "@/engine";
import type { Game } from "../Game";
import type { Target } from "../Target";
import type { Screen, Step } from "./defineScreens";
import type { Inspection } from "./inspection.scope";

/** Long enough for an opening or closing effect. */
const EFFECT_MS = 600;
/** A closing view lets others be used sooner. */
const CLOSING_MS = 200;
const SCROLL_MS = 50;
/** A tip lies over everything for a second, and may come at any time, as with a resident's invitation. */
const PASSING: readonly Target[] = ["MessageTipManager"];
/** Display objects are left out: pools keep theirs, rightly. */
const MUST_NOT_GROW = ["listeners", "timers", "tweens", "frameCallbacks"] as const satisfies (keyof Census)[];
/** A leak grows on every visit; caches that fill and things going on in the background do not. */
const LEAK_VISITS = 6;

export interface SweepHooks {
  /** Called once for each screen, while it shows. */
  onView?(name: string): Promise<unknown>;
  /** Called in place of every opening, which it has to perform. */
  aroundOpening?(name: string, open: () => Promise<void>): Promise<void>;
}

/** Walks through screens with their pop-ups and tabs, and collects what is wrong with them. */
export class Sweep {
  readonly faults: string[] = [];
  private readonly dotFaults = new Set<string>();

  constructor(
    private readonly game: Game,
    private readonly hooks: SweepHooks = {},
  ) {}

  async check(name: string, entry: Step | Screen): Promise<void> {
    const screen = toScreen(entry);
    let before = await this.game.evaluate(({ census, endDotRounds }) => {
      endDotRounds();
      return census();
    });
    await this.visit(name, screen, true);
    if (!screen.frame && !screen.open) return;

    let after = await this.census();
    // Tips and effects end by themselves, which takes less than another visit.
    if (grown(before, after).length > 0) after = await this.census();
    let growing = grown(before, after);
    for (let visits = 1; growing.length > 0; visits++) {
      if (visits === LEAK_VISITS) {
        this.faults.push(...growing.map((kind) => `${name}: each visit leaves ${after[kind] - before[kind]} ${kind}`));
        return;
      }
      await this.visit(name, screen, false);
      before = after;
      after = await this.census();
      growing = grown(before, after, growing);
    }
  }

  /** Opens and closes everything once, and checks nothing. */
  walk(name: string, entry: Step | Screen): Promise<void> {
    return this.visit(name, toScreen(entry), false);
  }

  private async visit(name: string, screen: Screen, inspect: boolean, floating = PASSING) {
    await this.tour(name, screen, inspect, floating);
    const close = screen.close ?? (screen.frame ? closeFrame(screen.frame) : screen.open && "closeBtn");
    await this.perform(close, CLOSING_MS);
  }

  private async tour(name: string, screen: Screen, inspect: boolean, inherited: readonly Target[]): Promise<void> {
    const floating = [...inherited, ...(screen.floating ?? [])];
    const step = screen.open ?? (screen.frame && openFrame(screen.frame));
    const open = () => this.perform(step);
    await screen.prepare?.(this.game);
    // It may have loaded the page anew.
    if (inspect && screen.prepare) await this.game.evaluate(({ endDotRounds }) => endDotRounds());
    if (step) await (this.hooks.aroundOpening?.(name, open) ?? open());
    if (inspect) {
      await this.hooks.onView?.(name);
      const faults = (await screen.faults?.(this.game)) ?? [];
      this.faults.push(...faults.map((fault) => `${name}: ${fault}`));
      await this.inspect(name, screen, floating);
    }
    for (const [popup, entry] of Object.entries(screen.popups ?? {})) {
      await this.visit(`${name}.${popup}`, toScreen(entry), inspect, floating);
    }
    for (const [tab, entry] of Object.entries(screen.tabs ?? {})) {
      await this.tour(`${name}.${tab}`, toScreen(entry), inspect, floating);
    }
  }

  private async inspect(name: string, { panels = [], dotsDisagree }: Screen, floating: readonly Target[]) {
    const request = { floating, panels, withDots: !dotsDisagree };
    let found: Inspection | undefined;
    await this.game.until(async () => {
      found = await this.game.evaluate(({ inspectScreen }, request) => inspectScreen(request), request);
      return found;
    });
    this.faults.push(...(found?.faults ?? []).map((fault) => `${name}: ${fault}`));
    for (const fault of found?.dotFaults ?? []) {
      // One that shows on several screens, as in the bars, is told once.
      if (this.dotFaults.has(fault)) continue;
      this.dotFaults.add(fault);
      this.faults.push(`${name}: ${fault}`);
    }
    if (found?.scrolls) await this.scrollThrough(name, floating);
  }

  /** The rows further down are made only as they come into sight. A missing picture among them fails the journey. */
  private async scrollThrough(name: string, floating: readonly Target[]): Promise<void> {
    const faults = new Set<string>();
    for (let scrolls = true; scrolls; ) {
      await this.game.advance(SCROLL_MS);
      const found = await this.game.evaluate(({ inspectRows }, floating) => inspectRows(floating), floating);
      for (const fault of found.faults) faults.add(fault);
      scrolls = found.scrolls;
    }
    this.faults.push(...[...faults].map((fault) => `${name}, further down: ${fault}`));
  }

  private async perform(step: Step | undefined, effectMs = EFFECT_MS): Promise<void> {
    if (!step) return;
    await (typeof step === "function" ? step(this.game) : this.game.tap(step));
    await this.game.advance(effectMs);
  }

  private async census(): Promise<Census> {
    await this.game.idle(EFFECT_MS);
    return this.game.evaluate(({ census }) => census());
  }
}

function grown(before: Census, after: Census, among: readonly (keyof Census)[] = MUST_NOT_GROW): (keyof Census)[] {
  return among.filter((kind) => after[kind] > before[kind]);
}

function toScreen(entry: Step | Screen): Screen {
  return typeof entry === "object" && !(entry instanceof RegExp) ? entry : { open: entry };
}

function openFrame(id: ScreenId): Step {
  return (game) => game.openFrame(id);
}

function closeFrame(id: ScreenId): Step {
  return (game) => game.closeFrame(id);
}
