/** The sell type of the shop that takes what draws leave. */
export const DRAW_SHOP = 33108;
export const DRAW_SHOP_JUMP = 33145;
