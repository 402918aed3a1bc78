import { points } from "../shop/growthGoods";

/** For so many days with a login. The news and the week's calendar promise what the page pays. */
export const loginGift = (days: number) => points(30 * days);
