import { type DisplayObject, Tween } from "@/engine";
import type { XY } from "../../utils/GMath";
import { GEase } from "./GEase";

const DEFAULT_MS = 500;

/** Flies an object from `beginPos` to `endPos` on a curve that bends towards `anchorPos`. */
export class BesselCurveUtil {
  beginPos: XY | undefined;
  anchorPos: XY | undefined;
  endPos: XY | undefined;

  private _target: DisplayObject | undefined;
  private _t = 0;
  private callBack: (() => void) | undefined;

  /** Setting it starts the flight. */
  set target(target: DisplayObject) {
    this._target = target;
    this.beginTween();
  }

  /** The position on the curve, 0 to 1. */
  get curveTo(): number {
    return this._t;
  }

  set curveTo(t: number) {
    const { beginPos, anchorPos, endPos, _target } = this;
    if (!beginPos || !anchorPos || !endPos || !_target) return;
    this._t = t;
    _target.x = GEase.bezier(beginPos.x, anchorPos.x, endPos.x, t);
    _target.y = GEase.bezier(beginPos.y, anchorPos.y, endPos.y, t);
  }

  setCallBack(callBack: () => void): void {
    this.callBack = callBack;
  }

  /** Starts a flight that ends with the callback. */
  setTargetAndTime(target: DisplayObject, ms: number): void {
    this._target = target;
    this.beginTween2(ms);
  }

  beginTween(ms = DEFAULT_MS): Tween<BesselCurveUtil> {
    return Tween.get<BesselCurveUtil>(this).to({ curveTo: 1 }, ms);
  }

  beginTween2(ms = DEFAULT_MS): void {
    this.beginTween(ms).call(() => this.callBack?.());
  }

  reSet(): void {
    this._t = 0;
  }

  dispose(): void {
    Tween.removeTweens(this);
    this._target = undefined;
    this.callBack = undefined;
  }
}
