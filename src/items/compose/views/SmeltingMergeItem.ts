/*
 * Draws one square cell of the decomposition grid: the goods with its held count, a highlight
 * while selected, and a slide-in when data arrives. A null recipe is a padding cell, which is
 * drawn without goods but takes part in the slide-in as well.
 */
import { App } from "@/core/App";
import type { ForgeTemp } from "@/core/config/rows";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { BaseItemSelectTween } from "@/core/ui/plugins/selectTweens";
import { alter, FILL, group, type PartsOf, skin } from "@/engine";
import { plainItem } from "@/widgets/items/BaseItemView";
import { slideIn } from "@/widgets/lists/slideIn";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { frameMetrics, slotHighlight } from "@/widgets/theme";

/**
 * At five columns this fills three rows. The view pads the grid to it, and the slide-in below uses
 * the same number.
 */
export const LEAST_CELLS = 15;

const mergeItemSkin = skin("SmeltingMergeItem", () => {
  const item = plainItem({ isDisplayZero: true });
  // Hidden by default; the selected state in this skin is what turns it on.
  const highlight = slotHighlight({ ...FILL, visible: false });
  const mainGroup = group(item, highlight);
  return {
    root: group({ width: frameMetrics.slotSize, height: frameMetrics.slotSize, elastic: false }, mainGroup),
    parts: { mainGroup, item },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

/** A goods that can be decomposed, with how many are held. */
export class SmeltingMergeItem extends BaseItemRenderer<ForgeTemp | null, PartsOf<typeof mergeItemSkin>> {
  constructor() {
    super(mergeItemSkin);
    new BaseItemSelectTween().registerTarget(this);
  }

  protected override dataChanged(recipe: ForgeTemp | null): void {
    // The held count is read when data is set, so a change in stock shows once the view assigns
    // the items anew.
    this.parts.item.data = recipe && new GoodsInfo(recipe.nmat, App.compose.getCountByTemp(recipe));
    slideIn(this.parts.mainGroup, this.itemIndex, { cells: LEAST_CELLS, drop: 118 });
  }
}
