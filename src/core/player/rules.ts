import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";
import type { UpgradeTemp } from "@/core/config/rows";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { BagType, HELD_NEW_GOD_SUIT_BAGS } from "@/core/goods/BagType";
import { Currency } from "@/core/goods/currencies";
import type { GoodsAmount } from "@/core/goods/goodsList";
import type { PlayerRecord } from "./PlayerRecord";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The goods id of the rename card, and the price in premium currency without one. */
    CHANGE_NAME_CON: number[];
  }
}
ConfigManager.instance.define("CHANGE_NAME_CON", asNumbers);

/** Where the upgrade table keeps the player's levels. */
export const LEVEL_TRACK = { masType: 30101, sonType: 1 } as const;

export function levelRow(level: number): UpgradeTemp | undefined {
  return UpgradeTempCate.getTempByParams(LEVEL_TRACK.masType, LEVEL_TRACK.sonType, level);
}

/** The total experience at which a level begins; nothing beyond the top level. */
export function experienceForLevel(level: number): number | undefined {
  return levelRow(level)?.needgp;
}

/** Whether there is a further level. After the last one, experience is of no use. */
export const canLevelUp = (level: number): boolean => experienceForLevel(level + 1) !== undefined;

export function levelForExperience(experience: number): number {
  let level = 1;
  while (experience >= (experienceForLevel(level + 1) ?? Number.POSITIVE_INFINITY)) level++;
  return level;
}

/** A rename takes a card from a player who holds one, and premium currency otherwise. */
export function renameCost(countOf: (tid: number) => number): GoodsAmount {
  const [card = 0, price = 0] = ConfigManager.instance.getDataByName(ConfigConst.CHANGE_NAME_CON) ?? [];
  return countOf(card) > 0 ? { tid: card, count: 1 } : { tid: Currency.point, count: price };
}

const DEFAULT_BAG_SIZE = 100;
const SOUL_BODY_BAG_SIZE = 500;
const SET_BAG_SIZE = 200;
const SET_BAGS: readonly number[] = [...HELD_NEW_GOD_SUIT_BAGS, BagType.HeldRandomCards];

type BagSizes = Pick<PlayerRecord, Extract<keyof PlayerRecord, `${string}BagSize`>>;

/** How many stacks a bag holds. */
export function bagCapacity(player: BagSizes, bag: number): number {
  const sizes: Record<number, number> = {
    [BagType.Counters]: Number.POSITIVE_INFINITY,
    [BagType.Equipment]: player.equipBagSize,
    [BagType.Materials]: player.materialBagSize,
    [BagType.Cards]: player.cardBagSize,
    [BagType.Props]: player.propBagSize,
    [BagType.GodWill]: player.shikigamiBagSize,
    [BagType.Runes]: player.runeBagSize,
    [BagType.Gems]: player.gemBagSize,
    [BagType.SoulRings]: player.soulBagSize,
    [BagType.SoulBody]: SOUL_BODY_BAG_SIZE,
  };
  return sizes[bag] ?? (SET_BAGS.includes(bag) ? SET_BAG_SIZE : DEFAULT_BAG_SIZE);
}
