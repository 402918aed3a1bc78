import { App } from "@/core/App";
import { isGPackCanShowByTemp } from "@/core/conditions/giftPackConditions";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { hide_ios_recharge, isopen } from "@/core/switches/switchTests";
import { offeredCampPacks } from "../direct/campTypes";
import { GIFT_PACKS_SWITCH, PackType } from "../packs/rules";
import { EntryKind, type InnerPushPackData, PushaPackDataFactory } from "./PushPackData";

function runningUpgradeGifts(): GiftPackTemp[] {
  const packs = IndulgenceGiftCate.instance;
  const lines = packs.getAllsontype(PackType.UpgradeGift) ?? [];
  return lines
    .flatMap((line) => packs.getTempById(App.directBuy.curUpgradeGiftId(line)) ?? [])
    .filter((pack) => isGPackCanShowByTemp(pack));
}

const create = (kind: EntryKind) => (pack: GiftPackTemp) => PushaPackDataFactory.createPushPack(kind, pack);

/** All that is offered to the player at the moment, what ends soonest in front. */
export function pushPackEntries(): InnerPushPackData[] {
  if (hide_ios_recharge()) return [];
  const zero = App.directBuy.getZeroTemp();
  const entries = zero ? [create(EntryKind.Zero)(zero)] : [];
  if (!isopen(GIFT_PACKS_SWITCH, false)) return entries;
  entries.push(
    ...App.directBuy.getPushPackList().map(create(EntryKind.Push)),
    ...runningUpgradeGifts().map(create(EntryKind.UpgradeGift)),
    ...offeredCampPacks().slice(0, 1).map(create(EntryKind.Camp)),
  );
  const end = ({ endTime }: InnerPushPackData) => endTime || Number.POSITIVE_INFINITY;
  return entries.toSorted((a, b) => (end(a) === end(b) ? 0 : end(a) - end(b)));
}
