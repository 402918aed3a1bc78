import { App } from "@/core/App";
import { UnaskedPopupAction } from "@/core/ui/actions/UnaskedPopupAction";

/** Greets a returning player with the offline income, once no frame is open. */
export class OfflineRewardAction extends UnaskedPopupAction<[]> {
  protected override execute(): void {
    // It may have been received while this waited.
    if (App.raid.isWorthReceiving) this.showPopup("OffLineRewardPop", []);
    else this.overAction();
  }
}
