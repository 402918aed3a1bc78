/*
 * Hooks the two direct-buy popups into the game: one for camp pets, one for the gifts of
 * activities. `register` adds their red-dot checks, the helper that opens the camp popup and a
 * button in the top bar for the gifts. The declarations ahead of it give the shared registries the
 * types of what is added, so names have to match on both sides.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers } from "@/core/switches/SwitchHelps";
import { addBarButton } from "@/mainui/addBarButton";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { directBuyRed } from "./campPets";
import type { DirectBuyCampMultyPop } from "./views/DirectBuyCampMultyPop";
import type { DirectBuyGiftPop } from "./views/DirectBuyGiftPop";

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    /** Whether the pet of a camp type is there for the taking. */
    directBuyRed(campType: number): boolean;
    /**
     * Whether at least one of the gifts on offer has a bag to receive.
     */
    checkDirectbuyGiftRP(): boolean;
  }
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** Offers the packs of these camp types, over whatever screen is open. */
    openDBCamp(campTypes: number | readonly number[]): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    DirectBuyCampMultyPop: DirectBuyCampMultyPop;
    DirectBuyGiftPop: DirectBuyGiftPop;
  }
}

const OFFERS_CHANGE = [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE];
/**
 * A function and not a stored list, so that check, dot and icon each see the offers of the moment.
 */
const giftOffers = () => App.funny.getDirectBuyGiftFunny();
const checkDirectbuyGiftRP = () => giftOffers().some(({ hasReceiveBag }) => hasReceiveBag);

export default defineFeature({
  popups: {
    // Loaded on demand. The views are otherwise imported as types alone, which keeps their code
    // out of this module.
    DirectBuyCampMultyPop: () => import("./views/DirectBuyCampMultyPop"),
    DirectBuyGiftPop: () => import("./views/DirectBuyGiftPop"),
  },
  register() {
    addRedPointChecks({ directBuyRed, checkDirectbuyGiftRP });
    // `flat` lets one type and a list go the same way: 3 becomes [3], and [1, 2] stays [1, 2].
    addOpenHelpers({ openDBCamp: (campTypes) => void App.ui.showPopup("DirectBuyCampMultyPop", [campTypes].flat()) });
    addBarButton("top", {
      type: "direct_buy_gift",
      check: () => isChargingOpen() && giftOffers().length > 0,
      recheckOn: OFFERS_CHANGE,
      click: () => void App.ui.showPopup("DirectBuyGiftPop"),
      dot: {
        check: checkDirectbuyGiftRP,
        events: [...OFFERS_CHANGE, GEvent.CLICKFLAG],
      },
      // The first offer lends its picture. An empty name counts as none.
      icon: () => giftOffers()[0]?.backname || undefined,
      events: OFFERS_CHANGE,
    });
  },
});
