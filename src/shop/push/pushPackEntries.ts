/*
 * Gathers what the bar button and the list popup show. Each source yields packs or activities,
 * which `createPushPack` turns into entries of one shape, and the entries are then sorted by their
 * end. Nothing is cached, so each call reads the current state, and callers ask again on
 * `PUSH_PACK_EVENTS`.
 */
import { App } from "@/core/App";
import { isGPackCanShowByTemp } from "@/core/conditions/giftPackConditions";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { hide_ios_recharge, isopen } from "@/core/switches/switchTests";
import { offeredCampPacks } from "../direct/campTypes";
import { GIFT_PACKS_SWITCH, PackType } from "../packs/rules";
import { EntryKind, PushaPackDataFactory, type PushPackEntry, REPEATED_PASSES } from "./PushPackData";

/** After which the list may have changed. */
export const PUSH_PACK_EVENTS = [
  GEvent.GOODPACKAGE_UPDATE,
  GEvent.ZERO_PACK,
  GEvent.FU_LI_GUAN,
  GEvent.FUNNY_TEMP_UPDATE,
  GEvent.FUNNY_USER_UPDATE,
  GEvent.POINT_CHANGE,
];

function runningUpgradeGifts(): GiftPackTemp[] {
  const packs = IndulgenceGiftCate.instance;
  const lines = packs.getAllsontype(PackType.UpgradeGift) ?? [];
  // A line whose current gift has no row gives an empty array, which `flatMap` drops.
  return lines
    .flatMap((line) => packs.getTempById(App.directBuy.curUpgradeGiftId(line)) ?? [])
    .filter((pack) => isGPackCanShowByTemp(pack));
}

/** The pack that unlocks the first of the repeated passes that is shown and not bought: it stands for them all. */
function offeredPass(): GiftPackTemp[] {
  // A pass counts only while it is displayed and not active. When none is left, `type` is
  // undefined and the result is empty.
  const type = REPEATED_PASSES.find((pass) => App.flg.checkTogDisplay(pass) && !App.flg.isActive(pass));
  const pack = type && App.flg.getUpLvIndulTempByType(type);
  return pack ? [pack] : [];
}

const { createPushPack } = PushaPackDataFactory;

type PackKind = Exclude<EntryKind, typeof EntryKind.Activity>;

const entriesOf = (kind: PackKind, packs: readonly GiftPackTemp[]): PushPackEntry[] =>
  packs.filter((pack) => App.directBuy.isListed(pack)).map((pack) => createPushPack(kind, pack));

/** All that is offered to the player at the moment, what ends soonest in front. */
export function pushPackEntries(): PushPackEntry[] {
  if (hide_ios_recharge()) return [];
  const zero = App.directBuy.getZeroTemp();
  const entries = zero ? [createPushPack(EntryKind.Zero, zero)] : [];
  // With this switch closed the zero pack alone can remain, whereas `hide_ios_recharge` above
  // removes that one too.
  if (!isopen(GIFT_PACKS_SWITCH, false)) return entries;
  entries.push(
    ...entriesOf(EntryKind.Push, App.directBuy.getPushPackList()),
    ...entriesOf(EntryKind.UpgradeGift, runningUpgradeGifts()),
    ...entriesOf(EntryKind.Passes, offeredPass()),
    ...App.fpPack.getOffers().map((activity) => createPushPack(EntryKind.Activity, activity)),
    ...entriesOf(EntryKind.Camp, offeredCampPacks()).slice(0, 1),
  );
  // An `endTime` of 0 means no end and goes last: ends of 0, 500 and 300 come out as 300, 500, 0.
  const end = ({ endTime }: PushPackEntry) => endTime || Number.POSITIVE_INFINITY;
  // Infinity minus Infinity is NaN, so equal ends are caught first. They keep the order in which
  // they were pushed.
  return entries.toSorted((a, b) => (end(a) === end(b) ? 0 : end(a) - end(b)));
}
