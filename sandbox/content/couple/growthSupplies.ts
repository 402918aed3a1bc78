import type { CardSystem } from "@/advance/shared/CardSystem";
import { COUPLE_SHOP_JUMP } from "@/couple/shop/protocol";
import { SourceJump } from "@/items/tips/protocol";
import { type DropTemp, LEVELS_PER_CHAPTER } from "@/world/drops/rules";
import { substituteOf } from "../advance/shared/cardRows";
import { itemOf } from "../advance/shared/RowBook";
import { rowsBy } from "../build/defineContent";

/** Of each kill, in per mille. */
const DROP_CHANCE = { food: 30, extra: 4 } as const;

/** Where the goods of the rings and the beauties are found. */
export const FROM_ROAD_AND_SHOP = [SourceJump.Road, COUPLE_SHOP_JUMP].join();

/** What foes leave for a system from a chapter on, besides what the couple's shop sells. */
export function coupleDrops(system: CardSystem, fromChapter: number, cards: number, talents = 0) {
  const { types } = system;
  const goods = [
    ...Array.from({ length: cards }, (_, index) => itemOf(types.card, index + 1)),
    ...Array.from({ length: talents }, (_, index) => itemOf(types.talent ?? 0, index + 1)),
    substituteOf(system),
  ];
  const fromLevel = fromChapter * LEVELS_PER_CHAPTER;
  const drops: DropTemp[] = [{ id: types.card, chance: DROP_CHANCE.extra, goods, fromLevel }];
  if (types.grade) drops.push({ id: types.grade, chance: DROP_CHANCE.food, goods: [itemOf(types.grade)], fromLevel });
  return rowsBy("id", drops);
}
