import { App } from "@/core/App";
import { PopupAction } from "@/core/ui/actions/PopupAction";

/** Shows what a given-up or lost node has brought. The server tells of it until the player has seen it. */
export class MineRewardAction extends PopupAction {
  protected override execute(): void {
    if (App.mine.rewardInfo.time) this.showPopup("MineRewardPop", []);
    else this.overAction();
  }
}
