import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { EquipGoodsItem } from "@/items/tips/equipment/EquipGoodsItem";
import { TipsManager } from "@/widgets/items/TipsManager";

/** A piece that another player wears. */
export class OtherEquipItem extends EquipGoodsItem {
  constructor(
    piece: GoodsInfo,
    private readonly owner: number,
  ) {
    super();
    this.data = piece;
    this.showEquipLvName();
  }

  protected override showTips(): void {
    TipsManager.instance.show(this.data, false, undefined, this.owner);
  }
}
