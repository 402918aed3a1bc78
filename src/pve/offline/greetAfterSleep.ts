import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { QVEvent } from "@/core/events/QVEvent";
import { MINUTE_SECONDS } from "@/core/time/units";

/** Hidden tabs keep beating, so after such a gap the device has slept. */
const SLEEP_SECONDS = 10 * MINUTE_SECONDS;

/** Greets whoever let the device sleep with the game open, as a login would have. */
export function greetAfterSleep(greet: () => void): void {
  let lastBeat = Number.POSITIVE_INFINITY;
  DispatcherManager.addListener(QVEvent.HEARTBEAT, () => {
    const beat = App.clock.serverSecond;
    if (App.common.sendOver && beat - lastBeat >= SLEEP_SECONDS) greet();
    lastBeat = beat;
  });
}
