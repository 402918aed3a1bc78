import { TICK_MS, ticker } from "@/engine/time/ticker";
import { exchange, holdRequests } from "./link";
import { stopwatch } from "./stopwatch";
import { activity, isBusy, nextTask } from "./work";

const POLL_MS = 4;

/** Waits until nothing is loading or on its way. Says whether that came in time, and whether anything happened. */
export async function settle(timeoutMs: number): Promise<"quiet" | "active" | "busy"> {
  const deadline = performance.now() + timeoutMs;
  const atStart = activity();
  while (performance.now() < deadline) {
    const before = activity();
    await exchange();
    await nextTask();
    if (!isBusy() && activity() === before) return before === atStart ? "quiet" : "active";
    while (isBusy() && performance.now() < deadline) await new Promise((resolve) => setTimeout(resolve, POLL_MS));
  }
  return "busy";
}

/** What ends a step early: a tick that starts a request or a load, one that starts a load, or nothing. */
export type StopAt = "activity" | "load" | "end";

/** Runs ticks and gives the time they took. */
export async function step(ms: number, stopAt: StopAt): Promise<number> {
  holdRequests();
  const before = activity();
  let elapsed = 0;
  while (elapsed < ms) {
    // Whole milliseconds, which the server's clock counts too.
    const slice = Math.min(Math.ceil(TICK_MS), ms - elapsed);
    stopwatch.time(() => ticker.step(slice));
    elapsed += slice;
    // A task costs more than a tick, so on a lagging link only promises get their turn.
    await (stopAt === "load" ? Promise.resolve() : nextTask());
    stopwatch.endFrame();
    if (stopAt !== "end" && isBusy()) break;
    if (stopAt === "activity" && activity() !== before) break;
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
