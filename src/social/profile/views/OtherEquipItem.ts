import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { EquipGoodsItem } from "@/items/tips/equipment/EquipGoodsItem";
import { TipsManager } from "@/widgets/items/TipsManager";

/** A piece that another player wears. */
export class OtherEquipItem extends EquipGoodsItem {
  /** @param stoneLevel That of the part on which it is worn. */
  constructor(
    piece: GoodsInfo,
    private readonly owner: number,
    stoneLevel = 0,
  ) {
    super();
    this.data = piece;
    this.showEquipLvName();
    this.stoneLevel = stoneLevel;
  }

  protected override showTips(): void {
    TipsManager.instance.show(this.data, false, undefined, this.owner);
  }
}
