import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { GoodsSonTypeArray } from "@/core/goods/GoodsSonTypeArray";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { EquipGoodsItem } from "@/items/tips/equipment/EquipGoodsItem";
import { stoneLevelOf } from "@/items/tips/equipment/equipName";
import { TipsManager } from "@/widgets/items/TipsManager";
import { WEARING_EVENTS } from "../betterEquipment";

const SCALE = 0.9;

/** What one part wears, with a red dot while the bag holds something better. */
export class RoleEquipItem extends EquipGoodsItem {
  constructor(private readonly sonType: number) {
    super();
    this.scaleX = this.scaleY = SCALE;
  }

  protected override initData(): void {
    this.refreshOn([GEvent.EQUIP_BAG_UPDATE, GEvent.STONE_UPDATE], this.showWorn);
    bindRedPoint(this, () => App.goods.searchMoreEquip(this.sonType), WEARING_EVENTS);
    this.showWorn();
  }

  /** An empty part offers the piece that could fill it, or says that there is none. */
  protected override showTips(): void {
    if (this.data) {
      super.showTips();
      return;
    }
    const piece = App.goods.searchMoreEquip(this.sonType);
    if (piece) TipsManager.instance.show(piece, true);
    else showTip("role9");
  }

  private showWorn(): void {
    this.data = App.goods.getWornPiece(this.sonType);
    this.stoneLevel = this.data ? stoneLevelOf(this.data) : 0;
    this.showEquipLvName();
    this.showEquipDefaultByPart(GoodsSonTypeArray.EQUIP_TYPE_ARRAY.indexOf(this.sonType) + 1);
  }
}
