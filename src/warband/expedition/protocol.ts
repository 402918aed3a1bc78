/** Adds a challenge when it is used. The number tells it apart from other passes. */
export const EXPEDITION_PASS = 500402400;
export const EXPEDITION_PASS_KIND = 32101;
