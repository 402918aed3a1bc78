/*
 * Binds the common currency shop to SellType.FairyRoad; the base class does the rest.
 */
import { SellType } from "@/shop/goods/rules";
import { CurrencyShopView } from "@/shop/goods/views/CurrencyShopView";

/** What the road's coins buy. */
export class FairyRoadShopView extends CurrencyShopView {
  constructor() {
    super("FairyRoadShopView", SellType.FairyRoad);
  }
}
