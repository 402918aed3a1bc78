/** The link to Athena's screen. */
export const ATHENA_JUMP = 32502;

export const MOST_NAME_LENGTH = 8;

/** What she likes to be given. */
export const FavourGift = { Olive: 310_401_001, Lyre: 310_401_002, Crown: 310_401_003 } as const;

/** The master type of the packs that she gives for grades of her favour. */
export const STEP_GIFTS = 119;
