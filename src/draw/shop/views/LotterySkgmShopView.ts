import { CurrencyShopView } from "@/shop/goods/views/CurrencyShopView";
import { DRAW_SHOP } from "../protocol";

/** Sells companions and tickets for what every draw leaves. */
export class LotterySkgmShopView extends CurrencyShopView {
  constructor() {
    super("LotterySkgmShopView", DRAW_SHOP);
  }
}
