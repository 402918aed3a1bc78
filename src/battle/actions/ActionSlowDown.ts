import type { DisplayObject } from "@/engine";
import { ActionBase, hasSettled, moveBy } from "./ActionBase";

const stepFor = (left: number) => Math.sign(left) * 0.2 * Math.sqrt(Math.abs(left));

/** A move that loses speed as it nears the target. */
export class ActionSlowDown extends ActionBase {
  protected step(view: DisplayObject): boolean {
    return hasSettled(moveBy(view, stepFor(this._tx - view.x), stepFor(this._ty - view.y)));
  }
}
