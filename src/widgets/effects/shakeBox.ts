import { type DisplayObject, Tween } from "@/engine";

const TILT = 9;
const SWING_MS = 70;
const REST_MS = 1100;

/** Whatever can be opened shakes now and then. It turns about its anchor. */
export function shakeBox(box: DisplayObject, canOpen: boolean): void {
  Tween.removeTweens(box);
  box.rotation = 0;
  if (!canOpen) return;
  const shake = Tween.get(box, { loop: true });
  for (const rotation of [-TILT, TILT, -TILT, TILT, 0]) shake.to({ rotation }, SWING_MS);
  shake.wait(REST_MS);
}
