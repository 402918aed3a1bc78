/*
 * Draws one feedable item with the number held, and feeds a single one when tapped. The list that
 * holds it supplies the template id as its data.
 */
import { actOn } from "@/advance/shared/views/actOn";
import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { group, type PartsOf, skin } from "@/engine";
import { plainItem } from "@/widgets/items/BaseItemView";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { LegendWeaponMsgProxy } from "../LegendWeaponMsgProxy";
import { FeedMode } from "../protocol";

const costItemSkin = skin("LegendWeaponCostItem", () => {
  // The inner item takes no touches, so the tap reaches this renderer, which listens on itself.
  const item = plainItem({ isDisplayZero: true, touchEnabled: false });
  return { root: group({ touchThrough: false }, item), parts: { item } };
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
      // The verdict is asked for at the moment of the tap, so it reflects the current stock. One
      // item is sent with the count 1.
      actOn(App.lw.feed(tid), () => LegendWeaponMsgProxy.requestUpgrade(FeedMode.One, [tid], 1));
    });
  }

  protected override dataChanged(tid: number): void {
    // The count is read from the bag here, because the row's data is only the id.
    this.parts.item.data = new GoodsInfo(tid, App.goods.getCountByTId(tid));
  }
}
