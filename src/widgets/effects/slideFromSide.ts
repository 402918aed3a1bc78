import { type DisplayObject, Ease, Tween } from "@/engine";

const SLIDE = { distance: 86, stepMs: 25, ms: 200 };

/** A tile of a page's two columns comes in from its own edge, later by each place from the top. */
export function slideFromSide(tile: DisplayObject, side: "left" | "right", place: number): void {
  Tween.removeTweens(tile);
  Tween.get(tile)
    .set({ shiftX: side === "left" ? -SLIDE.distance : SLIDE.distance, alpha: 0 })
    .wait(SLIDE.stepMs * place)
    .to({ shiftX: 0, alpha: 1 }, SLIDE.ms, Ease.backOut);
}
