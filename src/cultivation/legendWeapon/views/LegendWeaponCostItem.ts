import { actOn } from "@/advance/shared/views/actOn";
import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { group, type PartsOf, skin } from "@/engine";
import { plainItem } from "@/widgets/items/BaseItemView";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { outlinedText } from "@/widgets/theme";
import { LegendWeaponMsgProxy } from "../LegendWeaponMsgProxy";
import { FeedMode } from "../protocol";

const costItemSkin = skin("LegendWeaponCostItem", () => {
  const item = plainItem({ touchEnabled: false });
  const countLab = outlinedText({ right: 6, bottom: 4, wordWrap: false });
  return { root: group({ width: 86, height: 86, touchThrough: false }, item, countLab), parts: { item, countLab } };
});

/** An item that the weapon is fed, one to a tap. */
export class LegendWeaponCostItem extends BaseItemRenderer<number, PartsOf<typeof costItemSkin>> {
  constructor() {
    super(costItemSkin);
  }

  protected override initEvent(): void {
    this.refreshOn(HELD_COUNT_EVENTS);
    this.onTap(this, () => {
      const tid = this.data ?? 0;
      actOn(App.lw.feed(tid), () => LegendWeaponMsgProxy.requestUpgrade(FeedMode.One, [tid], 1));
    });
  }

  protected override dataChanged(tid: number): void {
    this.parts.item.data = new GoodsInfo(tid);
    this.parts.countLab.text = String(App.goods.getCountByTId(tid));
  }
}
