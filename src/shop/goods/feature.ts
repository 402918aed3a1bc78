/*
 * Sets up the currency shops: App.shop, the message proxy, the purchase popup and the red point
 * checks. It also fills a slot of the buying widgets, which can so find shop goods without
 * importing this feature.
 */
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { shopGoodsSlot } from "@/widgets/buy/OutputAlert";
import { shopChecks } from "./redPoints";
import { ShopManager } from "./ShopManager";
import { ShopMsgProxy } from "./ShopMsgProxy";
import type { BuyFrame } from "./views/BuyFrame";

type ShopChecks = typeof shopChecks;

declare module "@/core/App" {
  interface AppMembers {
    shop: ShopManager;
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends ShopChecks {}
}
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    BuyFrame: BuyFrame;
  }
}

/** Nothing for what the player can't buy there, who then hears of its other sources. */
function goodsOnSale(id: number) {
  // The id is that of a shop row, not of the goods. canBuy covers switch, SVIP grade and limit but
  // not the money, so a row the player can't afford is still returned.
  const row = App.shop.getShopGoodsById(id);
  return row && App.shop.canBuy(row) ? row : undefined;
}

export default defineFeature({
  models: () => ({ shop: ShopManager.instance }),
  proxies: [ShopMsgProxy],
  popups: { BuyFrame: () => import("./views/BuyFrame") },
  register() {
    addRedPointChecks(shopChecks);
    shopGoodsSlot.fill(goodsOnSale);
  },
});
