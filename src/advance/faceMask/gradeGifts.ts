/** The packs that the track earns. The `p5` of a grade's row names a result and the pack that it brings. */
import { growthPacksAreOnSale } from "@/advance/shared/upgradeGifts";
import { App } from "@/core/App";
import { isGPackCanShowByTemp } from "@/core/conditions/giftPackConditions";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { numbersOf } from "../shared/rules/upgradeRows";
import { gradeRow } from "./FaceMaskTrack";

function packFor(result: number): GiftPackTemp | undefined {
  const [wanted, tid = 0] = numbersOf(gradeRow(App.facemask.getGrade())?.p5);
  return wanted === result ? IndulgenceGiftCate.instance.getTempById(tid) : undefined;
}

/** Starts the clock of the pack that a result brings, if any, and keeps it to be offered. */
export function earnGradeGift(result: number): boolean {
  const pack = packFor(result);
  if (!pack || !growthPacksAreOnSale() || !isGPackCanShowByTemp(pack)) return false;
  App.directBuy.checkPackTime(pack.tid);
  App.facemask.giftTemp = pack;
  return true;
}

export function offerGradeGift(): void {
  const { giftTemp } = App.facemask;
  App.facemask.giftTemp = undefined;
  if (isGPackCanShowByTemp(giftTemp)) SwitchHelps.openPushPack(giftTemp);
}
