import type { GiftPackTemp } from "@/core/config/rows";
import { rowsBy } from "../build/defineContent";

export interface PackRecipe extends Omit<GiftPackTemp, "preview"> {
  /** A goods text. */
  goods: string;
}

/** Some gift packs, as a part of a module: `defineContent(definePacks([{ tid, mastype, sontype, goods }]))`. */
export function definePacks(recipes: readonly PackRecipe[]) {
  const previewtemp: Record<string, string> = {};
  const rows = recipes.map(({ goods, ...pack }): GiftPackTemp => {
    const preview = `pack_${pack.tid}`;
    previewtemp[preview] = goods;
    return { ...pack, preview };
  });
  return { tables: { indulgencegifttemp: rowsBy("tid", rows), previewtemp } };
}
