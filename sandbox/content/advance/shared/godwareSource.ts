/** Where a card that only its godware brings is found. */
export const GODWARE_SOURCE = "天宫神器";
