/*
 * Opens the currency shop for `GuildShop.Bids` and answers a purchase with the `FamilyBidBuyFrame`
 * popup, handing it the row that was picked.
 */
import { App } from "@/core/App";
import type { ShopGoods } from "@/shop/goods/rules";
import { CurrencyShopView } from "@/shop/goods/views/CurrencyShopView";
import { GuildShop } from "../../shops/protocol";

/** What the tokens buy that were not bid. */
export class FamilyBidShopView extends CurrencyShopView {
  constructor() {
    super("FamilyBidShopView", GuildShop.Bids);
  }

  protected override buy(row: ShopGoods): void {
    void App.ui.showPopup("FamilyBidBuyFrame", row);
  }
}
