/*
 * Draws one cell of the grid from its goods and two flags. The flags set the glow, the tick and
 * the grey of the goods, while the light follows the selected state of the skin and needs no code
 * in the renderer.
 */
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { alter, CENTER, FILL, group, type PartsOf, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { emptySlot, glow, slotHighlight, tick } from "@/widgets/theme";

export interface DrawCell {
  goods: GoodsInfo;
  drawn: boolean;
  /** One of the grand prizes in the middle. */
  featured: boolean;
}

/**
 * FirstRechargeFrame takes half of it, 46, to centre its burst on a cell.
 */
export const CELL_SIZE = 92;

const cellSkin = skin("FirstRechargeItem", () => {
  // At 150 the glow is larger than the cell of 92 and reaches beyond its edges.
  const showImg = glow({ ...CENTER, width: 150, height: 150 });
  const item = goodsItem(CENTER);
  const haveGetImg = tick({ ...CENTER, width: 44, height: 44 });
  // Hidden by default; the selected state alone turns it on.
  const lightImg = slotHighlight({ ...FILL, visible: false });
  return {
    root: group({ width: CELL_SIZE, height: CELL_SIZE }, emptySlot(FILL), showImg, item, haveGetImg, lightImg),
    parts: { showImg, goodsItem: item, haveGetImg, lightImg },
    states: { selected: [alter(lightImg, { visible: true })] },
  };
});

/** A cell of the draw's grid. The light that runs over the grid rests on the selected one. */
export class FirstRechargeItem extends BaseItemRenderer<DrawCell, PartsOf<typeof cellSkin>> {
  constructor() {
    super(cellSkin);
  }

  /**
   * Sets each part for both values of its flag, so a renderer given another cell keeps nothing of
   * the one before.
   */
  protected override dataChanged({ goods, drawn, featured }: DrawCell): void {
    const { showImg, goodsItem, haveGetImg } = this.parts;
    showImg.visible = featured;
    goodsItem.set({ data: goods, gray: drawn });
    haveGetImg.visible = drawn;
  }
}
