/*
 * Draws one goods icon and compares each new amount with the last one, so that growth floats up as
 * a separate tip that removes itself.
 */
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { IconManager } from "@/core/resources/IconManager";
import { StringUtil } from "@/core/utils/StringUtil";
import { Component, group, type PartsOf, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { OffineTipView } from "./OffineTipView";

const SIZE = 64;
const TIP_PLACE = { x: 0, y: -20 };

const offineRevenueItemSkin = skin("OffineRevenueItem", () => {
  const goodsView = goodsItem({ size: SIZE });
  return { root: group({ width: SIZE, height: SIZE }, goodsView), parts: { goodsView } };
});

/** One kind of the waiting income. What it gains while it is watched rises from it. */
export class OffineRevenueItem extends Component<PartsOf<typeof offineRevenueItemSkin>> {
  private shown: GoodsAmount | undefined;

  constructor() {
    super(offineRevenueItemSkin);
  }

  showAmount(amount: GoodsAmount | undefined): void {
    // The amount is kept by reference, so callers have to pass a new object: one changed in place
    // would equal itself and show no gain.
    const before = this.shown;
    this.shown = amount;
    this.visible = amount !== undefined;
    if (!amount) return;
    const { tid, count } = amount;
    this.parts.goodsView.data = new GoodsInfo(tid, count);
    // Only growth of the same goods floats: 100 to 130 gives +30. A first amount, another `tid` or
    // a smaller count passes silently.
    if (before?.tid !== tid || count <= before.count) return;
    const gain = `+${StringUtil.formatNumber_4(count - before.count)}`;
    // The place is set first because the tip reads its own `y` as the start of its rise.
    this.addChild(new OffineTipView().set(TIP_PLACE)).setNumAndSource(gain, IconManager.getGoodsSmallIconSrc(tid));
  }
}
