/**
 * Numbers two tabs; `as const` narrows their values to 0 and 1.
 */
export const DivineTab = { Expedition: 0, Ranks: 1 } as const;
