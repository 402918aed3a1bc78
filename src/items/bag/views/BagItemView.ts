/*
 * Draws one cell of the bag's grid, filled or empty. The level text, red dot and arrow are all
 * derived afresh in `dataChanged`, so a cell that is given other goods keeps no mark of the
 * earlier ones.
 */
import { App } from "@/core/App";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { group, type PartsOf, skin } from "@/engine";
import { equipLevelName } from "@/items/tips/equipment/equipLevelName";
import { plainItem } from "@/widgets/items/BaseItemView";
import { TipsManager } from "@/widgets/items/TipsManager";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { arrowUp } from "@/widgets/theme";
import { canBeOpened } from "../bagSections";

const bagItemSkin = skin("BagItemView", () => {
  const item = plainItem();
  const betterImg = arrowUp({ left: 4, top: 4, width: 20, height: 20 });
  return { root: group({ elastic: false }, item, betterImg), parts: { item, betterImg } };
});

/** A slot of the bag. Its tip offers what can be done with the goods; an arrow marks a piece worth wearing. */
export class BagItemView extends BaseItemRenderer<GoodsInfo | null, PartsOf<typeof bagItemSkin>> {
  constructor() {
    super(bagItemSkin);
  }

  protected override initEvent(): void {
    this.onTap(this, () => TipsManager.instance.show(this.data, true));
  }

  protected override dataChanged(goods: GoodsInfo | null): void {
    const { item, betterImg } = this.parts;
    // Narrowed to equipment once, so that for other goods and for an empty cell the level text
    // turns blank and the arrow is hidden.
    const piece = goods?.isEquip ? goods : undefined;
    item.data = goods;
    item.specialNumType = piece?.templateInfo ? equipLevelName(piece.templateInfo) : "";
    item.showRedPoint = goods !== null && canBeOpened(goods);
    // Being worth wearing is not enough: a part for which `whyPartClosed` gives a reason shows no
    // arrow, since the piece could not go there yet.
    betterImg.visible =
      piece !== undefined && App.goods.isWorthWearing(piece) && !App.equip.whyPartClosed(piece.sonType);
  }
}
