/*
 * Hooks the couple's shop into the places that lead to it: the list of goods shops, a tab of the
 * exchange hub, a go-to link and a door on the couple's screen. The link and the door share one
 * `open` function, so both end on the same tab. The view itself is loaded through a lazy import.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { ExchangeTab } from "@/shop/exchange/protocol";
import { addShop } from "@/shop/goods/addShop";
import { isSoldIn } from "@/shop/goods/rules";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { coupleArt } from "../coupleArt";
import { coupleDoors } from "../frame/coupleDoors";
import { COUPLE_SWITCH } from "../model/rules";
import { COUPLE_SHOP, COUPLE_SHOP_JUMP } from "./protocol";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /**
     * Carries nothing; `addShop` below is told this name as the shop's event.
     */
    CP_SHOP_UPDATE: [];
  }
}

export default defineFeature({
  register() {
    const open = () => SwitchHelps.openExchangeShop(ExchangeTab.Couple);
    addShop(COUPLE_SHOP, { event: "CP_SHOP_UPDATE" });
    addHubTab("ExchangeShopFrame", {
      key: ExchangeTab.Couple,
      order: ExchangeTab.Couple,
      label: "couple",
      page: lazyPage("CpShopView", () => import("./views/CpShopView")),
      switchId: COUPLE_SWITCH,
    });
    addJump(COUPLE_SHOP_JUMP, open, {
      openType: COUPLE_SWITCH,
      page: "ExchangeShopFrame",
      // Tells whether this shop sells an item, by the item's template id.
      gives: (tid) => isSoldIn(COUPLE_SHOP, tid),
    });
    coupleDoors.register("shopBtn", { label: "cp_shop", picture: coupleArt("shop"), side: "left", order: 80, open });
  },
});
