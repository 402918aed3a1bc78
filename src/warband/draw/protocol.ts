/** Its row of the luck table. */
export const BAND_LUCK = 13;

/** Leads to the draw. */
export const VAULT_JUMP = 32_155;

/** Pays for the draws. What the band does together brings them. */
export const BAND_TOKEN = 300232121;
