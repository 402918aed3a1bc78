import type { GoodsAmount } from "../../goods/goodsList";
import { PopupAction } from "./PopupAction";

/** Shows goods just received in the reward box, when it is their turn. */
export class RewardBoxAction extends PopupAction<[goods: readonly GoodsAmount[]]> {
  protected override execute(): void {
    this.showPopup("RewardBoxFrame", this.paramData);
  }
}
