/*
 * Registers the gift packs with the app: the model that others reach as App.directBuy, the proxy
 * that feeds it, and the heartbeat check that announces when timed packs end.
 */
import { App } from "@/core/App";
import { giftPackBoughtSlot } from "@/core/conditions/giftPackConditions";
import { defineFeature } from "@/core/features/defineFeature";
import { announcePackEnds } from "./announceEnds";
import { DirectBuyManager } from "./DirectBuyManager";
import { DirectBuyMsgProxy } from "./DirectBuyMsgProxy";

declare module "@/core/App" {
  interface AppMembers {
    directBuy: DirectBuyManager;
  }
}

declare module "@/core/events/GEvent" {
  interface GameEvents {
    DIRECTBUY_INFO: [];
    /** The state of any gift pack may have changed. */
    GOODPACKAGE_UPDATE: [];
    /** The add rates of the camps have arrived. */
    CAMP_EXP_GOLD_ADD: [];
  }
}

export default defineFeature({
  models: () => ({ directBuy: DirectBuyManager.instance }),
  proxies: [DirectBuyMsgProxy],
  register() {
    // The model is asked at each call, so a condition sees purchases made after registration.
    giftPackBoughtSlot.fill((mastype, tid) => App.directBuy.getGoodPackageStatus(mastype, tid));
  },
  start: announcePackEnds,
});
