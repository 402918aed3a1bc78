import { ConditionType } from "@/core/conditions/ConditionType";
import type { ConditionTest } from "@/core/conditions/rules";
import type { GoodsTemp } from "@/core/config/rows";
import { Currency } from "@/core/goods/currencies";
import { ConsumableType, sonTypeOf, TipButton } from "@/core/goods/goodsKinds";
import { type GoodsAmount, previewKeys } from "@/core/goods/goodsList";
import { DAY_SECONDS, HOUR_MINUTES } from "@/core/time/units";

/** Boxes that need nothing but to be used. */
export const OPENED_BOX_TYPES: readonly number[] = [
  ConsumableType.Box,
  ConsumableType.MysteryBox,
  ConsumableType.ConditionBox,
  ConsumableType.KeyBox,
];
/** Boxes that give one of their parts, whichever the player picks. */
export const CHOICE_BOX_TYPES: readonly number[] = [ConsumableType.ManyOpenBox, ConsumableType.ChoiceBox];

/** The `p2` of a condition box; its `p3` is the threshold. */
export const BoxCondition = {
  None: 0,
  Rebirth: 1,
  Level: 2,
  Realm: 3,
  SuperVip: 4,
  DaysPlayed: 5,
  DrawScore: 6,
  UnluckyScore: 7,
  LuckyScore: 8,
  DaysHeld: 9,
} as const;

const CONDITION_TYPES: Record<number, number> = {
  [BoxCondition.Rebirth]: ConditionType.Rebirth,
  [BoxCondition.Level]: ConditionType.Level,
  [BoxCondition.Realm]: ConditionType.Realm,
  [BoxCondition.SuperVip]: ConditionType.SuperVip,
  [BoxCondition.DrawScore]: ConditionType.DrawScore,
  [BoxCondition.UnluckyScore]: ConditionType.UnluckyScore,
  [BoxCondition.LuckyScore]: ConditionType.LuckyScore,
};

export interface BoxHolder {
  reached: ConditionTest;
  daysPlayed: number;
  /** The present server second. */
  second: number;
}

export function daysHeld(obtainedAt: number, second: number): number {
  return Math.floor((second - obtainedAt) / DAY_SECONDS);
}

export function isBoxConditionMet(box: GoodsTemp, obtainedAt: number, holder: BoxHolder): boolean {
  const { p2: condition = BoxCondition.None, p3: threshold = 0 } = box;
  if (condition === BoxCondition.None) return true;
  if (condition === BoxCondition.DaysPlayed) return holder.daysPlayed >= threshold;
  if (condition === BoxCondition.DaysHeld) return obtainedAt > 0 && daysHeld(obtainedAt, holder.second) >= threshold;
  const type = CONDITION_TYPES[condition];
  return type !== undefined && holder.reached(type, threshold);
}

/** The keys that opening so many takes; nothing for goods that need none. */
export function keyCost({ tid, p2: key = 0, p3: keysEach = 0 }: GoodsTemp, count: number): GoodsAmount | undefined {
  return sonTypeOf(tid) === ConsumableType.KeyBox ? { tid: key, count: keysEach * count } : undefined;
}

/** The parts of a box whose description and previews are lists, both separated by "|". */
export function boxParts({ desc, p9 }: GoodsTemp): { title: string; previewKey: string }[] {
  const keys = previewKeys(p9);
  return desc ? desc.split("|").map((title, index) => ({ title, previewKey: keys[index] ?? "" })) : [];
}

/** What selling so many pays; nothing for goods that are not for sale. */
export function salePrice({ p8, sellgold = 0 }: GoodsTemp, count: number): GoodsAmount | undefined {
  return p8 === TipButton.Sell ? { tid: Currency.gold, count: sellgold * count } : undefined;
}

/** What so many output pills give a player who earns `hourly` by hanging up. */
export function pillYield({ p2: minutes = 0 }: GoodsTemp, hourly: number, count: number): number {
  return Math.floor((hourly * minutes * count) / HOUR_MINUTES);
}
