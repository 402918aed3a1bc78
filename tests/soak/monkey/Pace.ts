import { App } from "@/core/App";
import { TICK_MS, ticker } from "@/engine/time/ticker";
import { settle } from "../../driver/page/clock";
import { currentStage } from "../../driver/page/currentStage";
import { holdRequests } from "../../driver/page/link";
import { activity } from "../../driver/page/work";

const SETTLE_TIMEOUT_MS = 60_000;
/** The longest that the fight's own reports and pictures wait: each turn of the network costs more than many taps. */
const LAG_MS = 3000;
/** Enough for a chain of promises that waits on nothing outside to run to its end. */
const PROMISE_TURNS = 12;

/**
 * The page's own hand on the clock. No answer and no download arrives until `catchUp`, however slow the machine, so
 * that a seed always plays the same game.
 */
export class Pace {
  private unreported = 0;
  private isAsking = false;

  /** @param passOnServer Moves the server's clock. */
  constructor(private readonly passOnServer: (ms: number) => Promise<void>) {
    holdRequests();
  }

  /** Whether the player has the answer to all that they asked. */
  get isAtRest(): boolean {
    return !this.isAsking && !App.ui.isLoading;
  }

  /** Makes a touch, and notes whether that sent or fetched anything. */
  touch(phase: "tap" | "begin" | "move" | "end", x: number, y: number): void {
    const before = activity();
    currentStage().touches[phase](x, y);
    this.isAsking ||= activity() !== before;
  }

  async wait(ms: number): Promise<void> {
    const slice = Math.ceil(TICK_MS);
    for (let waited = 0; waited < ms; waited += slice) {
      for (let turn = 0; turn < PROMISE_TURNS; turn++) await undefined;
      ticker.step(slice);
      this.unreported += slice;
    }
  }

  /** Lets the network deliver, if the player is waiting for it. */
  async catchUp(): Promise<void> {
    if (!this.isAtRest || this.unreported >= LAG_MS) await this.rest();
  }

  async rest(): Promise<void> {
    await this.passOnServer(this.unreported);
    this.unreported = 0;
    if ((await settle(SETTLE_TIMEOUT_MS)) === "busy") throw new Error("The page never stopped loading or sending");
    this.isAsking = false;
    holdRequests();
  }
}
