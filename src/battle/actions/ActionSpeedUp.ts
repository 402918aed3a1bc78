/*
 * Moves a view along each axis on its own, at a speed worked out afresh every frame from the
 * distance left on that axis.
 */
import type { DisplayObject } from "@/engine";
import { ActionBase, moveBy } from "./ActionBase";

const RUN_UP = 1200;
const FAR_SPEED = 2;
const TOP_SPEED = 8;
const ARRIVED_WITHIN = 16;

function stepFor(left: number): number {
  const distance = Math.abs(left);
  // At 900 left the step is 8 * sqrt(1 - 0.75) = 4. At exactly 1200 the root would be 0 and the
  // view would never set off, hence the fixed speed.
  return Math.sign(left) * (distance >= RUN_UP ? FAR_SPEED : TOP_SPEED * Math.sqrt(1 - distance / RUN_UP));
}

/** A move that gains speed as it nears the target. */
export class ActionSpeedUp extends ActionBase {
  protected step(view: DisplayObject): boolean {
    moveBy(view, stepFor(this._tx - view.x), stepFor(this._ty - view.y));
    return Math.abs(this._tx - view.x) < ARRIVED_WITHIN && Math.abs(this._ty - view.y) < ARRIVED_WITHIN;
  }
}
