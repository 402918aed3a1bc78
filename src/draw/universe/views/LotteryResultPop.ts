/*
 * Fills a pop-up with the goods of a draw and holds it back until the caller's `play` function
 * calls back. The skin contains both a single large item and a scrolling list, and `preData` shows
 * one and empties the other.
 */
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { boxUnlessShown } from "@/draw/shared/boxPrizes";
import { LotteryMsgProxy } from "@/draw/shared/LotteryMsgProxy";
import { parsePrize } from "@/draw/shared/prizes";
import type { DrawResult } from "@/draw/shared/protocol";
import { CENTER, group, type PartsOf, scroller, skin, tileList } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { GoodsItemRenderer } from "@/widgets/items/GoodsItemRenderer";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { footer, glow, primaryButton, spacing } from "@/widgets/theme";

const COLUMNS = 5;
/** From so many on the list scrolls. */
const SCROLLING = { from: 5, height: 227 };

const resultSkin = skin("LotteryResultPop", () => {
  const goodsView = goodsItem(CENTER);
  const single = group({ height: 150 }, glow({ ...CENTER, width: 220, height: 220 }), goodsView);
  const goodsList = tileList({ renderer: GoodsItemRenderer, columns: COLUMNS, gap: spacing.sm, justify: "center" });
  const listScroller = scroller({ maxHeight: SCROLLING.height }, goodsList);
  const sureBtn = primaryButton("7");
  const frameGroup = popGroup("lottery_won", { width: 500 }, single, listScroller, footer(sureBtn));
  return { root: frameGroup, parts: { frameGroup, single, goodsView, goodsList, listScroller, sureBtn } };
});

/** What a few draws have won. */
export class LotteryResultPop extends BasePopFrame<PartsOf<typeof resultSkin>> {
  constructor() {
    super("LotteryResultPop", resultSkin);
  }

  /**
   * By default one goods takes the single view and two or more take the list; passing `many`
   * overrules the count. An empty array counts as not many.
   */
  override preData(goods: readonly GoodsAmount[], many = goods.length > 1): void {
    const { single, goodsView, goodsList, listScroller } = this.parts;
    single.visible = !many;
    listScroller.visible = many;
    // With no goods, `goods[0]` is undefined and the `&&` stops there, so `GoodsInfo.of` is not
    // called.
    goodsView.data = many ? null : goods[0] && GoodsInfo.of(goods[0]);
    goodsList.items = many ? goods.map(GoodsInfo.of) : [];
  }

  protected override initEvent(): void {
    this.onTap(this.parts.sureBtn, this.__closeBtnHandler);
  }
}

/** Shows what a draw has won, once its page has played what comes first. */
export function popPrizes(result: DrawResult, play: (done: () => void) => void): LotteryResultPop {
  const pop = new LotteryResultPop();
  pop.preData(result.i.map(parsePrize));
  // Must come before `play`, which may call back at once, as `playDraw` does when the skip box is
  // ticked; the pop-up would then already be shown and reported.
  boxUnlessShown(pop, result);
  play(() => {
    pop.show();
    LotteryMsgProxy.reportShown(result);
  });
  // The caller gets the pop-up without waiting for `play`, so it may not be on show yet.
  return pop;
}
