import { StaticData } from "@/core/config/StaticData";

/** A gift: its goods, how many of them one sending takes, the favour it brings, and the goods that both friends get. */
export type GiftRow = readonly [tid: number, taken: number, favor: number, bonusTid: number, bonusCount: number];

declare module "@/core/config/StaticData" {
  interface StaticValues {
    FRIEND_GIFTS: readonly GiftRow[];
  }
}

export const FRIEND_SWITCH = 31725;
/** The go-to link to the friends, who are given presents there. */
export const FRIENDS_JUMP = 31725;
export const FRIENDS_MOST = 50;
export const GIFTS_A_DAY = 10;

/** How many conversations are kept, and how many lines of each. */
export const WINDOWS_MOST = 30;
export const LINES_MOST = 50;

export const giftOf = (goodsId: number): GiftRow | undefined =>
  StaticData.FRIEND_GIFTS.find(([tid]) => tid === goodsId);
