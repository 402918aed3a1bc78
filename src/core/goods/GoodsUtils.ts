import type { GoodsTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { SHIKIGAMI_CARDS } from "../config/cardTypes";
import { GoodsMasterType, masterTypeOf } from "./goodsKinds";
import type { GoodsAmount } from "./goodsList";

const SHAN_HAI_CARDS = 247;
const SHARD_MARK = 2;

export class GoodsUtils {
  static isShikigamiChip(template: GoodsTemp | undefined): boolean {
    if (!template || masterTypeOf(template.tid) !== GoodsMasterType.Material) return false;
    return (
      (template.masttype === SHIKIGAMI_CARDS && template.p8 === SHARD_MARK) || template.masttype === SHAN_HAI_CARDS
    );
  }

  /** The bag in which a goods is held; 0 for an unknown id. */
  static getNbtypeByTid(tid: number): number {
    return TemplateManager.getGoodsTempsById(tid)?.nbtype ?? 0;
  }

  /** Merges records of one id into the first of them, which is changed in place. */
  static combineGoodsInfo<Goods extends GoodsAmount>(records: readonly Goods[]): Goods[] {
    const firsts = new Map<number, Goods>();
    for (const record of records) {
      const first = firsts.get(record.tid);
      if (first) first.count += record.count;
      else firsts.set(record.tid, record);
    }
    return [...firsts.values()];
  }
}
