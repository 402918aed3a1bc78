/** The shop that takes the couple's coins. */
export const COUPLE_SHOP = 31401;
export const COUPLE_SHOP_JUMP = 31401;
