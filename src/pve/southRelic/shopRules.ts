import type { FunnyCondVo } from "@/activity/model/protocol";
import { sumOf } from "@/core/utils/lists";

/** Goods of a level's shop, or its great reward. Of the condition, `value` is the level and `p3` the price. */
interface ShopTier {
  haveGet: number;
  totalGet: number;
  conditionList: readonly Partial<FunnyCondVo>[];
}

export const levelOf = ({ conditionList: [condition] }: ShopTier): number => condition?.value ?? 0;
export const isGreat = ({ conditionList: [condition] }: ShopTier): boolean => Boolean(condition?.p1);

export const ofLevel = <T extends ShopTier>(tiers: readonly T[], level: number): T[] =>
  tiers.filter((tier) => levelOf(tier) === level);

export const goodsOfLevel = <T extends ShopTier>(tiers: readonly T[], level: number): T[] =>
  ofLevel(tiers, level).filter((tier) => !isGreat(tier));

/** The purchases that count towards the great reward of a level. */
export const purchasesIn = (tiers: readonly ShopTier[], level: number): number =>
  sumOf(goodsOfLevel(tiers, level), ({ haveGet }) => haveGet);

/** Only then can the next level be opened, or the last one be filled again. */
export const isSoldOut = (tiers: readonly ShopTier[], level: number): boolean =>
  ofLevel(tiers, level).every(({ haveGet, totalGet }) => haveGet >= totalGet);

/** In spirit jade; each level costs more. */
export const unlockPrice = (unit: number, level: number): number => unit * level;
