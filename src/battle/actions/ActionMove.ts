import { GMath } from "@/core/utils/GMath";
import type { DisplayObject } from "@/engine";
import { ActionBase, moveBy } from "./ActionBase";

/** A straight move at the speed given as data. It may pass the target by less than one step. */
export class ActionMove extends ActionBase {
  private frames = 0;
  private stepX = 0;
  private stepY = 0;

  protected override begin(view: DisplayObject): void {
    this.frames = GMath.distance(view.x, view.y, this._tx, this._ty) / (this.amount || 1);
    if (this.frames === 0) return;
    this.stepX = (this._tx - view.x) / this.frames;
    this.stepY = (this._ty - view.y) / this.frames;
  }

  protected step(view: DisplayObject): boolean {
    moveBy(view, this.stepX, this.stepY);
    return this._enterFrame >= this.frames;
  }
}
