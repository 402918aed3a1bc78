import type { GoodsAmount } from "@/core/goods/goodsList";
import { type DropTemp, LEVELS_PER_CHAPTER } from "@/world/drops/rules";

/** Some goods that ordinary play supplies from a chapter on. */
export interface Supply {
  fromChapter: number;
  goods: readonly number[];
  /** Of each kill on the road, in per mille. */
  chance: number;
  /** How many of one of them, by turns, a chapter's boss leaves. */
  perBoss?: number;
}

/** What the boss of a chapter leaves. */
export function suppliedByBoss(supplies: readonly Supply[], chapter: number): GoodsAmount[] {
  return supplies.flatMap(({ fromChapter, goods, perBoss }) => {
    const tid = goods[(chapter - fromChapter) % goods.length];
    return tid && perBoss && chapter >= fromChapter ? { tid, count: perBoss } : [];
  });
}

export function suppliedOnRoad(supplies: readonly Supply[], firstId: number): DropTemp[] {
  return supplies.map(({ fromChapter, goods, chance }, index) => ({
    id: firstId + index,
    chance,
    goods: [...goods],
    fromLevel: fromChapter * LEVELS_PER_CHAPTER,
  }));
}
