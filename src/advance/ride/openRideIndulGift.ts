import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { isGPackCanShowByTemp } from "@/core/conditions/giftPackConditions";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { isopen } from "@/core/switches/switchTests";
import { GIFT_PACKS_SWITCH } from "@/shop/packs/rules";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The ids of the mount's gift packs, in the order in which they are offered. */
    RIDE_INDUL_GIFT: number[];
  }
}
ConfigManager.instance.define("RIDE_INDUL_GIFT", asNumbers);

/** Offers the first of the mount's gift packs that the player can still buy. */
export function openRideIndulGift(): void {
  if (!isopen(GIFT_PACKS_SWITCH)) return;
  const ids = App.config.getDataByName("RIDE_INDUL_GIFT") ?? [];
  for (const id of ids) {
    const pack = IndulgenceGiftCate.instance.getTempById(id);
    if (!pack) return;
    if (!isGPackCanShowByTemp(pack, true)) continue;
    void App.ui.showPopupByName("PushPackFrame", [pack]);
    return;
  }
  if (ids.length > 0) showTip("s28");
}
