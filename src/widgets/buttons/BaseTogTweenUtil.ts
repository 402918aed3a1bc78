import { ClockManager } from "@/core/time/ClockManager";
import { type DisplayObject, Tween } from "@/engine";

const DELAY_MS = 150;
const SWELL_MS = 150;
const SWOLLEN = 1.1;

/** Makes tabs and buttons pop in when their screen opens. */
export class BaseTogTweenUtil {
  /** Hides the objects, and pops them all in a moment later. */
  registerTog(...objects: (DisplayObject | null | undefined)[]): void {
    for (const object of objects) {
      if (!object) continue;
      object.visible = false;
      ClockManager.setTimeout(() => this.playTween(object), object, DELAY_MS);
    }
  }

  playTween(object: DisplayObject): void {
    if (object.disposed) return;
    object.visible = true;
    Tween.get(object).to({ zoom: SWOLLEN }, SWELL_MS).to({ zoom: 1 }, SWELL_MS);
  }
}
