import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { QVEvent } from "@/core/events/QVEvent";
import { StageManager } from "@/core/StageManager";
import type { XY } from "@/core/utils/GMath";
import { BgMode, type MapData } from "../map/MapData";

/** The share of the remaining distance that an eased step covers. */
const EASING = 0.1;

export interface CameraScene extends XY {
  readonly mapData: MapData | undefined;
  updateCamera(x: number, y: number): void;
}

/** Keeps its target at the screen's anchor by moving the scene, and the view inside the map (`App.camera`). */
export class QVCamera {
  target: Readonly<XY> | undefined;
  /** While set, the camera does not follow. */
  locked = false;
  /** While set, following eases. */
  tween = false;
  private _scene: CameraScene | undefined;
  /** How far the view still is from the target that it glides to. */
  private lag: XY = { x: 0, y: 0 };
  private cx = 0;
  private cy = 0;

  constructor() {
    DispatcherManager.addListener(QVEvent.RESIZE, this.onResize, this);
  }

  set scene(scene: CameraScene | undefined) {
    this._scene = scene;
    if (!scene) return;
    App.enterFrame.unRegisteEnterFrame(this.update, this);
    App.enterFrame.registeEnterFrame(this.update, this);
    const { cx = 0, cy = 0 } = scene.mapData ?? {};
    if (!cx && !cy) return;
    this.locked = false;
    this.moveCamera(cx, cy);
  }

  reset(): void {
    this._scene = this.target = undefined;
    this.locked = this.tween = false;
    this.lag = { x: 0, y: 0 };
    this.cx = this.cy = 0;
  }

  /** Goes over to a target in eased steps, and from then on follows it directly, even while it walks. */
  glideTo(target: Readonly<XY>): void {
    if (this.target === target && !this.tween) return;
    if (this.target) this.lag = { x: this.cx - target.x, y: this.cy - target.y };
    this.target = target;
    this.tween = false;
  }

  /** Puts a point of the map at the anchor, or with `ease` goes a step towards that. */
  moveCamera(x: number, y: number, ease = false): void {
    this.cx = (ease ? Math.floor(this.cx + EASING * (x - this.cx)) : x) || 0;
    this.cy = (ease ? Math.floor(this.cy + EASING * (y - this.cy)) : y) || 0;
    this.refresh();
  }

  /** Shows the current point again, after the stage, its anchor or the background has changed. */
  refresh(): void {
    const scene = this._scene;
    if (!scene) return;
    const mode = scene.mapData?.mode ?? 0;
    const borderless = (mode & BgMode.noborder) !== 0;
    let left = this.cx - StageManager.cameraX;
    let top = this.cy - StageManager.cameraY;
    if (!borderless) left = keepInside(left, StageManager.stageWidth, scene.mapData?.w);
    if (!borderless || mode & BgMode.sideways) top = keepInside(top, StageManager.stageHeight, scene.mapData?.h);
    scene.x = -left;
    scene.y = -top;
    scene.updateCamera(left, top);
  }

  update(): void {
    const { target } = this;
    if (!this._scene || !target || this.locked) return;
    this.lag = { x: Math.trunc(this.lag.x * (1 - EASING)), y: Math.trunc(this.lag.y * (1 - EASING)) };
    const x = target.x + this.lag.x;
    const y = target.y + this.lag.y;
    if (x !== this.cx || y !== this.cy) this.moveCamera(x, y, this.tween);
  }

  dispose(): void {
    DispatcherManager.removeListener(QVEvent.RESIZE, this.onResize, this);
    App.enterFrame.unRegisteEnterFrame(this.update, this);
  }

  private onResize(): void {
    if (this.target && this.locked) this.moveCamera(this.target.x, this.target.y);
  }
}

function keepInside(edge: number, viewLength: number, mapLength = 0): number {
  return edge < 0 ? 0 : Math.min(edge, mapLength - viewLength);
}
