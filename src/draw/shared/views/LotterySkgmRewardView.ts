/*
 * Shows a list of won goods as a scrolling grid in a popup whose single button closes it. The
 * caller passes the goods to setGoodsInfo, which merges and sorts them before the grid gets them.
 */
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { type GoodsAmount, mergeGoods } from "@/core/goods/goodsList";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, scroller, skin, tileList } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { GoodsItemRenderer } from "@/widgets/items/GoodsItemRenderer";
import { footer, insetPanel, primaryButton, spacing } from "@/widgets/theme";

const COLUMNS = 5;

const rewardViewSkin = skin("LotterySkgmRewardView", () => {
  const itemList = tileList({ renderer: GoodsItemRenderer, columns: COLUMNS, gap: spacing.sm });
  const sureBtn = primaryButton("7");
  const frameGroup = popGroup(
    "lottery_won",
    { width: 500 },
    insetPanel({ padding: spacing.md }, scroller({ maxHeight: 520 }, itemList)),
    footer(sureBtn),
  );
  return { root: frameGroup, parts: { frameGroup, itemList, sureBtn } };
});

/** More prizes than there is room for as cards: added up, the best first. */
export class LotterySkgmRewardView extends BasePopFrame<PartsOf<typeof rewardViewSkin>> {
  constructor() {
    super("LotterySkgmRewardView", rewardViewSkin);
  }

  setGoodsInfo(goods: readonly GoodsAmount[] = []): void {
    const items = mergeGoods(goods).map(GoodsInfo.of);
    // Higher quality comes first and equal quality falls back to the lower tid, so two goods of
    // the same quality with tids 30 and 12 show as 12, 30.
    this.parts.itemList.items = items.sort((a, b) => b.quality - a.quality || a.tid - b.tid);
    // An empty or omitted list hides the view rather than leaving an empty frame.
    this.visible = items.length > 0;
  }

  protected override initEvent(): void {
    this.onTap(this.parts.sureBtn, this.__closeBtnHandler);
  }
}
