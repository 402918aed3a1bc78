import { CurrencyShopView } from "@/shop/goods/views/CurrencyShopView";
import { COUPLE_SHOP } from "../protocol";

/** What couples buy for their coins. */
export class CpShopView extends CurrencyShopView {
  constructor() {
    super("CpShopView", COUPLE_SHOP);
  }
}
