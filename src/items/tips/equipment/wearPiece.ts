import { App } from "@/core/App";
import { BagType } from "@/core/goods/BagType";
import { GoodsMsgProxy } from "@/core/goods/GoodsMsgProxy";
import { colorEquipWearSlot } from "../tipSlots";

/** Puts a piece on, if it still lies in the equipment bag. */
export function wearPiece(id: number): void {
  const piece = App.goods.getGoodsInfoByGoodsId(id);
  if (piece?.btype !== BagType.Equipment) return;
  if (piece.isGodSuit) colorEquipWearSlot.get()?.requestWear(id);
  else GoodsMsgProxy.movieItemBatch([{ fb: piece.btype, tb: BagType.WornEquipment, id }]);
}
