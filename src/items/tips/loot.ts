import { fromTables, TemplateManager } from "@/core/config/TemplateManager";
import { GoodsMasterType, masterTypeOf, pieceId, sonTypeOf } from "@/core/goods/goodsKinds";
import { parseGoodsList } from "@/core/goods/goodsList";

const loot = fromTables(() => ({
  road: new Set(TemplateManager.getRows("droptemp").flatMap(({ goods }) => goods)),
  bosses: new Set(
    TemplateManager.getRows("bosstemp").flatMap(({ reward }) => parseGoodsList(reward).map(({ tid }) => tid)),
  ),
}));

/** Every foe leaves money, and gems of whatever grade are merged from those that fall. */
const COMMON: readonly number[] = [GoodsMasterType.Currency, GoodsMasterType.Gem];

/** Pieces of higher grades are merged from those of the first. */
const isIn = (goods: ReadonlySet<number>, tid: number): boolean =>
  COMMON.includes(masterTypeOf(tid)) || goods.has(tid) || goods.has(pieceId(sonTypeOf(tid), 1));

export const fallsOnRoad = (tid: number): boolean => isIn(loot().road, tid);
export const chapterBossLeaves = (tid: number): boolean => isIn(loot().bosses, tid);
