import type { CardSystem } from "@/advance/shared/CardSystem";
import { UpgradeType } from "@/advance/shared/UpgradeType";
import { wingSystem } from "@/advance/wings/wingSystem";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { itemOf } from "./shared/RowBook";

/** The card systems that chapter bosses supply, and from which chapter on. */
const SUPPLIED: readonly [system: CardSystem, fromChapter: number][] = [[wingSystem, 8]];

const FOOD_PER_BOSS = 12;

/** What comes with the food, by turns. Entries for what a system lacks are empty. */
function extrasOf({ types, poolPill }: CardSystem): (number | undefined)[] {
  const card = (sonType: number) => itemOf(types.card, sonType);
  const pill = (kind: number) => itemOf(UpgradeType.Pill, kind);
  const book = (sonType: number) => types.talent && itemOf(types.talent, sonType);
  return [card(1), pill(1), card(2), book(1), card(1), poolPill, card(3), pill(2), book(2), card(2), pill(3), book(3)];
}

/** What the boss of a chapter leaves for the card systems. */
export function growthLoot(chapter: number): GoodsAmount[] {
  return SUPPLIED.filter(([, from]) => chapter >= from).flatMap(([system, from]) => {
    const extras = extrasOf(system);
    const extra = extras[(chapter - from) % extras.length];
    const food = system.types.grade ? [{ tid: itemOf(system.types.grade), count: FOOD_PER_BOSS }] : [];
    return extra ? [...food, { tid: extra, count: 1 }] : food;
  });
}
