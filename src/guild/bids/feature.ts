/*
 * Plugs guild bidding into the game: its model, message proxy, popup, red dots, shop, two depot
 * tabs, a jump and a building in the town. The declarations add its types to the shared
 * interfaces, and register() adds the matching behaviour to the shared registries. Results of bids
 * come back through operateResults and end in tellResult, apart from the lots themselves, which
 * the proxy receives.
 */
import { showTip } from "@/core/common/notices";
import { operateResults } from "@/core/common/operateResults";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { UIConst } from "@/core/ui/UIConst";
import { addShop } from "@/shop/goods/addShop";
import { BuyType, buyTypes } from "@/widgets/buy/buyTypes";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { DepotJump, DepotSwitch, DepotTab } from "../depot/protocol";
import { GuildShop } from "../shops/protocol";
import { townTenants } from "../town/buildings";
import { FamilyBidManager } from "./FamilyBidManager";
import { FamilyBidMsgProxy } from "./FamilyBidMsgProxy";
import { BID_RESULT_KIND, BID_TOKEN, BidResult } from "./protocol";
import { bidChecks, bidsDot } from "./redPoints";
import { exchangeTerms } from "./rules";
import type { FamilyBidBuyFrame } from "./views/FamilyBidBuyFrame";

/**
 * An interface can't extend a typeof expression directly, so this alias stands between. New checks
 * in bidChecks then reach RedPointChecks without a second list.
 */
type BidChecks = typeof bidChecks;

declare module "@/core/App" {
  interface AppMembers {
    familyBid: FamilyBidManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The lots, and the player's exchanges for tokens. */
    FAMILY_BID: [];
    FAMILY_BID_SHOP: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends BidChecks {}
}
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    FamilyBidBuyFrame: FamilyBidBuyFrame;
  }
}

const OUTDATED: Readonly<Record<number, string>> = {
  [BidResult.PriceChanged]: "fmbid_7",
  [BidResult.Over]: "fmbid_8",
};

/** Whoever came too late sees the lots as they are now. */
function tellResult(result: number): void {
  const outdated = OUTDATED[result];
  // Results 3 and 4 have an entry in OUTDATED and open an alert whose confirmation asks for the
  // lots again. Result 1 gives the tip fmbid_5, and anything else, unknown numbers included,
  // fmbid_6.
  if (!outdated) showTip(result === BidResult.Placed ? "fmbid_5" : "fmbid_6");
  else Alert.show(Language.getString(outdated), { buttons: Alert.YES, confirm: FamilyBidMsgProxy.requestFmBidInfo });
}

export default defineFeature({
  models: () => ({ familyBid: FamilyBidManager.instance }),
  proxies: [FamilyBidMsgProxy],
  popups: { FamilyBidBuyFrame: () => import("./views/FamilyBidBuyFrame") },
  register() {
    addRedPointChecks(bidChecks);
    addShop(GuildShop.Bids, { event: "FAMILY_BID_SHOP" });
    operateResults.register(BID_RESULT_KIND, ({ r }) => tellResult(r));
    // FamilyBidManager.exchangeBidTid opens the number popup with this type, so the entry must be
    // registered under the same one. Its send takes the chosen count.
    buyTypes.register(BuyType.GuildBid, {
      send: FamilyBidMsgProxy.requestExcahgneFMbid,
      // The terms are read at each call, and their third number is what an exchange brings;
      // missing terms give 0.
      gain: () => ({ tid: BID_TOKEN, count: exchangeTerms()[2] ?? 0 }),
    });
    addHubTab(UIConst.FAMILYDEPOT, {
      key: DepotTab.Bids,
      order: DepotTab.Bids,
      name: "bidTab",
      label: "family_bids",
      switchId: DepotSwitch.Bids,
      page: lazyPage("FamilyBidView", () => import("./views/FamilyBidView")),
      redDot: bidsDot,
    });
    addHubTab(UIConst.FAMILYDEPOT, {
      key: DepotTab.BidShop,
      order: DepotTab.BidShop,
      name: "bidShopTab",
      label: "family_bid_shop",
      switchId: DepotSwitch.BidShop,
      page: lazyPage("FamilyBidShopView", () => import("./views/FamilyBidShopView")),
    });
    addJump(DepotJump.Bids, () => SwitchHelps.openFamilyDepot(DepotTab.Bids), { openType: DepotSwitch.Bids });
    townTenants.register("FamilyWelfareBtn", {
      open: () => SwitchHelps.openFamilyDepot(),
      dot: bidsDot,
      // The building speaks under the same check that lights its dot, so the words and the dot
      // have one condition.
      says: () => (bidChecks.checkFamilyBidRp() ? Language.getString("familybid3") : undefined),
    });
  },
});
