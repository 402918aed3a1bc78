import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp, Param } from "@/core/config/rows";
import type { GoodsAmount } from "@/core/goods/goodsList";
import type { CampRates } from "./protocol";

declare module "@/core/config/rows" {
  interface GiftPackTemp {
    /** What lists of packs call it. */
    name?: string;
    p1?: number;
    /** The former price, shown crossed out. For the pack of a function, the chapter that the preview buttons name. */
    p2?: number;
    p3?: number;
    /** Keys of the title and advert pictures. */
    p5?: Param;
    p6?: Param;
    /** The preview key of its goods. */
    preview?: string;
    /** Rich text. */
    desc?: string;
    icon?: Param;
    /** How often it can be bought; once when absent. */
    limit?: number;
    /** When its purchases are counted afresh. */
    renews?: Renewal;
    /** A pack of the same master type that must be bought first. */
    after?: number;
    /** A timed pack is on sale for so many seconds from the start of its timer. */
    duration?: number;
    /** The goods are claimed in a step of their own. */
    claimLater?: boolean;
    /** Camp packs: what owning it adds to the camp's yield, per mille. */
    rate?: number;
  }
}

/** Half weeks begin on Wednesday and on Saturday. */
export type Renewal = "day" | "halfWeek" | "week" | "month";

/** The master types that the model itself knows. A feature names its own beside its rules. */
export const PackType = { DayShop: 28, Camp: 59, Push: 74, Vip: 79, UpgradeGift: 105, Target: 124 } as const;

/** Closes the packs that come to the player by themselves, and those of the growth screens. */
export const GIFT_PACKS_SWITCH = 381;

/** The `buytype` of a pack priced in yuan. Any other is the goods id of a currency. */
export const FOR_MONEY = 1;

export const ClaimStatus = { NotBought: 0, Claimable: 1, Claimed: 2 } as const;
export type ClaimStatus = (typeof ClaimStatus)[keyof typeof ClaimStatus];

/** Where a pack stands for the player, in the order that lists of goals show them. */
export const PackStage = { Claimable: 0, Offered: 1, Locked: 2, Done: 3 } as const;
export type PackStage = (typeof PackStage)[keyof typeof PackStage];

/** The son type of the camp packs. */
export const CAMP_LINE = 3;

/** The camp type whose pack gives each rate. */
export const CAMP_OF_RATE = { etp: 1, ptp: 2, btp: 3, gle: 7 } satisfies Required<CampRates>;

export function campPack(campType: number): GiftPackTemp | undefined {
  return IndulgenceGiftCate.instance.getTempByMasAndsontype(PackType.Camp, CAMP_LINE)[campType - 1];
}

/** What a pack costs in goods; nothing for one that is free or priced in yuan. */
export function priceInGoods({ buytype = FOR_MONEY, price = 0 }: GiftPackTemp): GoodsAmount | undefined {
  return price > 0 && buytype !== FOR_MONEY ? { tid: buytype, count: price } : undefined;
}

export function purchasesLeft({ limit = 1 }: GiftPackTemp, made: number): number {
  return Math.max(0, limit - made);
}

/** 0 for a pack that is free or priced in a currency. */
export function priceInYuan(pack: GiftPackTemp | undefined): number {
  return pack?.buytype === FOR_MONEY ? (pack.price ?? 0) : 0;
}

/**
 * Whether a timed pack may go on sale: once, or once in each period of a pack that renews. An upgrade gift comes back
 * with a further step.
 */
export const mayStartTimer = ({ mastype }: GiftPackTemp, endTime: number, now: number): boolean =>
  endTime === 0 || (mastype === PackType.UpgradeGift && endTime <= now);
