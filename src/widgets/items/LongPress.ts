import { ClockManager } from "@/core/time/ClockManager";
import type { DisplayObject, PointerTouch } from "@/engine";

/** A press counts as held once more than this has passed. */
const HOLD_MS = 600;
/** A finger that strays this far is dragging. */
const DRAG_DISTANCE = 5;

/** Calls back when a finger has rested on an object. It ends with the object. */
export class LongPress {
  #stopWaiting: (() => void) | undefined;

  constructor(
    private readonly target: DisplayObject,
    private readonly held: () => void,
  ) {
    target.on("touchBegin", this.#begin, this);
    target.on("removedFromStage", this.#end, this);
    target.own(() => this.#end());
  }

  #begin(start: PointerTouch): void {
    this.#end();
    const { stage } = this.target;
    if (!stage) return;
    const moved = ({ touchId, stageX, stageY }: PointerTouch) => {
      const distance = Math.hypot(stageX - start.stageX, stageY - start.stageY);
      if (touchId === start.touchId && distance >= DRAG_DISTANCE) this.#end();
    };
    const cancelTimer = ClockManager.setTimeout(this.#complete, this, HOLD_MS + 1);
    stage.on("touchMove", moved, this);
    stage.on("touchEnd", this.#end, this);
    stage.on("touchCancel", this.#end, this);
    this.#stopWaiting = () => {
      cancelTimer();
      stage.off("touchMove", moved, this);
      stage.off("touchEnd", this.#end, this);
      stage.off("touchCancel", this.#end, this);
    };
  }

  #complete(): void {
    this.#end();
    this.held();
  }

  #end(): void {
    this.#stopWaiting?.();
    this.#stopWaiting = undefined;
  }
}
