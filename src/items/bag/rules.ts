import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumberMap } from "@/core/config/configParsers";
import type { GoodsTemp } from "@/core/config/rows";
import { Currency } from "@/core/goods/currencies";
import { GoodsSonTypeArray } from "@/core/goods/GoodsSonTypeArray";
import { GoodsMasterType, masterTypeOf, sonTypeOf } from "@/core/goods/goodsKinds";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { FIRST_SERIES_STEPS } from "@/core/player/rebirth";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** By quality, the smelting coins that a piece without a level yields. */
    SMELT_COINS: Record<number, number>;
  }
}
ConfigManager.instance.define("SMELT_COINS", asNumberMap);

export const SmeltGoods = {
  /** What making equipment and the smelting shop take. */
  coin: 100530810,
  /** Fine pieces yield one each, up to the daily limit. */
  essence: 115101001,
} as const;

/** The master type of the privilege rows whose rewards add up to the daily limit of essence. */
export const SMELT_LIMIT_PRIVILEGE = 125;
/** The master type of the privilege rows whose `p1` says, in per mille, how much more the furnace yields. */
export const SMELT_BONUS_PRIVILEGE = 129;
export const FINE_QUALITY = 5;

/** The condition that so many pieces have been smelted in all, and the line of target packs that asks for it. */
export const SMELTED_CONDITION = 30843;
export const SMELT_TARGETS = 4;
/** The camp type whose pack raises what the furnace yields. */
export const SMELT_PACK = 5;

const RARE_QUALITY = 6;
const UNSMELTABLE_QUALITY = 7;
const PROTECTED_SYSTEM = 349;
const LEVELS_PER_SHARE = 40;
const GOLD_PER_COIN = 20;
const { COLOR_EQUIP_TYPE_ARRAY, POJUNEQUIPGOODS_LIST, QISHAQUIPGOODS_LIST } = GoodsSonTypeArray;
const GOD_SUIT_PARTS = [...COLOR_EQUIP_TYPE_ARRAY, ...POJUNEQUIPGOODS_LIST, ...QISHAQUIPGOODS_LIST];

/** Whether the furnace takes such a piece from anybody at all. */
export function isSmeltable({ tid, qua, masttype }: GoodsTemp): boolean {
  if (masterTypeOf(tid) !== GoodsMasterType.Equipment || GOD_SUIT_PARTS.includes(sonTypeOf(tid))) return false;
  return qua < UNSMELTABLE_QUALITY && masttype !== PROTECTED_SYSTEM;
}

/** Whether it is offered to a player of this rebirth grade. A novice's fine pieces are kept from the furnace. */
export function isOfferedForSmelting(template: GoodsTemp, rebirth: number, isNovice: boolean): boolean {
  const { qua, resolve, step = 0 } = template;
  const isForDecomposing =
    rebirth > FIRST_SERIES_STEPS ? step > FIRST_SERIES_STEPS && qua >= RARE_QUALITY : resolve === 1;
  return isSmeltable(template) && !isForDecomposing && !(isNovice && rebirth < 1 && qua >= FINE_QUALITY);
}

/** What a piece yields besides essence. */
export function smeltYield({ qua, needgrade = 0 }: GoodsTemp): GoodsAmount[] {
  const base = ConfigManager.instance.getDataByName(ConfigConst.SMELT_COINS)?.[qua] ?? 1;
  const coins = base * (1 + Math.ceil(needgrade / LEVELS_PER_SHARE));
  return [
    { tid: SmeltGoods.coin, count: coins },
    { tid: Currency.gold, count: coins * GOLD_PER_COIN },
  ];
}
