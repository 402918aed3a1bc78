import { App } from "@/core/App";
import { StageManager } from "@/core/StageManager";
import { ActionType } from "@/core/ui/actions/ActionQueueBase";
import { PopupAction } from "@/core/ui/actions/PopupAction";
import { TopToolsBar } from "@/mainui/bars/TopToolsBar";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { firstChargePopup, isFirstChargeDue } from "./offerFirstCharge";

/** Without a touch for so long, the player is not about to call the boss that has just beaten him. */
const QUIET_MS = 4000;

/** Offers the first recharge in a quiet moment on the main screen. */
export class FirstChargeAction extends PopupAction<[]> {
  override readonly actionType = ActionType.OnMainScreen;

  /** Queues the offer, unless it has come up since the start, or is too early or too late. */
  static queue(): void {
    const { frcharge, directBuy, aqueue } = App;
    if (frcharge.fcPopCount > 0 || directBuy.isFirstCharge || !isFirstChargeDue() || !isChargingOpen()) return;
    aqueue.addAction(FirstChargeAction);
  }

  override beforeCheck(): boolean {
    return !TopToolsBar.instance.showBattleUI && StageManager.stage.touches.restTime >= QUIET_MS;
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
