import { App } from "@/core/App";
import { Registry } from "@/core/features/Registry";
import { BagType } from "@/core/goods/BagType";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";

export interface BagSection {
  /** The text key of its button. */
  label: string;
  /** The first one's room is what the section shows as its capacity. */
  bags: readonly [number, ...number[]];
}

/** The filters of the bag tab. A feature whose bag belongs there adds its own. */
export const bagSections = new Registry<string, BagSection>("bag sections");
bagSections.register("equipment", { label: "bag_equipment", bags: [BagType.Equipment] });
bagSections.register("props", { label: "bag_props", bags: [BagType.Props] });
bagSections.register("materials", { label: "bag_materials", bags: [BagType.Materials, BagType.Cards] });
bagSections.register("gems", { label: "bag_gems", bags: [BagType.Gems] });

export const canBeOpened = (goods: GoodsInfo): boolean => RedPointUtils.checkBoxGoodsCanUse(goods);

/** What can be used comes first and equipment last; within those, the better the earlier. */
export function goodsOf(bags: readonly number[]): GoodsInfo[] {
  return bags
    .flatMap((bag) => App.goods.getGoodsListByBagType(bag))
    .map((goods) => ({ goods, rank: rankOf(goods), quality: goods.quality }))
    .sort((a, b) => a.rank - b.rank || b.quality - a.quality || a.goods.tid - b.goods.tid || a.goods.id - b.goods.id)
    .map(({ goods }) => goods);
}

function rankOf(goods: GoodsInfo): number {
  if (goods.isEquip) return 2;
  return canBeOpened(goods) ? 0 : 1;
}
