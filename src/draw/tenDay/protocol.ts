export const TEN_DAY_SWITCH = 444;
export const TEN_DAY_JUMP = 33141;
/** To the packs beside it. */
export const TEN_DAY_PACK_JUMP = 33142;
/** The pages of its screen. */
export const TenDayPage = { Draw: 0, Packs: 1 } as const;

/** Pays for one draw of the ten lanterns; ten draws take ten. */
export const TEN_DAY_TICKET = 300133140;

export const TEN_DAY_ODDS = "TEN_DAY_DRAW_PREVIEW";
