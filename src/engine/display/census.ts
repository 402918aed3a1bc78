import { liveCounts } from "../events/liveCounts";
import { ticker } from "../time/ticker";
import { Tween } from "../tween/Tween";

export interface Census {
  listeners: number;
  timers: number;
  tweens: number;
  frameCallbacks: number;
  /** Created and not yet disposed, on the stage or off it. */
  displayObjects: number;
}

/** Counts what is alive. Opening and closing a screen must leave these figures as they were. */
export function census(): Census {
  return {
    listeners: liveCounts.listeners,
    timers: ticker.timerCount,
    tweens: Tween.runningCount,
    frameCallbacks: ticker.frameCallbackCount,
    displayObjects: liveCounts.displayObjects,
  };
}
