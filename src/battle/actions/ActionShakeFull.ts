import { App } from "@/core/App";
import { GMath } from "@/core/utils/GMath";
import type { DisplayObject } from "@/engine";
import { ShakeBase } from "./ShakeBase";

/** Shakes the whole screen, bars and frames included: up and down by turns, at random angles. */
export class ActionShakeFull extends ShakeBase {
  protected readonly framesPerMove = 2;

  protected override defaultView(): DisplayObject {
    return App.layer;
  }

  protected jolt(view: DisplayObject, outwards: boolean): void {
    const range = this._tx || 1;
    const angle = GMath.randomInt(1, 179) + (outwards ? 180 : 0);
    view.shiftX = range * GMath.cos(angle);
    view.shiftY = range * GMath.sin(angle);
  }

  protected override end(view: DisplayObject): void {
    view.shiftX = view.shiftY = 0;
  }
}
