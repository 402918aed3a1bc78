import { ActionType } from "@/core/ui/actions/ActionQueueBase";
import { PopupAction } from "@/core/ui/actions/PopupAction";

/** Greets a returning player with the offline income, once no frame is open. */
export class OfflineRewardAction extends PopupAction<[]> {
  override readonly actionType = ActionType.OnMainScreen;

  protected override execute(): void {
    this.showPopup("OffLineRewardPop", []);
  }
}
