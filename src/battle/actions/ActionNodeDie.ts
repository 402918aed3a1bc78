/*
 * Plays a death by frame number alone, without reading the target: the skew flips every two
 * frames, rests from frame 30, and the view fades and shrinks from frame 33.
 */
import type { DisplayObject } from "@/engine";
import { ActionBase } from "./ActionBase";

const STILL_FROM = 30;
const SHRINK_FROM = 33;
const LAST_FRAME = 42;
const WOBBLE_DEGREES = 3;
const FADE_STEP = 0.1;
const SHRINK_STEP = 0.05;

/** The death of a boss: it wobbles, then shrinks and fades. */
export class ActionNodeDie extends ActionBase {
  protected step(view: DisplayObject): boolean {
    const frame = this._enterFrame;
    if (frame >= LAST_FRAME) return true;
    const lean = Math.floor(frame / 2) % 2 === 0 ? WOBBLE_DEGREES : -WOBBLE_DEGREES;
    view.skewX = frame < STILL_FROM ? lean : 0;
    if (frame >= SHRINK_FROM) {
      // Frames 33 to 41 make nine steps, so a full view ends near alpha 0.1 and scale 0.55.
      view.alpha -= FADE_STEP;
      view.scaleX -= SHRINK_STEP;
      view.scaleY -= SHRINK_STEP;
    }
    return false;
  }
}
