/*
 * Lists the recently drawn treasures in a popup, one row for each entry of App.lx.treasures. The
 * popup hands the whole array to its list when it is set up and again on LING_XIAO_DRAW, and the
 * list passes the entries on to the row renderer, which turns each into an item icon, a sentence
 * and a time. The popup sends no request itself: it shows what App.lx holds at that moment.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { DateUtil } from "@/core/utils/DateUtil";
import { column, ItemRenderer, list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { bodyText, hint, ONE_LINE, rowPlate, spacing } from "@/widgets/theme";
import type { DrawnTreasure } from "../protocol";
import { drawnWords } from "./drawnText";

const rowSkin = skin("LingXiaoDrawMsgItem", () => {
  const goodsView = goodsItem({ size: 58 });
  const descTxt = bodyText();
  const timeTxt = hint("", { ...ONE_LINE, textAlign: "left" });
  return {
    root: rowPlate(goodsView, column({ flex: 1, gap: spacing.xs }, descTxt, timeTxt)),
    parts: { goodsView, descTxt, timeTxt },
  };
});

/** Who has drawn what, and when. */
class LingXiaoDrawMsgItem extends ItemRenderer<DrawnTreasure, PartsOf<typeof rowSkin>> {
  constructor() {
    super(rowSkin);
  }

  protected override dataChanged(treasure: DrawnTreasure): void {
    const { goodsView, descTxt, timeTxt } = this.parts;
    goodsView.data = new GoodsInfo(treasure.tid, treasure.count);
    // The sentence carries colour markup, so it has to go in as rich text; drawnWords has escaped
    // the player's name by then.
    descTxt.richText = drawnWords(treasure);
    timeTxt.text = DateUtil.formatDateBySec2(treasure.time, true);
  }
}

const popSkin = skin("LingXiaoDrawPopUI", () => {
  const treasures = list({ renderer: LingXiaoDrawMsgItem, gap: spacing.xs });
  const frameGroup = popGroup("yc_5", scroller(treasures).set({ height: 560 }));
  return { root: frameGroup, parts: { frameGroup, treasures } };
});

/** The treasures that have left the treasury lately. */
export class LingXiaoDrawPopUI extends BasePopFrame<PartsOf<typeof popSkin>> {
  constructor() {
    super("LingXiaoDrawPopUI", popSkin);
  }

  protected override initData(): void {
    // Reads App.lx afresh on each call, so the event needs to carry no data and the same function
    // serves the first fill.
    const show = () => {
      this.parts.treasures.items = App.lx.treasures;
    };
    this.refreshOn([GEvent.LING_XIAO_DRAW], show);
    show();
  }
}
