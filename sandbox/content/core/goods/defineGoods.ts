import type { GoodsTemp } from "@/core/config/rows";
import { BagType } from "@/core/goods/BagType";
import { GoodsMasterType, masterTypeOf } from "@/core/goods/goodsKinds";
import { IconManager } from "@/core/resources/IconManager";
import type { Picture } from "../../art/picture";
import { type Content, rowsBy } from "../../build/defineContent";
import { surplusOfAll } from "../../items/surplus";

/** A goods template with its picture. The bag follows from the id unless it is given. */
export interface GoodsRecipe extends Omit<GoodsTemp, "nbtype" | "icon"> {
  nbtype?: number;
  art: Picture;
  /** For goods that several things take: the smelting coins that one yields when all of those are at their top. */
  surplus?: number;
}

const HOME_BAGS: Record<number, number> = {
  [GoodsMasterType.Currency]: BagType.Counters,
  [GoodsMasterType.Equipment]: BagType.Equipment,
  [GoodsMasterType.Gem]: BagType.Gems,
  [GoodsMasterType.Consumable]: BagType.Props,
  [GoodsMasterType.Rune]: BagType.Runes,
  [GoodsMasterType.GodWillEquipment]: BagType.GodWill,
};

/**
 * The rows and the icon files of some goods. Goods that are given the very same picture share one file.
 *
 * ```ts
 * const goods = defineGoods([{ tid: 300100001, name: "灵羽", qua: 4, desc: "…", art: goodsIcon("feather") }]);
 * export default defineContent(goods, { texts });
 * ```
 */
export function defineGoods(recipes: readonly GoodsRecipe[]) {
  const icons = new Map<Picture, number>();
  const files: NonNullable<Content["files"]> = {};
  const rows = recipes.map(({ art, surplus, ...row }): GoodsTemp => {
    if (row.jumpid && Number(row.jumpid) === row.fucjumpid) {
      throw new Error(
        `"${row.name}" is said to come from where it is used alone: name another source, or write "outsrc"`,
      );
    }
    const icon = icons.get(art) ?? row.tid;
    icons.set(art, icon);
    files[IconManager.getGoodsIconURL(icon)] = art;
    const spare = surplus && { desc: `${row.desc}全部升满之后，余下的可以分解。`, resolve: 1 };
    return { nbtype: HOME_BAGS[masterTypeOf(row.tid)] ?? BagType.Materials, icon, ...row, ...spare };
  });
  const leftovers = recipes.flatMap(({ tid, surplus }) => (surplus ? surplusOfAll(tid, surplus) : []));
  return { tables: { goodstemp: rowsBy("tid", rows), forgetemp: rowsBy("id", leftovers) }, files };
}
