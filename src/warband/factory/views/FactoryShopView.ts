/*
 * A currency shop tied to the factory's goods by its sell type.
 */
import { SellType } from "@/shop/goods/rules";
import { CurrencyShopView } from "@/shop/goods/views/CurrencyShopView";

export class FactoryShopView extends CurrencyShopView {
  constructor() {
    super("FactoryShopView", SellType.Factory);
  }
}
