/*
 * Supplies the buy dialog with the terms of a currency shop's row and sends the order.
 */
import { App } from "@/core/App";
import { StringUtil } from "@/core/utils/StringUtil";
import { priceOf, type ShopGoods } from "../rules";
import { ShopMsgProxy } from "../ShopMsgProxy";
import { ShopUtils } from "../ShopUtils";
import { BaseBuyFrame, type BuyTerms } from "./BaseBuyFrame";

/** Buys a row of a currency shop: `App.ui.showPopup("BuyFrame", row, count)`. */
export class BuyFrame extends BaseBuyFrame<ShopGoods> {
  constructor(id = "BuyFrame") {
    super(id);
  }

  protected termsOf(sold: ShopGoods): BuyTerms {
    // Looks the row up again by its id, so that purchases made since the frame opened count; the
    // given row serves if none is found.
    const row = App.shop.getShopGoodsById(sold.id) ?? sold;
    return {
      goods: { tid: row.itemid, count: row.count },
      price: priceOf(row),
      maxCount: ShopUtils.canBuyCount(row),
      limitText: StringUtil.getLimitStrByShopInfo(row),
    };
  }

  protected shopbuy({ id }: ShopGoods): void {
    // Only the id and the number of purchases are passed on, not the price.
    ShopMsgProxy.buyShopGoods(id, this.selectCount);
  }
}
