import type { GoodsAmount } from "@/core/goods/goodsList";
import { PopupAction } from "@/core/ui/actions/PopupAction";

/** Like `RewardBoxAction`, with a line of text above the goods. */
export class RewardMotBoxAction extends PopupAction<[goods: readonly GoodsAmount[], note: string]> {
  protected override execute(): void {
    this.showPopup("RewardMotBoxFrame", this.paramData);
  }
}
