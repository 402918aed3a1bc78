/*
 * Registers the exchange shop: its frame, six shops with their update events, the go-to links, the
 * opening helpers and a button in the top bar. The ways in meet in `openExchangeShop`, which opens
 * the frame if `hasTabs` finds a page for it. Links and helpers differ just in the tab, and for
 * the growth page the shop, that they pass along.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { addBarButton } from "@/mainui/addBarButton";
import { hubTabs } from "@/widgets/kit/hubTabs";
import { presentTabs } from "@/widgets/kit/tabRules";
import { addShop } from "../goods/addShop";
import { isSoldIn, SellType } from "../goods/rules";
import { ExchangeJump, ExchangeSwitch, ExchangeTab, GrowthShop } from "./protocol";
import { exchangeDot } from "./redPoints";
import type { ExchangeShopFrame } from "./views/ExchangeShopFrame";

declare module "@/core/events/GEvent" {
  // The names are passed as plain strings to `addShop` below, so the two have to agree. These six
  // carry no data.
  interface GameEvents {
    SMELTING_SHOP: [];
    SOUL_STONE_SHOP: [];
    ZHI_ZUN_SHOP: [];
    RIDE_SHOP: [];
    BLADE_SHOP: [];
    TRUMP_SHOP: [];
    /** Which of its shops the exchange page for mounts, blades and talismans shows: 13, 14 or 15. */
    TITLE_CHANGE: [shop: number];
  }
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openExchangeShop(tab?: number, shop?: number): void;
    openSmeltingShop(): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    ExchangeShopFrame: ExchangeShopFrame;
  }
}

/** Whether the frame has a page to show. The smelting shop is the first to open. */
function hasTabs(withTip: boolean): boolean {
  // Asks silently first, so that no tip appears while another page could open. The tabs that other
  // features add have switches of their own and are looked up in the hub. The last test is reached
  // when nothing is open, and is there for its tip.
  const isAnyOpen = Object.values(ExchangeSwitch).some((switchId) => isopen(switchId, false));
  return isAnyOpen || presentTabs(hubTabs("ExchangeShopFrame")).length > 0 || isopen(ExchangeSwitch.Smelting, withTip);
}

const openExchangeShop = openHelper({
  screen: "ExchangeShopFrame",
  allows: () => hasTabs(true),
  // The shop is left out when there is none, so the frame gets a list of one. The shop numbers are
  // 13 to 15, so the truth test loses no real shop.
  params: (tab, shop) => (shop ? [tab, shop] : [tab]),
});

function addLinks(): void {
  // One name looks up the jump, the switch and the sell type, so an entry has to be called the
  // same in the three tables. "Ride" gives jump 2712 and switch 298, and opens tab 5 with shop 13.
  const link = (name: keyof typeof ExchangeJump, tab: number, shop?: number) =>
    addJump(ExchangeJump[name], () => openExchangeShop(tab, shop), {
      openType: ExchangeSwitch[name],
      // Lets a link answer for the goods that its shop sells.
      gives: (tid) => isSoldIn(SellType[name], tid),
    });
  link("Smelting", ExchangeTab.Smelting);
  link("Ride", ExchangeTab.Growth, GrowthShop.Ride);
  link("Blade", ExchangeTab.Growth, GrowthShop.Blade);
  link("Talisman", ExchangeTab.Growth, GrowthShop.Talisman);
  link("SoulStone", ExchangeTab.SoulStone);
  link("Supreme", ExchangeTab.Supreme);
}

export default defineFeature({
  frames: { ExchangeShopFrame: () => import("./views/ExchangeShopFrame") },
  register() {
    addShop(SellType.Smelting, { event: "SMELTING_SHOP" });
    addShop(SellType.SoulStone, { event: "SOUL_STONE_SHOP" });
    addShop(SellType.Supreme, { event: "ZHI_ZUN_SHOP" });
    addShop(SellType.Ride, { event: "RIDE_SHOP" });
    addShop(SellType.Blade, { event: "BLADE_SHOP" });
    addShop(SellType.Talisman, { event: "TRUMP_SHOP" });
    addOpenHelpers({ openExchangeShop, openSmeltingShop: () => openExchangeShop(ExchangeTab.Smelting) });
    addLinks();
    addBarButton("top", {
      type: "exchangeShop",
      // The bar asks unprompted, so no tip may appear; opening the shop asks with one.
      check: () => hasTabs(false),
      click: () => openExchangeShop(),
      dot: exchangeDot,
    });
  },
});
