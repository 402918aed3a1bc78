/*
 * Shows one grand prize as a goods icon above a gold pill, greyed and stamped once it has been
 * won. The list item carries just the goods id and the lottery's kind; whether it is won is read
 * from App.lottery while the data is applied. A later win therefore shows when the item is given
 * its data again.
 */
import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { column, group, type PartsOf, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, goldPill, ONE_LINE, stamp } from "@/widgets/theme";
import type { LotteryKind } from "../protocol";

export interface GrandPrize {
  itemId: number;
  kind: LotteryKind;
}

const prizeSkin = skin("LotteryBestItem", () => {
  const goodsView = goodsItem({ alignSelf: "center" });
  // Has the same text for each prize, so it is left out of the parts.
  const nameTxt = caption("lottery07", { ...ONE_LINE, size: 15 });
  const getedImg = stamp("lottery_obtained", "jade", { horizontalCenter: 0, top: 10, scaleX: 0.8, scaleY: 0.8 });
  const root = group(
    { width: 104 },
    column({ horizontalCenter: 0, gap: 6 }, goodsView, goldPill({ height: 26 }, nameTxt)),
    getedImg,
  );
  return { root, parts: { goodsView, getedImg } };
});

/** A grand prize of the present step, and whether it has been won. */
export class LotteryBestItem extends BaseItemRenderer<GrandPrize, PartsOf<typeof prizeSkin>> {
  constructor() {
    super(prizeSkin);
  }

  protected override dataChanged({ itemId, kind }: GrandPrize): void {
    const { goodsView, getedImg } = this.parts;
    // Prize data without ar_items counts as nothing won yet.
    const isWon = App.lottery.getPrizeInfo(kind).ar_items?.includes(itemId) ?? false;
    goodsView.data = new GoodsInfo(itemId, 1);
    goodsView.gray = isWon;
    getedImg.visible = isWon;
  }
}
