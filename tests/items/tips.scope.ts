import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { type TipFlag, TipsManager } from "@/widgets/items/TipsManager";

/** Opens the tip of a goods as the bag does, or as a reward row does when the player has none. */
function showTipOf(tid: number, flag: TipFlag = true): void {
  const display = new GoodsInfo(tid, 1);
  const [held] = App.goods.getGoodsListByTIDAndBagType(display.templateInfo?.nbtype ?? 0, tid);
  TipsManager.instance.show(held ?? display, flag);
}

declare module "../driver/page/scope" {
  interface Scope {
    GoodsInfo: typeof GoodsInfo;
    RedPointUtils: typeof RedPointUtils;
    showTipOf: typeof showTipOf;
  }
}

export { GoodsInfo, RedPointUtils, showTipOf };
