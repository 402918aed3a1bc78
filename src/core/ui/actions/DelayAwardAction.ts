/*
 * Holds an award back for a time that depends on its kind, then shows it in a pop-up or simply
 * ends. The timer and the `IMMEDIATELY_EXECUTE` event both lead to `reveal`, which first cancels
 * the two, so whichever comes first wins and the other does nothing.
 */
import type { Cancel } from "@/engine";
import { DispatcherManager } from "../../events/DispatcherManager";
import { GEvent } from "../../events/GEvent";
import { ClockManager } from "../../time/ClockManager";
import { PopupAction } from "./PopupAction";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** Shows a delayed award now. */
    IMMEDIATELY_EXECUTE: [];
    /** The wait for an award is over, so the draw that caused it may run again. */
    DELAY_AWARD_SHOWN: [];
  }
}

interface AwardKind {
  delayMs(awardCount: number): number;
  popupId?: string;
}

const rewardBox = (delayMs: AwardKind["delayMs"]): AwardKind => ({ delayMs, popupId: "RewardBoxFrame" });

const UNKNOWN_KIND: AwardKind = { delayMs: () => 1000 };
/**
 * Kind 6 alone uses the number of awards: three of them wait 700 * 3 = 2100 ms.
 */
const KINDS: Record<number, AwardKind> = {
  1: rewardBox(() => 1000),
  2: { delayMs: () => 1000, popupId: "AnswerDelayPop" },
  3: rewardBox(() => 2000),
  4: rewardBox(() => 700),
  5: rewardBox(() => 500),
  6: rewardBox((awardCount) => 700 * awardCount),
};

/** Shows a reward once the animation that leads up to it has had its time. */
export class DelayAwardAction extends PopupAction<[operation: number, kind: number | undefined, awards: unknown[]]> {
  private cancelTimer: Cancel | undefined;

  /**
   * An action dropped for its age may still be waiting; without this, `reveal` would run after the
   * queue has moved on.
   */
  override dispose(): void {
    this.stopWaiting();
  }

  protected override execute(): void {
    const [operation, , awards] = this.paramData;
    if (!operation) {
      this.overAction();
      return;
    }
    this.cancelTimer = ClockManager.setTimeout(this.reveal, this, this.kind.delayMs(awards.length));
    DispatcherManager.addListener(GEvent.IMMEDIATELY_EXECUTE, this.reveal, this);
  }

  private get kind(): AwardKind {
    // A missing kind counts as 1; one that the table lacks, such as 9, waits 1000 ms and shows no
    // pop-up.
    const [, kind = 1] = this.paramData;
    return KINDS[kind] ?? UNKNOWN_KIND;
  }

  private reveal(): void {
    this.stopWaiting();
    const [, , awards] = this.paramData;
    if (this.kind.popupId) this.showPopup(this.kind.popupId, [awards]);
    else this.overAction();
    // Sent once the pop-up has been asked for, not when it is closed.
    DispatcherManager.dispatch(GEvent.DELAY_AWARD_SHOWN);
  }

  private stopWaiting(): void {
    this.cancelTimer?.();
    DispatcherManager.removeListener(GEvent.IMMEDIATELY_EXECUTE, this.reveal, this);
  }
}
