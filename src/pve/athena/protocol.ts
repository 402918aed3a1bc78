/** The tabs of Athena's screen, in order. */
export const AthenaTab = { Favour: 0, Weapon: 1, Clothes: 2, StarSigns: 3, Rank: 4 } as const;

/** The links to the screen, and to one of its tabs. */
export const ATHENA_JUMP = 32502;
export const athenaJump = (tab: number): number => 325_020 + tab;

export const MOST_NAME_LENGTH = 8;

/** What others are shown of her. */
export interface AthenaShown {
  /** The grade of her favour, and her power. */
  gr?: number;
  cap?: number;
  /** The steps of her gold clothes and of the star-sign skill. */
  p1?: number;
  p2?: number;
}

/** What she likes to be given. */
export const FavourGift = { Olive: 310_401_001, Lyre: 310_401_002, Crown: 310_401_003 } as const;

/** The master type of the packs that she gives for grades of her favour. */
export const STEP_GIFTS = 119;
