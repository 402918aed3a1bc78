import { EquipGoodsItem } from "@/items/tips/equipment/EquipGoodsItem";

/** An equipment icon that hands no type to its tip. */
export class LegendEquipItem extends EquipGoodsItem {
  constructor() {
    super(undefined);
  }
}
