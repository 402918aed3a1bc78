import { GApp } from "@/core/GApp";
import type { XY } from "@/core/utils/GMath";
import type { DisplayObject } from "@/engine";

/** Times are in milliseconds, distances in pixels. */
export interface ActionSettings {
  // A shake: when it begins, its range on each axis, and how long it lasts
  delay?: number;
  x?: number;
  y?: number;
  time?: number;
  // A teleport: how long the view is gone, and how far it goes
  vanishTime?: number;
  teleport?: number;
}

/** A number is a shake's length or a move's speed. */
export type ActionData = number | ActionSettings;

/** A short motion of one display object. It steps itself every frame until it ends or its view is disposed. */
export abstract class ActionBase {
  data: ActionData | undefined;
  protected _view: DisplayObject | undefined;
  protected _tx = 0;
  protected _ty = 0;
  /** The frames run, the current one included. */
  protected _enterFrame = 0;
  private _complete: (() => void) | undefined;

  start(view: DisplayObject | undefined, x: number, y: number, complete?: () => void): void {
    this._view = view ?? this.defaultView();
    this._tx = x;
    this._ty = y;
    this._enterFrame = 0;
    this._complete = complete;
    GApp.enterFrameMgr.registeEnterFrame(this.update, this);
    if (this._view) this.begin(this._view);
    else this.dispose();
  }

  update(): void {
    const view = this._view;
    this._enterFrame++;
    if (!view || view.disposed || this.step(view)) this.dispose();
  }

  /** Ends the action, early or not. The completion callback runs once. */
  dispose(): void {
    const { _view: view, _complete: complete } = this;
    GApp.enterFrameMgr.unRegisteEnterFrame(this.update, this);
    this._view = this._complete = undefined;
    if (view && !view.disposed) this.end(view);
    complete?.();
  }

  protected defaultView(): DisplayObject | undefined {
    return undefined;
  }

  protected begin(_view: DisplayObject): void {}

  /** Runs one frame, and answers whether it was the last. */
  protected abstract step(view: DisplayObject): boolean;

  protected end(_view: DisplayObject): void {}

  protected get settings(): ActionSettings {
    return typeof this.data === "object" ? this.data : {};
  }

  protected get amount(): number | undefined {
    return typeof this.data === "number" ? this.data : undefined;
  }

  /** Covers a share of the way that is left to the target, and gives that step. */
  protected ease(view: DisplayObject, share: number): XY {
    return moveBy(view, share * (this._tx - view.x), share * (this._ty - view.y));
  }
}

export function moveBy(view: DisplayObject, x: number, y: number): XY {
  view.x += x;
  view.y += y;
  return { x, y };
}

/** A motion that slows down is over once its step is a pixel or less. */
export function hasSettled(step: XY): boolean {
  return Math.abs(step.x) <= 1 && Math.abs(step.y) <= 1;
}
