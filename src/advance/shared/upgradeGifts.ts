/** The time-limited packs that a new step brings. A growth line is named by the master type of its track. */
import { App } from "@/core/App";
import { isGPackCanShowByTemp } from "@/core/conditions/giftPackConditions";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { random } from "@/engine";
import { GIFT_PACKS_SWITCH, PackType } from "@/shop/packs/rules";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";

export const growthPacksAreOnSale = (): boolean => isopen(GIFT_PACKS_SWITCH, false) && isChargingOpen();

export function runningGift(line: number): GiftPackTemp | undefined {
  return IndulgenceGiftCate.instance.getTempById(App.directBuy.curUpgradeGiftId(line));
}

/** Unless one of the line's packs is running, starts any of them. */
export function startUpgradeGift(line: number): void {
  if (!growthPacksAreOnSale() || runningGift(line)) return;
  const next = random.pick(IndulgenceGiftCate.instance.getTempByMasAndsontype(PackType.UpgradeGift, line));
  if (next) App.directBuy.checkPackTime(next.tid);
}

/** Players of the grade that the pack names are spared the pop-up. */
export function offerUpgradeGift(line: number): void {
  const pack = runningGift(line);
  const isSpared = pack?.p3 !== undefined && App.vip.svipGrade >= pack.p3;
  if (!isSpared && growthPacksAreOnSale() && isGPackCanShowByTemp(pack)) SwitchHelps.openPushPack(pack);
}
