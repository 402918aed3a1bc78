/** The master type of the packs among which the player chooses. */
export const V9_PACK_TYPE = 123;
