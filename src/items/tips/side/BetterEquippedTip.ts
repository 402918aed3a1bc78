/*
 * Lets the offer show only while the goods is still held, is equipment and passes
 * App.goods.compareWearEquip against the worn piece; carrying it out hands the goods id to
 * wearPiece.
 */
import { App } from "@/core/App";
import { BagType } from "@/core/goods/BagType";
import { wearPiece } from "../equipment/wearPiece";
import { GoodsSideTip } from "./GoodsSideTip";

/** Offers a piece that is stronger than the one worn. */
export class BetterEquippedTip extends GoodsSideTip {
  constructor(id = "BetterEquippedTip") {
    super(id, "public202", "305");
  }

  override checkShow(): boolean {
    const piece = this.goods;
    return piece?.btype === BagType.Equipment && App.goods.compareWearEquip(piece, true);
  }

  protected override execute(): void {
    if (this.goods) wearPiece(this.goods.id);
  }
}
