/** The link to the zodiac. */
export const ZODIAC_JUMP = 32521;

/** What the signs are raised with: those that strike one foe, and those that strike many. */
export const ZodiacGoods = { Single: 310415209, Area: 310415211 } as const;

/** What a sign's passive skill does for its saint. */
export const SaintPassive = { BossDamage: 1, Critical: 2, Haste: 3 } as const;
