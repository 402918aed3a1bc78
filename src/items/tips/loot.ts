import { App } from "@/core/App";
import { fromTables, TemplateManager } from "@/core/config/TemplateManager";
import { GoodsMasterType, masterTypeOf, pieceId, sonTypeOf } from "@/core/goods/goodsKinds";
import { parseGoodsList } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { firstChapterOf } from "@/world/drops/rules";

const loot = fromTables(() => ({
  road: roadChapters(),
  bosses: new Set(
    TemplateManager.getRows("bosstemp").flatMap(({ reward }) => parseGoodsList(reward).map(({ tid }) => tid)),
  ),
}));

/** The chapter from which each of the road's finds falls. */
function roadChapters(): ReadonlyMap<number, number> {
  const chapters = new Map<number, number>();
  for (const drop of TemplateManager.getRows("droptemp")) {
    for (const tid of drop.goods) chapters.set(tid, Math.min(firstChapterOf(drop), chapters.get(tid) ?? Infinity));
  }
  return chapters;
}

/** Every foe leaves money, and gems of whatever grade are merged from those that fall. */
const COMMON: readonly number[] = [GoodsMasterType.Currency, GoodsMasterType.Gem];

/** Pieces of higher grades are merged from those of the first. */
const firstGradeOf = (tid: number): number => pieceId(sonTypeOf(tid), 1);

const isIn = (goods: Pick<ReadonlySet<number>, "has">, tid: number): boolean =>
  COMMON.includes(masterTypeOf(tid)) || goods.has(tid) || goods.has(firstGradeOf(tid));

export const fallsOnRoad = (tid: number): boolean => isIn(loot().road, tid);
export const chapterBossLeaves = (tid: number): boolean => isIn(loot().bosses, tid);

/** Says from which chapter the road has some goods, while that is still ahead. */
export function roadAwaits(tid: number): string | undefined {
  const { road } = loot();
  const chapter = road.get(tid) ?? road.get(firstGradeOf(tid)) ?? 0;
  return App.playerVo.chapter < chapter ? Language.getString("public044", chapter) : undefined;
}
