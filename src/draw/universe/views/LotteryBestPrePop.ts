/*
 * Lists the grand prizes of a lottery step by step in a popup, dims those that can no longer be
 * drawn, and states the odds below. preData receives the kind and hands one array of goods ids per
 * step to the list; each row turns its array into cells that carry their step, and each cell
 * checks itself against the current prize data. Rows and cells take the kind from
 * App.lottery.curLotteryType, which therefore has to match the kind given to preData.
 */
import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { PER_MILLE_IN_PERCENT } from "@/core/utils/shares";
import type { PrizeInfo } from "@/draw/shared/protocol";
import { column, ItemRenderer, list, type PartsOf, scroller, skin, tileList } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { type GoodsItemView, goodsItem } from "@/widgets/items/GoodsItemView";
import { heading, hint, insetPanel, spacing } from "@/widgets/theme";
import { LotteryKind } from "../protocol";
import { grandPrizes, lotteryTerms, stepOf } from "../rules";

export interface PrizeCell {
  itemId: number;
  /** The step that it belongs to. */
  step: number;
}

/** Whether a prize can no longer be drawn: its step is past, or it has been won in the present one. */
export function isDrawn({ itemId, step }: PrizeCell, info: PrizeInfo): boolean {
  // In step 3 the prizes of step 2 are gone whether won or not, those of step 3 go one by one as
  // ar_items names them, and those of step 4 are still to come.
  const current = stepOf(info);
  return current > step || (current === step && (info.ar_items?.includes(itemId) ?? false));
}

const cellSkin = skin("LotteryPreGoodsItem", () => {
  const goodsView: GoodsItemView = goodsItem();
  return { root: column(goodsView), parts: { goodsView } };
});

/** A prize of the preview, dimmed once it is out of reach. */
class LotteryPreGoodsItem extends ItemRenderer<PrizeCell, PartsOf<typeof cellSkin>> {
  override elastic = false;

  constructor() {
    super(cellSkin);
  }

  protected override dataChanged(cell: PrizeCell): void {
    const { goodsView } = this.parts;
    goodsView.data = new GoodsInfo(cell.itemId, 1);
    // Asks the model anew for each cell, since the cell itself knows its step but not its lottery.
    goodsView.gray = isDrawn(cell, App.lottery.getPrizeInfo(App.lottery.curLotteryType));
  }
}

const rowSkin = skin("LotteryBestPrePopItem", () => {
  const titleTxt = heading();
  const goodsList = tileList({ renderer: LotteryPreGoodsItem, columns: 5, gap: spacing.sm });
  return { root: insetPanel(titleTxt, goodsList), parts: { titleTxt, goodsList } };
});

/** The grand prizes of one step. */
class LotteryBestPrePopItem extends ItemRenderer<number[], PartsOf<typeof rowSkin>> {
  constructor() {
    super(rowSkin);
  }

  protected override dataChanged(prizes: number[]): void {
    // The step is simply the row's place, counted from 1. The list must therefore keep the
    // config's order and its empty steps, or titles and dimming would shift.
    const step = this.itemIndex + 1;
    const title = App.lottery.curLotteryType === LotteryKind.Universe ? "lottery05" : "lottery10";
    this.parts.titleTxt.text = Language.getString(title, step);
    this.parts.goodsList.items = prizes.map((itemId) => ({ itemId, step }));
  }
}

const popSkin = skin("LotteryBestPrePop", () => {
  const itemList = list({ renderer: LotteryBestPrePopItem, gap: spacing.sm });
  const oddsTxt = hint({ textAlign: "center" });
  const frameGroup = popGroup("lottery06", { width: 500 }, scroller({ maxHeight: 620 }, itemList), oddsTxt);
  return { root: frameGroup, parts: { frameGroup, itemList, oddsTxt } };
});

/** The grand prizes of all steps, and how likely one is. */
export class LotteryBestPrePop extends BasePopFrame<PartsOf<typeof popSkin>> {
  constructor() {
    super("LotteryBestPrePop", popSkin);
  }

  override preData(kind: LotteryKind): void {
    const { chance, guarantee } = lotteryTerms(kind);
    this.parts.itemList.items = grandPrizes(kind);
    // The chance is held in per mille and shown in percent, so 15 stands for 1.5 percent. The
    // guarantee is a number of draws and goes in unchanged.
    this.parts.oddsTxt.text = Language.getString("lottery_grand_odds", chance / PER_MILLE_IN_PERCENT, guarantee);
  }
}
