/*
 * Eases a view towards its target and, unless the map's mode has the `noborder` flag, clamps it to
 * the scene after each step.
 */
import { App } from "@/core/App";
import type { DisplayObject } from "@/engine";
import { clamp } from "@/engine/math";
import { BgMode } from "@/world/map/MapData";
import { ActionBase, hasSettled } from "./ActionBase";

const EASING = 0.3;
const LAST_FRAME = 40;

/** A knock-back, which stops at the edge of a map that has one. */
export class ActionRepel extends ActionBase {
  protected step(view: DisplayObject): boolean {
    const step = this.ease(view, EASING);
    const { scene } = App.scene;
    if (scene && !(scene.mode & BgMode.noborder)) {
      view.x = clamp(view.x, 0, scene.sceneWidth);
      view.y = clamp(view.y, 0, scene.sceneHeight);
    }
    // The frame limit ends a push whose steps never settle, as can happen when the target lies
    // beyond the edge.
    return this._enterFrame >= LAST_FRAME || hasSettled(step);
  }
}
