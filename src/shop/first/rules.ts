import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { serverClock } from "@/core/time/ServerClock";
import { DAY_SECONDS } from "@/core/time/units";
import { type FirstChargeInfo, FirstChargePacks } from "./protocol";

/** The treasures that the first recharges win, one after another. */
export const TREASURES = [1, 2, 3, 4] as const;

/** What the packs of the first recharge ask of the player: the day since then, counted from 1. */
export const FIRST_CHARGE_DAY = 32740;
/** What those in a treasure ask: its day. */
export const treasureCondition = (treasure: number): number => FIRST_CHARGE_DAY + treasure;

const packs = IndulgenceGiftCate.instance;

export const firstChargePacks = (): readonly GiftPackTemp[] => packs.getMasTypeTempByMas(FirstChargePacks.Tiers);

export const tierPacks = (tier: number): readonly GiftPackTemp[] =>
  packs.getTempByMasAndsontype(FirstChargePacks.Tiers, tier);

export const treasurePacks = (treasure: number): readonly GiftPackTemp[] =>
  packs.getTempByMasAndsontype(FirstChargePacks.Treasures, treasure);

/** The total charge, in yuan, that wins the packs of a tier or a treasure: their first condition. */
export const chargeFor = ([first]: readonly GiftPackTemp[]): number => first?.value1 ?? Number.POSITIVE_INFINITY;

export function firstChargeDay({ paid_time: paidAt }: FirstChargeInfo): number {
  if (!paidAt) return 0;
  return (serverClock.midnightTime - serverClock.midnightOf(paidAt)) / DAY_SECONDS + 1;
}

/** The first midnight after a treasure was won begins its day 1. */
export function treasureDay(wonAt = 0): number {
  const { midnightTime } = serverClock;
  return wonAt && midnightTime >= wonAt ? Math.floor((midnightTime - wonAt) / DAY_SECONDS) + 1 : 0;
}

/** The prizes in a grid of the draws, cell by cell; none beyond the last grid. */
export const drawPrizes = (level: number): GoodsAmount[] => previewGoods(`first_draw_${level}`);

/** The four in the middle of the grid, which hold the grand prizes. */
export const FEATURED_CELLS: readonly number[] = [5, 6, 9, 10];
