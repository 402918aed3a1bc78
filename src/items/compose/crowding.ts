import { App } from "@/core/App";
import type { ForgeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { BagType } from "@/core/goods/BagType";
import { GoodsUtils } from "@/core/goods/GoodsUtils";
import type { RedDot } from "@/core/redpoint/RedDot";
import { getCanSmeltingEquip } from "@/items/bag/smelting";
import { decomposableRecipes, spareCount } from "./decomposable";

const takesSpareEquipment = (recipe: ForgeTemp): boolean =>
  GoodsUtils.getNbtypeByTid(recipe.nmat) === BagType.Equipment && spareCount(recipe) > 0;

/**
 * In time the equipment bag is full of pieces that are too good for the furnace. These are the recipes that make room;
 * none while it has some.
 */
export function crowdingRecipes(): ForgeTemp[] {
  if (!App.player.isEquipBagFull() || getCanSmeltingEquip().length > 0) return [];
  return decomposableRecipes().filter(takesSpareEquipment);
}

export const crowdingDot: RedDot = { check: () => crowdingRecipes().length > 0, events: [GEvent.GOODS_UPDATE] };
