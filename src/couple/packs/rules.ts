/** The master type of the packs that hold what a wedding takes. */
export const MARRIAGE_PACKS = 12;
