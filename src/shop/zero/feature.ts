/*
 * Plugs the packs into the game: the shared manager, the message proxy, the lazily loaded popup, a
 * red point check, an open helper and a button in the top bar. The button asks `getZeroTemp`
 * whether it has a pack to stand for, and names `ZERO_PACK` as the event to ask again on. Its
 * click goes through the helper, which tests the switch once more before the popup opens.
 */
import { App } from "@/core/App";
import { isGPackCanShowByTemp } from "@/core/conditions/giftPackConditions";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { addBarButton } from "@/mainui/addBarButton";
import { priceInGoods } from "../packs/rules";
import { ZERO_PACKS_SWITCH } from "./rules";
import type { ZeroPackPopUI } from "./views/ZeroPackPopUI";
import { ZeroPackManager } from "./ZeroPackManager";
import { ZeroPackMsgProxy } from "./ZeroPackMsgProxy";
import { getZeroTemp } from "./zeroPacks";

declare module "@/core/App" {
  interface AppMembers {
    zerop: ZeroPackManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    ZERO_PACK: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    /** Whether the player can pay for the next pack of a series: as the price comes back, that makes it a gift. */
    checkZeroBuyRed(series: number): boolean;
  }
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openZeroPack(series?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    ZeroPackPopUI: ZeroPackPopUI;
  }
}

function checkZeroBuyRed(series: number): boolean {
  // With place 1 bought and 2 not, this picks place 2. An empty series gives place 0, which finds
  // no pack.
  const next = App.zerop.getBagTempBySonAndSort(series, App.zerop.getSortBySonType(series));
  // In a series bought to the end the place falls back to the last pack, so the status test keeps
  // the point off.
  if (!next || App.zerop.getPackStatus(next.tid) || !isGPackCanShowByTemp(next)) return false;
  const price = priceInGoods(next);
  // A pack without a price in goods counts as payable.
  return !price || App.goods.checkCostEnough(price.tid, price.count);
}

function openZeroPack(series?: number): void {
  if (isopen(ZERO_PACKS_SWITCH)) void App.ui.showPopup("ZeroPackPopUI", series);
}

export default defineFeature({
  models: () => ({ zerop: ZeroPackManager.instance }),
  proxies: [ZeroPackMsgProxy],
  popups: { ZeroPackPopUI: () => import("./views/ZeroPackPopUI") },
  register() {
    addRedPointChecks({ checkZeroBuyRed });
    addOpenHelpers({ openZeroPack });
    addBarButton("top", {
      type: "zero_pack",
      switches: [ZERO_PACKS_SWITCH],
      check: getZeroTemp,
      recheckOn: [GEvent.ZERO_PACK],
      click: () => SwitchHelps.openZeroPack(),
      dot: { check: () => !App.zerop.isClick, events: [GEvent.DAY_HIDE_RED, GEvent.CLICKFLAG, GEvent.POINT_CHANGE] },
    });
  },
});
