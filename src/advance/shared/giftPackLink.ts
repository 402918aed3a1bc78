import { isGPackCanShowByTemp } from "@/core/conditions/giftPackConditions";
import type { GiftPackTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { GIFT_PACKS_SWITCH } from "@/shop/packs/rules";
import { getOpenPushPackList } from "@/shop/push/pushPacks";
import { advanceArt } from "./advanceArt";
import type { CardManager } from "./CardManager";
import type { PageLink } from "./pageLinks";
import { runningGift } from "./upgradeGifts";

/** The pack of a group that is on offer at that place, or else, as the first, the time-limited one of a growth line. */
export function offeredPack(giftGroup = 0, line = 0, place = 0): GiftPackTemp | undefined {
  if (!isopen(GIFT_PACKS_SWITCH, false)) return undefined;
  const gift = place === 0 ? runningGift(line) : undefined;
  // Its time runs on after the purchase.
  return getOpenPushPackList(giftGroup)[place] ?? (isGPackCanShowByTemp(gift) ? gift : undefined);
}

/** Leads to the first pack on offer, or to the one at that place. */
export function giftPackLink(place = 0): PageLink {
  const packOf = ({ system }: CardManager) => offeredPack(system.giftGroup, system.types.grade, place);
  return {
    page: "grade",
    label: "advance_pack",
    picture: advanceArt("pack"),
    shown: (cards) => packOf(cards) !== undefined,
    open: (cards) => SwitchHelps.openPushPack(packOf(cards)),
    events: [GEvent.GOODPACKAGE_UPDATE],
  };
}
