/*
 * Loops a target between a scale of 1 and a tenth more; register the target first, as `beginTween`
 * does nothing without one.
 */
import { type DisplayObject, Tween } from "@/engine";

const BREATH = { scale: 1.1, ms: 350 };

/** Makes a view swell and shrink until it is stopped or disposed. */
export class PopBreathPlugin {
  private target: DisplayObject | undefined;
  private tween: Tween<DisplayObject> | undefined;

  registerTarget(view: DisplayObject): void {
    // The former target's loop has to end here, for `tween` remembers just one.
    this.stopTween();
    this.target = view;
  }

  beginTween(): void {
    if (!this.target || this.tween?.running) return;
    this.tween = Tween.get(this.target, { loop: true })
      .to({ scaleX: BREATH.scale, scaleY: BREATH.scale }, BREATH.ms)
      .to({ scaleX: 1, scaleY: 1 }, BREATH.ms);
  }

  stopTween(): void {
    this.tween?.stop();
  }

  dispose(): void {
    this.stopTween();
    this.target = undefined;
  }
}
