import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BagType } from "@/core/goods/BagType";
import { GoodsSonTypeArray } from "@/core/goods/GoodsSonTypeArray";
import type { GoodsMove } from "@/core/goods/protocol";
import { GATE_EVENTS } from "@/core/switches/switchTests";

/** What may change the best piece of a part: the two bags, the level and the rebirth. */
export const WEARING_EVENTS = [GEvent.GOODS_UPDATE, GEvent.EQUIP_BAG_UPDATE, ...GATE_EVENTS] as const;

/** The moves that put the best wearable piece on every part that has a better one in the bag. */
export function betterEquipmentMoves(): GoodsMove[] {
  return GoodsSonTypeArray.EQUIP_TYPE_ARRAY.flatMap((part) => {
    const piece = App.goods.searchMoreEquip(part);
    return piece ? { fb: piece.btype, tb: BagType.WornEquipment, id: piece.id } : [];
  });
}
