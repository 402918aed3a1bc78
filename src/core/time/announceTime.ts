import { ticker } from "@/engine/time/ticker";
import { DispatcherManager } from "../events/DispatcherManager";
import { QVEvent } from "../events/QVEvent";
import type { ServerClock } from "./ServerClock";
import { DAY_SECONDS, HOUR_SECONDS } from "./units";

const TURNS = [
  [QVEvent.UPDATE_HOUR1, HOUR_SECONDS],
  [QVEvent.UPDATE_HOUR12, DAY_SECONDS / 2],
  [QVEvent.UPDATE_HOUR24, DAY_SECONDS],
] as const;

/** A sync may set the clock back by up to this many seconds without the same hour turning twice. */
const SYNC_TOLERANCE = 60;

/** Starts the heartbeat and the announcements of the server's hours and days. Gives the function that stops them. */
export function announceTime(clock: ServerClock): () => void {
  let announcedUpTo: number | undefined;

  function announceTurns(now: number): void {
    // An hour may turn, or the device sleep, before the first heartbeat.
    const before = announcedUpTo ?? clock.syncedSince;
    if (before === undefined) return;
    if (now < before && before - now <= SYNC_TOLERANCE) return;
    announcedUpTo = now;
    for (const [event, length] of TURNS) {
      if (clock.periodOf(now, length) > clock.periodOf(before, length)) DispatcherManager.dispatch(event);
    }
  }

  return ticker.every(1000, () => {
    DispatcherManager.dispatch(QVEvent.HEARTBEAT);
    announceTurns(clock.serverSecond);
  });
}
