import { App } from "@/core/App";
import { ActionType } from "@/core/ui/actions/ActionQueueBase";
import { PopupAction } from "@/core/ui/actions/PopupAction";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { firstChargePopup, isFirstChargeDue } from "./offerFirstCharge";

/** Offers the first recharge once the player is back on the main screen. */
export class FirstChargeAction extends PopupAction<[]> {
  override readonly actionType = ActionType.OnMainScreen;

  /** Queues the offer, unless it has come up since the start, or is too early or too late. */
  static queue(): void {
    const { frcharge, directBuy, aqueue } = App;
    if (frcharge.fcPopCount > 0 || directBuy.isFirstCharge || !isFirstChargeDue() || !isChargingOpen()) return;
    aqueue.addAction(FirstChargeAction);
  }

  protected override execute(): void {
    const { frcharge } = App;
    const popup = frcharge.fcPopCount === 0 ? firstChargePopup() : undefined;
    if (!popup) {
      this.overAction();
      return;
    }
    frcharge.fcPopCount = 1;
    this.showPopup(popup, []);
  }
}
