import type { EventName } from "@/core/events/DispatcherManager";
import { GEventHandler } from "@/core/events/GEventHandler";
import { type Cancel, ticker } from "@/engine";

/** An answer that has not come by now never will. */
const PATIENCE_MS = 5000;

/**
 * Tells of what a request has done, once the server's answer shows that it is true. A refusal gives its own reason, and
 * nothing is told.
 */
export function onceTrue(events: readonly EventName[], isTrue: () => boolean, tell: () => void): Cancel {
  const listeners = new GEventHandler();
  const stop = () => {
    cancelTimeout();
    listeners.removeAllGevents();
  };
  const cancelTimeout = ticker.after(PATIENCE_MS, stop);
  const check = () => {
    if (!isTrue()) return;
    stop();
    tell();
  };
  for (const event of events) listeners.addGevent(event, check);
  return stop;
}
