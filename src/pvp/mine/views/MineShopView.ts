/*
 * Sets up the shared currency shop for SellType.Mine and adds nothing else.
 */
import { SellType } from "@/shop/goods/rules";
import { CurrencyShopView } from "@/shop/goods/views/CurrencyShopView";

export class MineShopView extends CurrencyShopView {
  constructor() {
    super("MineShopView", SellType.Mine);
  }
}
