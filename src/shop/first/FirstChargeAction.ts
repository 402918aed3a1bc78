import { App } from "@/core/App";
import { StageManager } from "@/core/StageManager";
import { UnaskedPopupAction } from "@/core/ui/actions/UnaskedPopupAction";
import { TopToolsBar } from "@/mainui/bars/TopToolsBar";
import { SceneType } from "@/world/map/rules";
import { firstChargePopup, maySuggestFirstCharge, noteOffer } from "./offerFirstCharge";

/** Without a touch for so long, the player is not about to call the boss that has just beaten him. */
const QUIET_MS = 4000;

/** Offers the first recharge in a quiet moment on the chapter map, where no fight waits for the player. */
export class FirstChargeAction extends UnaskedPopupAction<[]> {
  static queue(): void {
    if (maySuggestFirstCharge()) App.aqueue.addAction(FirstChargeAction);
  }

  override beforeCheck(): boolean {
    const isFighting = App.scene.sceneType !== SceneType.Chapter || TopToolsBar.instance.showBattleUI;
    return super.beforeCheck() && !isFighting && StageManager.stage.touches.restTime >= QUIET_MS;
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
