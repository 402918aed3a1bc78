/*
 * Tells, with one check for each series of day packs, whether there is a pack to take without
 * paying.
 */
import { isGPackCanShowByTemp } from "@/core/conditions/giftPackConditions";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { isopen } from "@/core/switches/switchTests";
import { isPackBought } from "@/shop/packs/isPackBought";
import { DayPackSwitch, DayPacks } from "./protocol";

/** Whether a pack of the series can be taken without paying. */
function hasFreePack(mastype: DayPacks): boolean {
  const [big, ...others] = IndulgenceGiftCate.instance.getMasTypeTempByMas(mastype);
  if (!big || !isopen(DayPackSwitch[mastype], false) || !isGPackCanShowByTemp(big, false)) return false;
  // Once the big pack is bought, any other pack not yet had counts. Before that, only one with no
  // price or a price of 0 does.
  return others.some((pack) => !isPackBought(pack) && (isPackBought(big) || !pack.price));
}

export const dayPackChecks = {
  checkTenDayPack: () => hasFreePack(DayPacks.TenDay),
  checkFireLampLotteryPack: () => hasFreePack(DayPacks.FireLamp),
};
