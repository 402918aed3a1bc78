/** The switch of each master type. */
export const XIAN_YU_SWITCHES = { 26: 256, 27: 257 } as const;
export type XianYuType = keyof typeof XIAN_YU_SWITCHES;

export const XIAN_YU_TYPES = [26, 27] as const satisfies readonly XianYuType[];

/** The `p2` of a pack that stays listed when it is bought. */
export const STAYS_LISTED = 1;
