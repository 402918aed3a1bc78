import { type DisplayObject, Tween } from "@/engine";

const OPEN_MS = 100;
const OPEN_SCALE = 0.9;
const CLOSE_MS = 80;
const CLOSE_RISE = 15;

/** Centres a pop-up and grows it into view, about a point `pivotShare` of the way down its height. */
export function playPopOpen(view: DisplayObject, pivotShare: number, done: () => void): void {
  view.set({
    horizontalCenter: 0,
    verticalCenter: 0,
    anchorOffsetX: Math.floor(view.width / 2),
    anchorOffsetY: Math.floor(view.height * pivotShare),
    scaleX: OPEN_SCALE,
    scaleY: OPEN_SCALE,
    alpha: 0,
  });
  Tween.get(view).to({ scaleX: 1, scaleY: 1, alpha: 1 }, OPEN_MS).call(done);
}

/** Fades a pop-up out. It takes no more taps meanwhile, so a double tap cannot act twice. */
export function playPopClose(view: DisplayObject & { touchChildren: boolean }, done: () => void): void {
  view.touchChildren = false;
  Tween.removeTweens(view);
  Tween.get(view).to({ alpha: 0, verticalCenter: -CLOSE_RISE }, CLOSE_MS).call(done);
}
