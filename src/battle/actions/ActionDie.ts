import type { DisplayObject } from "@/engine";
import { ActionBase } from "./ActionBase";

const PUSH_FROM = 3;
const FADE_FROM = 21;
const LAST_FRAME = 31;
const EASING = 0.5;
const FADE_STEP = 0.1;

/** Throws a slain figure to the target and fades it out. */
export class ActionDie extends ActionBase {
  protected step(view: DisplayObject): boolean {
    const frame = this._enterFrame;
    if (frame >= LAST_FRAME) return true;
    if (frame >= PUSH_FROM) this.ease(view, EASING);
    if (frame >= FADE_FROM) view.alpha -= FADE_STEP;
    return false;
  }
}
