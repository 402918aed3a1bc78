import type { DisplayObject } from "../display/DisplayObject";
import type { Stage } from "../display/Stage";
import type { PointerTouch } from "../touch/PointerTouch";

const CAPTURE = { capture: true };

/** How far a finger moves before it drags rather than taps. */
export const DRAG_THRESHOLD = 8;

export interface TouchHandlers {
  move(touch: PointerTouch): void;
  /** The finger was lifted, or the owner left the stage. */
  end?(): void;
}

/** Follows one finger across the whole stage on behalf of the control that it pressed. */
export class TouchFollower {
  #stage: Stage | null = null;
  #touchId = 0;

  constructor(
    private readonly owner: DisplayObject,
    private readonly handlers: TouchHandlers,
  ) {
    owner.on("removedFromStage", this.stop, this);
  }

  get active(): boolean {
    return this.#stage !== null;
  }

  follow({ touchId }: PointerTouch): void {
    this.#touchId = touchId;
    this.#stage = this.owner.stage;
    this.#stage?.on("touchMove", this.#moved, this, CAPTURE).on("touchEnd", this.#ended, this, CAPTURE);
  }

  stop(): void {
    if (!this.#stage) return;
    this.#stage.off("touchMove", this.#moved, this, CAPTURE).off("touchEnd", this.#ended, this, CAPTURE);
    this.#stage = null;
    this.handlers.end?.();
  }

  #moved(touch: PointerTouch): void {
    if (touch.touchId === this.#touchId) this.handlers.move(touch);
  }

  #ended(touch: PointerTouch): void {
    if (touch.touchId === this.#touchId) this.stop();
  }
}
