import type { DisplayObject } from "../display/DisplayObject";

export type TouchType =
  "tap" | "touchBegin" | "touchMove" | "touchEnd" | "touchCancel" | "releaseOutside" | "hoverIn" | "hoverOut" | "wheel";

export interface TouchDetails {
  stageX: number;
  stageY: number;
  touchId?: number;
  wheelX?: number;
  wheelY?: number;
}

/** One event of a finger or the mouse, on its way through the display tree. */
export class PointerTouch {
  readonly stageX: number;
  readonly stageY: number;
  /** Tells fingers apart; the same from touch-begin to the end. */
  readonly touchId: number;
  /** For `wheel`: the distance in design pixels, positive rightwards and downwards. */
  readonly wheelX: number;
  readonly wheelY: number;
  /** The object whose listener is being called. */
  currentTarget: DisplayObject;

  #stopped: "no" | "afterThisObject" | "now" = "no";

  constructor(
    readonly type: TouchType,
    readonly target: DisplayObject,
    { stageX, stageY, touchId = 0, wheelX = 0, wheelY = 0 }: TouchDetails,
  ) {
    this.currentTarget = target;
    this.stageX = stageX;
    this.stageY = stageY;
    this.touchId = touchId;
    this.wheelX = wheelX;
    this.wheelY = wheelY;
  }

  /** In the coordinates of `target`. */
  get localX(): number {
    return this.target.globalToLocal(this.stageX, this.stageY).x;
  }

  get localY(): number {
    return this.target.globalToLocal(this.stageX, this.stageY).y;
  }

  get propagationStopped(): boolean {
    return this.#stopped !== "no";
  }

  get immediatePropagationStopped(): boolean {
    return this.#stopped === "now";
  }

  /** No further object hears this event; the remaining listeners of the current one still do. */
  stopPropagation(): void {
    if (this.#stopped === "no") this.#stopped = "afterThisObject";
  }

  /** No further listener hears this event. */
  stopImmediatePropagation(): void {
    this.#stopped = "now";
  }
}
