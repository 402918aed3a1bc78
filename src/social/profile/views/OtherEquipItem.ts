import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { IconManager } from "@/core/resources/IconManager";
import { EquipGoodsItem } from "@/items/tips/equipment/EquipGoodsItem";
import { iconView } from "@/widgets/items/BaseIconView";
import { TipsManager } from "@/widgets/items/TipsManager";

const LEVEL_PLACE = { left: 4, top: 4, width: 22, height: 22 };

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
    if (stoneLevel > 0) {
      this.parts.maskGroup.addChild(iconView({ ...LEVEL_PLACE, icon: IconManager.getForging(stoneLevel) }));
    }
  }

  protected override showTips(): void {
    TipsManager.instance.show(this.data, false, undefined, this.owner);
  }
}
