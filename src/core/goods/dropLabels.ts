import { TemplateManager } from "@/core/config/TemplateManager";
import { type GoodsAmount, mergeGoods } from "./goodsList";

/** One of the lines that tell of goods just received. */
export interface DropLabel extends GoodsAmount {
  name: string;
  quality: number;
}

/** A line for each goods that has a row, in the order of their arrival. */
export function dropLabels(drops: readonly GoodsAmount[]): DropLabel[] {
  return mergeGoods(drops).flatMap((goods) => {
    const template = TemplateManager.getGoodsTempsById(goods.tid);
    return template ? { ...goods, name: template.name, quality: template.qua } : [];
  });
}
