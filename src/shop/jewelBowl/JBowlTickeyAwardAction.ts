import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { ClockManager } from "@/core/time/ClockManager";
import { PopupAction } from "@/core/ui/actions/PopupAction";
import type { JBowlAward } from "./protocol";

const SUSPENSE = 2000;

/** After some suspense, shows what the player's tickets have brought. */
export class JBowlTickeyAwardAction extends PopupAction<[award: JBowlAward]> {
  private stopWaiting: (() => void) | undefined;

  /** Also when the queue has dropped it: tickets must not stay blocked. */
  override dispose(): void {
    this.stopWaiting?.();
    this.endSuspense();
  }

  protected override execute(): void {
    this.stopWaiting = ClockManager.setTimeout(this.reveal, this, SUSPENSE);
  }

  private reveal(): void {
    this.showPopup("JBowlTickeyAwardPop", this.paramData);
    this.endSuspense();
  }

  private endSuspense(): void {
    if (!App.jewelbowl.isTicking) return;
    App.jewelbowl.isTicking = false;
    DispatcherManager.dispatch(GEvent.JBOWL_TICKEYINFO);
  }
}
