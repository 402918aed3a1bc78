/*
 * Connects recharging to the rest of the game: two shop tabs, the currency buttons, a jump target,
 * a helper and a gift button on the top bar. `register` hands over all of these, and the views
 * load only when they are first needed. Whether something shows is decided by the check given
 * along with it, such as `showsRecharge` for the recharge tab.
 */
import { App } from "@/core/App";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { StaticData } from "@/core/config/StaticData";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { Currency } from "@/core/goods/currencies";
import { addJump } from "@/core/links/addJump";
import { canOrder } from "@/core/player/charging";
import { LIT } from "@/core/redpoint/RedDot";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { UIConst } from "@/core/ui/UIConst";
import { addBarButton } from "@/mainui/addBarButton";
import { bindSlot } from "@/mainui/bindSlot";
import { PlatformSwitch } from "@/platform/bridge/protocol";
import { FirstChargeSwitch } from "@/shop/first/protocol";
import { ShopTab } from "@/shop/frame/protocol";
import { isChargingOpen, OutputAlert } from "@/widgets/buy/OutputAlert";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { ChargeManager } from "./ChargeManager";
import { isMiniClientGiftDue } from "./miniClientGift";
import { openRecharge } from "./openRecharge";
import { MINI_CLIENT_SWITCH, MiniClientPacks, RechargeJump } from "./protocol";
import { rechargeTiers } from "./rules";
import type { MiniClientGiftPop } from "./views/MiniClientGiftPop";
import type { RechargeFrame } from "./views/RechargeFrame";

/**
 * The type for `App.charge`; the value comes from `models` below, under the same name.
 */
declare module "@/core/App" {
  interface AppMembers {
    charge: ChargeManager;
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    /** Whether a pack for players of the mini client can be had without paying. */
    checkMiniClientChargeRP(): boolean;
  }
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openRecharge(): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    RechargeFrame: RechargeFrame;
  }
  interface Popups {
    MiniClientGiftPop: MiniClientGiftPop;
  }
}

/**
 * Decides on the recharge tab in three steps, from the strictest condition to the fallback.
 */
function showsRecharge(): boolean {
  // If not one tier can be ordered, the tab would have nothing to sell, so no switch can bring it
  // back. An empty list of tiers ends here too.
  if (!rechargeTiers().some(({ yuan }) => canOrder(yuan))) return false;
  // This switch is enough by itself: neither the chapter nor the charging switch is asked.
  if (isopen(FirstChargeSwitch.Packs, false)) return true;
  // Otherwise the player must have reached `SHOP_CH` or have `isFirstCharge` set. Below that
  // chapter and without the flag, the tab stays hidden even if the charging switch is open.
  const isKnown = App.playerVo.chapter >= StaticData.SHOP_CH || App.directBuy.isFirstCharge;
  return isKnown && isopen(PlatformSwitch.Charging, false);
}

/**
 * Serves both as the red point check of that name and as the dot of the mini client tab, so the
 * two agree. One due pack is enough, and with no packs it is false.
 */
function checkMiniClientChargeRP(): boolean {
  const packs = IndulgenceGiftCate.instance.getMasTypeTempByMas(MiniClientPacks.Sale);
  return packs.some((pack) => App.directBuy.isPackDue(pack));
}

function addShopTabs(): void {
  addHubTab(UIConst.Shop, {
    key: ShopTab.Recharge,
    order: ShopTab.Recharge,
    name: "xianYuBtn",
    label: "sevencharge1",
    title: "recharge_title",
    background: sceneryName("recharge"),
    page: lazyPage("RechargeView", () => import("./views/RechargeView")),
    shown: showsRecharge,
  });
  // Needs its switch as well as open charging, and does not go through `showsRecharge`. Its dot is
  // checked again when the packs change.
  addHubTab(UIConst.Shop, {
    key: ShopTab.MiniClient,
    order: ShopTab.MiniClient,
    name: "miniChargeBtn",
    label: "mini_client_tab",
    page: lazyPage("MiniClientChargeView", () => import("./views/MiniClientChargeView")),
    switchId: MINI_CLIENT_SWITCH,
    shown: isChargingOpen,
    redDot: { check: checkMiniClientChargeRP, events: [GEvent.GOODPACKAGE_UPDATE] },
  });
}

export default defineFeature({
  models: () => ({ charge: ChargeManager.instance }),
  frames: { RechargeFrame: () => import("./views/RechargeFrame") },
  popups: { MiniClientGiftPop: () => import("./views/MiniClientGiftPop") },
  register() {
    addRedPointChecks({ checkMiniClientChargeRP });
    addOpenHelpers({ openRecharge });
    // The jump, the helper and the point button all end in `openRecharge`; the jump alone names
    // the charging switch as its condition.
    addJump(RechargeJump, openRecharge, { openType: PlatformSwitch.Charging });
    addShopTabs();
    // Gold is not sold by the recharge window's button here: a tap shows where gold comes from,
    // while the point button goes to recharging.
    bindSlot("goldBtn", { click: () => OutputAlert.showSources(Currency.gold) });
    bindSlot("pointBtn", { click: openRecharge });
    // The switch and `isMiniClientGiftDue` decide whether the button is there. A pack update asks
    // again, so the button can come or go during play.
    addBarButton("top", {
      type: "mini_client_gift",
      switches: [MINI_CLIENT_SWITCH],
      check: isMiniClientGiftDue,
      recheckOn: [GEvent.GOODPACKAGE_UPDATE],
      click: () => void App.ui.showPopup("MiniClientGiftPop"),
      dot: LIT,
    });
  },
});
