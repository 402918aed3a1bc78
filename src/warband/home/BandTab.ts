/**
 * Fixed numbers for the tabs, kept as literal types.
 */
export const BandTab = { Main: 0, Hub: 1, Ranks: 2, Flags: 3 } as const;
