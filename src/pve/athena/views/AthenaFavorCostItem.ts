import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { alter, FILL, group, type PartsOf, skin } from "@/engine";
import { plainItem } from "@/widgets/items/BaseItemView";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { outlinedText, slotHighlight } from "@/widgets/theme";

const SIDE = 86;

const costItemSkin = skin("AthenaFavorCostItem", () => {
  const item = plainItem({ size: SIDE, touchEnabled: false });
  const countLab = outlinedText({ right: 6, bottom: 4, wordWrap: false });
  const highlight = slotHighlight({ ...FILL, visible: false });
  return {
    root: group({ width: SIDE, height: SIDE, touchThrough: false }, item, countLab, highlight),
    parts: { item, countLab },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

/** Something that a goddess likes to be given. */
export class AthenaFavorCostItem extends BaseItemRenderer<number, PartsOf<typeof costItemSkin>> {
  constructor() {
    super(costItemSkin);
  }

  protected override initEvent(): void {
    this.refreshOn(HELD_COUNT_EVENTS);
  }

  protected override dataChanged(tid: number): void {
    this.parts.item.data = new GoodsInfo(tid);
    this.parts.countLab.text = String(App.goods.getCountByTId(tid));
  }
}
