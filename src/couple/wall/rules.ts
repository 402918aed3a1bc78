import { StaticData } from "@/core/config/StaticData";

/** The token of a betrothal, which every gift is made of. */
export const BETROTHAL_TOKEN = 500700001;
/** The go-to link to the wall, where it is promised. */
export const COUPLE_WALL_JUMP = 31404;

export interface BetrothalGift {
  name: string;
  /** How many tokens it takes. Whoever brings it pays at the wedding. */
  tokens: number;
  /** What each of the two receives. */
  goods: string;
}

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** By kind. */
    BETROTHAL_GIFTS: Record<number, BetrothalGift>;
  }
}

export const giftOf = (kind: number): BetrothalGift | undefined => StaticData.BETROTHAL_GIFTS[kind];

export const LOCAL_PAGE = 6;
export const CROSS_PAGE = 4;

export const LONGEST_POST = 40;

/** The kind of chat line that carries a post. */
export const POST_SHOW = 8;
