import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { OPEN_END, type RankRewards } from "@/social/ranks/rankSteps";
import { type TryRules, tryRules } from "../shared/tries";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The arena's fights a day. */
    ARENA_COUNT_COND: number[];
    /** How many more can be bought in a day, and the price of one in jade. */
    ARENA_BUY: number[];
  }
}
ConfigManager.instance.define("ARENA_COUNT_COND", asNumbers);
ConfigManager.instance.define("ARENA_BUY", asNumbers);

/** The master type of the rewards for a best place. */
export const ARENA_TIERS = 83;
/** The banner above them. */
export const TIER_BANNER = 69;
export const ARENA_RANK_REWARDS: RankRewards = { ends: [1, 2, 3, 10, 30, OPEN_END], preview: 255 };
/** The preview type of what a fight gives: entry 1 for a victory, 2 for a defeat. */
export const ARENA_FIGHT_GOODS = 41;

export const fightGoods = (won: boolean): GoodsAmount[] => previewGoods(`${ARENA_FIGHT_GOODS}_${won ? 1 : 2}`);

export function arenaTries(): TryRules {
  const { instance } = ConfigManager;
  return tryRules([
    ...(instance.getDataByName("ARENA_COUNT_COND") ?? []),
    ...(instance.getDataByName("ARENA_BUY") ?? []),
  ]);
}

/** In order. */
export const arenaTiers = (): GiftPackTemp[] =>
  IndulgenceGiftCate.instance.getMasTypeTempByMas(ARENA_TIERS).toSorted((a, b) => a.sontype - b.sontype);

/** Whoever never had a place has reached none. */
export const isTierReached = ({ value1 = 0 }: GiftPackTemp, best: number): boolean => best > 0 && best <= value1;
