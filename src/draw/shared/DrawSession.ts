import { GEvent } from "@/core/events/GEvent";
import { ClockManager } from "@/core/time/ClockManager";
import type { BaseUI } from "@/core/ui/views/BaseUI";
import type { Cancel } from "@/engine";
import { drawScope } from "./drawScope";
import type { DrawSource } from "./protocol";

/** After so long the answer is taken for lost. One that comes later is shown all the same. */
const PATIENCE_MS = 10_000;

/**
 * One draw of a page at a time: from its request until its result, a refusal or a time-out. What a draw holds back
 * stays so until `end`. It ends with its page.
 */
export class DrawSession {
  private cancelTimer: Cancel | undefined;
  private isHolding = false;

  /** @param changed Called when the page's buttons become busy or free. */
  constructor(
    page: BaseUI<object>,
    source: DrawSource,
    private readonly changed: (busy: boolean) => void = () => {},
  ) {
    page.addGevent(GEvent.LOTTERY_REFUSED, (refused) => {
      if (refused === source) this.end();
    });
    page.addGevent(GEvent.DATA_RENEWED, () => {
      if (this.busy) this.end();
    });
    page.own(() => this.end());
  }

  get busy(): boolean {
    return this.cancelTimer !== undefined;
  }

  /** Answers whether a draw may be sent now. */
  begin(): boolean {
    if (this.busy) return false;
    this.hold();
    this.cancelTimer = ClockManager.setTimeout(this.end, this, PATIENCE_MS);
    this.changed(true);
    return true;
  }

  /** The result is here, and about to be shown: in a way that presents new cards as well, or without them. */
  answered(showsNewCards = false): void {
    this.hold(showsNewCards);
    this.release();
  }

  /** Nothing came of the draw, or the player has seen what did. */
  end(): void {
    this.release();
    if (!this.isHolding) return;
    this.isHolding = false;
    drawScope.resume();
  }

  private hold(showsNewCards?: boolean): void {
    this.isHolding = true;
    drawScope.pause(showsNewCards);
  }

  private release(): void {
    if (!this.busy) return;
    this.cancelTimer?.();
    this.cancelTimer = undefined;
    this.changed(false);
  }
}
