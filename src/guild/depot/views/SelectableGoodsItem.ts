/*
 * The common base of the cells for donating and smelting: it draws a piece with its tick and
 * passes taps on. What a tap means is left to the subclass, which gets both the goods and the
 * entry.
 */
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { group, type PartsOf, skin } from "@/engine";
import { equipGoodsItem } from "@/items/tips/equipment/EquipGoodsItem";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { tick } from "@/widgets/theme";

export interface Selectable {
  /**
   * Null in a padding cell, which is drawn empty and ignores taps.
   */
  goodsInfo: GoodsInfo | null;
  isSelect: boolean;
}

const SIDE = 72;

const donateItemSkin = skin("FDepotDonateItem", () => {
  const item = equipGoodsItem({ size: SIDE, touchEnabled: false });
  const selectImg = tick({ right: 4, top: 4 });
  return { root: group({ elastic: false, touchThrough: false }, item, selectImg), parts: { item, selectImg } };
});

/** A piece that a tap chooses or lets go. */
export abstract class SelectableGoodsItem extends BaseItemRenderer<Selectable, PartsOf<typeof donateItemSkin>> {
  constructor() {
    super(donateItemSkin);
  }

  protected override initEvent(): void {
    this.onTap(this, () => {
      if (this.data?.goodsInfo) this.toggle(this.data.goodsInfo, this.data);
    });
  }

  protected override dataChanged({ goodsInfo, isSelect }: Selectable): void {
    this.parts.item.set({ data: goodsInfo ?? undefined }).showEquipLvName();
    this.parts.selectImg.visible = isSelect;
  }

  /**
   * The base does not touch the entry after a tap: the subclass sets isSelect, and redraws to make
   * the tick follow.
   */
  protected abstract toggle(goods: GoodsInfo, entry: Selectable): void;
}
