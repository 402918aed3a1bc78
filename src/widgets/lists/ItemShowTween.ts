/*
 * Flies one registered item to its place, after a wait if asked, and calls back on arrival.
 * `registerTween` only stores the job; `show` runs it, and can run it again until `dispose` drops
 * it. With `tweenPlay` off the item jumps to its end and the callback runs before `show` returns.
 */
import { App } from "@/core/App";
import { anchorAtCentre, type DisplayObject, Ease, type Easing, Tween } from "@/engine";

interface Spot {
  x: number;
  y: number;
}

export interface ItemShowOptions {
  needAnchorCenter?: boolean;
  /** Where and how large it starts; by default as it is. */
  bPos?: Spot;
  bScale?: number;
  ePos: Spot;
  eScale?: number;
  /** The wait before the flight, in milliseconds. */
  layout?: number;
  duration?: number;
  easeFunc?: Easing;
  callFunc?(...params: unknown[]): void;
  callObj?: unknown;
  callParam?: unknown[];
}

const FLIGHT_MS = 500;
const SWELL = { by: 0.1, ms: 200 };

/** Reveals an item by flying it to its place. */
export class ItemShowTween {
  private job: { target: DisplayObject; options: ItemShowOptions } | undefined;

  /** Swells the first of the views for a moment. */
  static smallToBigTween([view]: readonly DisplayObject[]): void {
    if (!view) return;
    // Read before the tween, so that the view returns to its own size: 1 goes to 1.1 and back.
    // Both axes take the horizontal scale.
    const scale = view.scaleX;
    Tween.get(view)
      .to(scaled(scale + SWELL.by), SWELL.ms)
      .to(scaled(scale), SWELL.ms);
  }

  registerTween(target: DisplayObject, options: ItemShowOptions): void {
    this.job = { target, options };
  }

  show(): void {
    if (!this.job) return;
    const { target, options } = this.job;
    const { bPos, bScale, ePos, eScale = 1, layout = 0, duration = FLIGHT_MS, easeFunc = Ease.backOut } = options;
    const end = { x: ePos.x, y: ePos.y, ...scaled(eScale) };
    const done = () => options.callFunc?.apply(options.callObj, options.callParam ?? []);
    if (options.needAnchorCenter) target.set(anchorAtCentre(target));
    if (!App.gamesetting.tweenPlay) {
      target.set(end);
      done();
      return;
    }
    // Unseen during the wait; the `set` after it shows the item as the flight begins.
    target.alpha = 0;
    if (bPos) target.set({ x: bPos.x, y: bPos.y });
    if (bScale !== undefined) target.set(scaled(bScale));
    Tween.get(target).wait(layout).set({ alpha: 1 }).to(end, duration, easeFunc).call(done);
  }

  dispose(): void {
    if (this.job) Tween.removeTweens(this.job.target);
    this.job = undefined;
  }
}

function scaled(scale: number) {
  return { scaleX: scale, scaleY: scale };
}
