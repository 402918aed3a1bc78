/** The pages of the couple's frame, by the numbers that links open them with. */
export const CpPage = { Couple: 0, Tasks: 1, Trial: 2, Pvp: 3 } as const;
