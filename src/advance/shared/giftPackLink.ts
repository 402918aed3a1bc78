import { isGPackCanShowByTemp } from "@/core/conditions/giftPackConditions";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { openByName } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { GIFT_PACKS_SWITCH } from "@/shop/packs/rules";
import { advanceArt } from "./advanceArt";
import type { CardSystem } from "./CardSystem";
import type { PageLink } from "./pageLinks";
import { runningGift } from "./upgradeGifts";

const GROWTH_PACKS = 74;

/** The first of the system's own packs that is on offer, or else its time-limited one. */
function offeredPack({ giftGroup, types }: CardSystem): GiftPackTemp | undefined {
  if (!isopen(GIFT_PACKS_SWITCH, false)) return undefined;
  const packs = giftGroup ? IndulgenceGiftCate.instance.getTempByMasAndsontype(GROWTH_PACKS, giftGroup) : [];
  const own = packs.find((pack) => isGPackCanShowByTemp(pack));
  return own ?? runningGift(types.grade ?? 0);
}

export const giftPackLink: PageLink = {
  page: "grade",
  label: "advance_pack",
  picture: advanceArt("pack"),
  shown: ({ system }) => offeredPack(system) !== undefined,
  open: ({ system }) => openByName("openPushPack", offeredPack(system)),
  events: [GEvent.GOODPACKAGE_UPDATE],
};
