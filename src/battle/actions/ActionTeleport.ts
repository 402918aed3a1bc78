/*
 * Hides a view, eases it to a shortened end point while a timer on the frame clock runs, then
 * shows it again.
 */
import { GApp } from "@/core/GApp";
import { GMath } from "@/core/utils/GMath";
import type { DisplayObject } from "@/engine";
import { ActionBase } from "./ActionBase";

const EASING = 0.3;

/** The view vanishes, and comes back some way towards the target. It glides there unseen, so the camera follows. */
export class ActionTeleport extends ActionBase {
  private reappearAt: number | undefined;

  protected override begin(view: DisplayObject): void {
    const { teleport, vanishTime } = this.settings;
    // With a `teleport` of 320 and a target 1000 to the right, the view lands 320 to the right.
    // Without a length it stays where it is.
    const end = teleport ? GMath.towardSource(view.x, view.y, this._tx, this._ty, teleport) : view;
    this._tx = end.x;
    this._ty = end.y;
    if (!vanishTime) return;
    view.visible = false;
    this.reappearAt = GApp.timer + vanishTime;
  }

  protected step(view: DisplayObject): boolean {
    if (this.reappearAt === undefined) return true;
    if (GApp.timer >= this.reappearAt) {
      view.visible = true;
      this.reappearAt = undefined;
    }
    this.ease(view, EASING);
    // The frame that shows the view still eases it; the next one finds `reappearAt` cleared and
    // finishes.
    return false;
  }

  protected override end(view: DisplayObject): void {
    view.visible = true;
  }
}
