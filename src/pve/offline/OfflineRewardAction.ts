import { App } from "@/core/App";
import { ActionType } from "@/core/ui/actions/ActionQueueBase";
import { PopupAction } from "@/core/ui/actions/PopupAction";

/** Greets a returning player with the offline income, once no frame is open. */
export class OfflineRewardAction extends PopupAction<[]> {
  override readonly actionType = ActionType.OnMainScreen;

  protected override execute(): void {
    // It may have been received while this waited.
    if (App.raid.isWorthReceiving) this.showPopup("OffLineRewardPop", []);
    else this.overAction();
  }
}
