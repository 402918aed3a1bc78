import { App } from "@/core/App";
import { StageManager } from "@/core/StageManager";
import { UnaskedPopupAction } from "@/core/ui/actions/UnaskedPopupAction";
import { firstChargePopup, maySuggestFirstCharge, noteOffer } from "./offerFirstCharge";

/** Without a touch for so long, the player is not about to call the boss that has just beaten him. */
const QUIET_MS = 4000;

/** Offers the first recharge in a quiet moment. */
export class FirstChargeAction extends UnaskedPopupAction<[]> {
  static queue(): void {
    if (maySuggestFirstCharge()) App.aqueue.addAction(FirstChargeAction);
  }

  override beforeCheck(): boolean {
    return super.beforeCheck() && StageManager.stage.touches.restTime >= QUIET_MS;
  }

  protected override execute(): void {
    const popup = maySuggestFirstCharge() ? firstChargePopup() : undefined;
    if (!popup) {
      this.overAction();
      return;
    }
    noteOffer();
    this.showPopup(popup, []);
  }
}
