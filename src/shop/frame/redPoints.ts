/*
 * Decides when the shop calls for attention, for the single tabs and for the button that leads in.
 * Each dot pairs a check with the events after which it may turn out differently, so a check that
 * reads new state needs the matching event too. The checks call each other through RedPointUtils,
 * where the feature registers shopFrameChecks.
 */
import { App } from "@/core/App";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { GEvent } from "@/core/events/GEvent";
import type { RedDot } from "@/core/redpoint/RedDot";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { isopen } from "@/core/switches/switchTests";
import { UIConst } from "@/core/ui/UIConst";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { hubRedDot } from "@/widgets/kit/hubTabs";
import { SellType } from "../goods/rules";
import { ROUND_PACK_SWITCHES, RoundPacks, ShopSwitch } from "./protocol";

export const mysticalDot: RedDot = {
  check: () => RedPointUtils.checkShopBuyRP(SellType.Mystical, ShopSwitch.Mystical),
  events: [GEvent.MYSTICALSHOP, ...HELD_COUNT_EVENTS],
};

export const roundDot = (mastype: number): RedDot => ({
  check: () => RedPointUtils.checkRoundShopViewRed(mastype),
  events: [GEvent.GOODPACKAGE_UPDATE],
});

/** A bargain, which has its price, calls on its tab and not here. */
const frameDot: RedDot = {
  // The check is looked up on RedPointUtils when this runs and not when the module loads, because
  // registration comes later. Of what some() passes, it uses the master type alone.
  check: () => App.shop.shopLoginRed || Object.values(RoundPacks).some(RedPointUtils.checkRoundShopViewRed),
  events: [GEvent.DAY_HIDE_RED, GEvent.GOODPACKAGE_UPDATE],
};

/** The dot of the way in. */
export const shopDot = hubRedDot(UIConst.Shop, frameDot);

export const shopFrameChecks = {
  checkShopRedPoint: shopDot.check,

  /** Whether a free pack of the day, week or month waits. */
  checkRoundShopViewRed(mastype: number): boolean {
    if (!isChargingOpen() || !isopen(ROUND_PACK_SWITCHES[mastype] ?? 0, false)) return false;
    const packs = IndulgenceGiftCate.instance.getMasTypeTempByMas(mastype);
    // A price of 0 and a missing one both count as free. One free pack with a purchase left is
    // enough.
    return packs.some(({ tid, price }) => !price && App.directBuy.getGoodPackageRemainCount(mastype, tid) > 0);
  },
};
