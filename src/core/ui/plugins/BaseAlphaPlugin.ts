import { type DisplayObject, Ease, Tween } from "@/engine";

const HALF_BREATH_MS = 1000;

/** Makes an object breathe: it fades to a low alpha and back, for as long as it lives. */
export class BaseAlphaPlugin {
  private tween: Tween<DisplayObject> | undefined;

  registerTarget(target: DisplayObject, { alpha = target.alpha }: { alpha?: number } = {}): void {
    this.dispose();
    this.tween = Tween.get(target, { loop: true })
      .to({ alpha }, HALF_BREATH_MS, Ease.cubicInOut)
      .to({ alpha: 1 }, HALF_BREATH_MS, Ease.cubicOut);
  }

  dispose(): void {
    this.tween?.stop();
  }
}
