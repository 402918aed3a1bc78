import { StaticData } from "@/core/config/StaticData";
import { FACING_DOWN } from "./effectFormat";
import { SheetEffect } from "./SheetEffect";

/** A sheet effect on a screen. Pooled. */
export class MovieEffect extends SheetEffect {
  /** By key, the milliseconds a frame of the effects that do not play at the usual pace. */
  static readonly intervals = new Map<string, number>();

  /** @param loops 0 plays without end. */
  play(key: string, interval = 0, loops = 0, direction = FACING_DOWN): void {
    this.playInterval = interval > 0 ? interval : (MovieEffect.intervals.get(key) ?? this.defaultInterval);
    this.start(key, direction, loops);
  }

  protected get defaultInterval(): number {
    return StaticData.PLAY_UI_INTERVAL;
  }
}
