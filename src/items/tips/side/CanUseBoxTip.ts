import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { countToOpen, openBox } from "../boxes/openBox";
import { checkBoxGoodsCanUse } from "../boxes/redPoints";
import { OPENED_BOX_TYPES } from "../rules";
import { GoodsSideTip } from "./GoodsSideTip";

/** By stack, how many boxes the player knows of and has left unopened. Only more than that are news. */
const passedOver = new WeakMap<GoodsInfo, number>();

/** Offers to open a stack of boxes. */
export class CanUseBoxTip extends GoodsSideTip {
  constructor() {
    super("CanUseBoxTip", "box_offer", "418");
  }

  static checkBoxGoodsCanUse(box: GoodsInfo): boolean {
    const known = Math.min(passedOver.get(box) ?? 0, box.count);
    passedOver.set(box, known);
    return box.count > known && OPENED_BOX_TYPES.includes(box.sonType) && checkBoxGoodsCanUse(box);
  }

  static passOver(box: GoodsInfo): void {
    passedOver.set(box, box.count);
  }

  override checkShow(): boolean {
    return this.goods !== undefined && CanUseBoxTip.checkBoxGoodsCanUse(this.goods);
  }

  protected override execute(): void {
    if (this.goods) openBox(this.goods, countToOpen(this.goods), { isPriceShown: false });
  }

  protected override removeEvent(): void {
    if (this.goods) CanUseBoxTip.passOver(this.goods);
  }
}
