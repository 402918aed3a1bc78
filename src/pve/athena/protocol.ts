/** The link to Athena's screen. */
export const ATHENA_JUMP = 32502;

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
