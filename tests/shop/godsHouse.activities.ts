/*
 * Gives the gods' house activity its case: it opens through its tab of the exchange shop and has
 * nothing to claim.
 */
import { defineActivityCases } from "@tests/activity/defineActivityCases";
import { ActivityType } from "@/activity/model/ActivityType";
import { ExchangeTab } from "@/shop/exchange/protocol";

export default defineActivityCases({
  [ActivityType.GodsHouse]: {
    open: (game) => game.evaluate(({ SwitchHelps }, tab) => SwitchHelps.openExchangeShop(tab), ExchangeTab.GodsHouse),
    claim: null,
  },
});
