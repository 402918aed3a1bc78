/*
 * Draws one gift in the list of the favour page, with the number held. Its data is only the item's
 * tid; the count is read from the bag at each drawing.
 */
import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { alter, FILL, group, type PartsOf, skin } from "@/engine";
import { plainItem } from "@/widgets/items/BaseItemView";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { slotHighlight } from "@/widgets/theme";

const SIDE = 86;

const costItemSkin = skin("AthenaFavorCostItem", () => {
  // The item itself takes no touches, so that a tap reaches the cell and selects it.
  const item = plainItem({ size: SIDE, isDisplayZero: true, touchEnabled: false });
  const highlight = slotHighlight({ ...FILL, visible: false });
  // The highlight is hidden until the cell enters its selected state.
  return {
    root: group({ width: SIDE, height: SIDE, touchThrough: false }, item, highlight),
    parts: { item },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

/** Something that a goddess likes to be given. */
export class AthenaFavorCostItem extends BaseItemRenderer<number, PartsOf<typeof costItemSkin>> {
  constructor() {
    super(costItemSkin);
  }

  protected override initEvent(): void {
    // The tid stays the same when the bag changes, so new data would not bring a new count.
    this.refreshOn(HELD_COUNT_EVENTS);
  }

  protected override dataChanged(tid: number): void {
    this.parts.item.data = new GoodsInfo(tid, App.goods.getCountByTId(tid));
  }
}
