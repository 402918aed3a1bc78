import { App } from "@/core/App";
import type { DisplayObject } from "@/engine";
import { ShakeBase } from "./ShakeBase";

/** Shakes a view, or else the scene. Only the picture moves, so it cannot get in the way of the camera or of a walk. */
export class ActionShake extends ShakeBase {
  protected readonly framesPerMove = 4;

  protected override defaultView(): DisplayObject | undefined {
    return App.scene.scene;
  }

  protected jolt(view: DisplayObject, outwards: boolean): void {
    const { x = 0, y = 0 } = typeof this.data === "object" ? this.data : { x: this._tx, y: this._tx };
    view.shiftX = outwards ? x : 0;
    view.shiftY = outwards ? y : 0;
  }

  protected override end(view: DisplayObject): void {
    this.jolt(view, false);
  }
}
