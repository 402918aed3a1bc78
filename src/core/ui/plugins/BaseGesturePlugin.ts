/*
 * A touch that begins on the target is followed on the stage, so it still reports once the finger
 * has left the target. `origin` and the stage listeners belong together: a finger going down sets
 * both, and `endDrag` clears both. Moves and ends pass through `follow`, which drops other fingers
 * and emits `change`; an end, or a cancel from elsewhere, goes on to `complete`.
 */
import { type DisplayObject, DRAG_THRESHOLD, Emitter, type PointerTouch } from "@/engine";
import { GEventHandler } from "../../events/GEventHandler";

/** In stage coordinates. */
export interface Drag {
  initX: number;
  initY: number;
  currX: number;
  currY: number;
  distX: number;
  distY: number;
}

/** Reports how far a drag that began on its target has come: `change` on the way, `complete` at the end. */
export class BaseGesturePlugin extends Emitter<{ change: [drag: Drag]; complete: [drag: Drag] }> {
  private readonly stageListeners = new GEventHandler();
  private watched: DisplayObject | undefined;
  private origin: { touchId: number; initX: number; initY: number; isDrag?: true } | undefined;

  constructor(target?: DisplayObject) {
    super();
    this.target = target;
  }

  get isDown(): boolean {
    return this.origin !== undefined;
  }

  get target(): DisplayObject | undefined {
    return this.watched;
  }

  set target(target: DisplayObject | undefined) {
    // A drag in progress is dropped without `complete`, as it is when the target leaves the stage.
    this.endDrag();
    this.watched?.off("touchBegin", this.__beginHandler, this);
    this.watched?.off("removedFromStage", this.endDrag, this);
    this.watched = target;
    target?.on("touchBegin", this.__beginHandler, this);
    target?.on("removedFromStage", this.endDrag, this);
  }

  dispose(): void {
    this.target = undefined;
    this.removeAllListeners();
  }

  private __beginHandler({ touchId, stageX, stageY }: PointerTouch): void {
    const stage = this.watched?.stage;
    // The first finger owns the drag; a second one is ignored until `endDrag`.
    if (this.isDown || !stage) return;
    this.origin = { touchId, initX: stageX, initY: stageY };
    this.stageListeners.addEnginEvent(stage, "touchMove", this.__moveHandler, this);
    this.stageListeners.addEnginEvent(stage, "touchEnd", this.__endHandler, this);
    this.stageListeners.addEnginEvent(stage, "touchCancel", this.__cancelHandler, this);
  }

  private __moveHandler(touch: PointerTouch): void {
    const drag = this.follow(touch);
    // A `change` listener may have disposed the plugin or set another target inside `follow`,
    // which clears `origin`.
    if (!drag || !this.origin || Math.hypot(drag.distX, drag.distY) < DRAG_THRESHOLD) return;
    // Must be set before `cancel`, or `__cancelHandler` would take the cancel that this causes for
    // the end of the drag.
    this.origin.isDrag = true;
    this.watched?.stage?.touches.cancel(touch.touchId);
  }

  /** Somebody else has taken the finger, unless it was this drag itself. */
  private __cancelHandler(touch: PointerTouch): void {
    if (!this.origin?.isDrag) this.__endHandler(touch);
  }

  private __endHandler(touch: PointerTouch): void {
    const drag = this.follow(touch);
    if (!drag) return;
    // Cleared before `complete`, so that its listeners find `isDown` false.
    this.endDrag();
    this.emit("complete", drag);
  }

  /** Nothing for another finger. */
  private follow({ touchId, stageX, stageY }: PointerTouch): Drag | undefined {
    if (this.origin?.touchId !== touchId) return undefined;
    const { initX, initY } = this.origin;
    const drag = { initX, initY, currX: stageX, currY: stageY, distX: stageX - initX, distY: stageY - initY };
    this.emit("change", drag);
    return drag;
  }

  private endDrag(): void {
    this.origin = undefined;
    this.stageListeners.removeAllEnginEvents();
  }
}
