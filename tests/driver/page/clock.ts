import { TICK_MS, ticker } from "@/engine/time/ticker";
import type { Target } from "../Target";
import { hasStage } from "./currentStage";
import { findAll } from "./find";
import { deliverDelayed, exchange, hasUnanswered, holdRequests, stopHolding } from "./link";
import { stopwatch } from "./stopwatch";
import { activity, isBusy, nextTask } from "./work";

const POLL_MS = 4;
/** How much play passes between two looks for a target. */
const LOOK_MS = 100;

let settledAt: number | undefined;

/** Waits until nothing is loading or on its way. Says whether that came in time, and whether anything happened. */
export async function settle(timeoutMs: number, expectsPushes = true): Promise<"quiet" | "active" | "busy"> {
  const deadline = performance.now() + timeoutMs;
  const atStart = activity();
  stopHolding();
  if (expectsPushes) await exchange();
  while (performance.now() < deadline) {
    const before = activity();
    if (hasUnanswered()) await exchange();
    await nextTask();
    if (!isBusy() && activity() === before) {
      settledAt = before;
      return before === atStart ? "quiet" : "active";
    }
    while (isBusy() && performance.now() < deadline) {
      await new Promise((resolve) => setTimeout(resolve, POLL_MS));
      // A player's frames go on while he waits for a download, and show each picture as it comes.
      stopwatch.endFrame(true);
    }
  }
  return "busy";
}

/** Whether nothing has happened since the page last settled, so that it need not do so again. */
export async function confirmRest(): Promise<boolean> {
  await nextTask();
  if (isBusy() || activity() !== settledAt) return false;
  stopHolding();
  return true;
}

/** What ends a step early: a tick that starts a request or a load, one that starts a load, or nothing. */
export type StopAt = "activity" | "load" | "end";

/** Runs ticks, until the wanted target shows if there is one, and gives the time they took. */
export async function step(ms: number, stopAt: StopAt, wanted?: Target): Promise<number> {
  holdRequests();
  const before = activity();
  let elapsed = 0;
  while (elapsed < ms) {
    // Whole milliseconds, which the server's clock counts too.
    const left = wanted ? LOOK_MS - (elapsed % LOOK_MS) : ms - elapsed;
    const slice = Math.min(Math.ceil(TICK_MS), left);
    deliverDelayed();
    stopwatch.time(() => ticker.step(slice));
    elapsed += slice;
    // A task costs more than a tick, so on a lagging link only promises get their turn.
    await (stopAt === "load" ? Promise.resolve() : nextTask());
    stopwatch.endFrame();
    if (stopAt !== "end" && isBusy()) break;
    if (stopAt === "activity" && activity() !== before) break;
    if (wanted && elapsed % LOOK_MS === 0 && hasStage() && findAll(wanted).length > 0) break;
  }
  return elapsed;
}

/** Passes the time as a device that slept does: the clocks move, and only the last few ticks run. */
export function jump(ms: number): void {
  holdRequests();
  const wallTime = ticker.wallTime() + ms;
  ticker.setWallClock(() => wallTime);
  ticker.resume();
  ticker.advance(ms);
  ticker.pause();
}
