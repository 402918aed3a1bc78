/** The line of target packs that the gold clothes fill. */
export const CLOTHES_TARGETS = 9;
