/** The packs that come to the player by themselves: which may be shown, and which is due to pop up. */
import { App } from "@/core/App";
import { isGPackCanShowByTemp } from "@/core/conditions/giftPackConditions";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { Slot } from "@/core/features/Slot";
import { isopen } from "@/core/switches/switchTests";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { GIFT_PACKS_SWITCH, PackType } from "../packs/rules";

/** The `p1` of a pack whose time is limited. The clock of an earned one is started by the feature that offers it. */
export const PushTime = { Timed: 1, Daily: 2, Earned: 3 } as const;
export const PushTrigger = { Login: 1, Chapter: 2 } as const;

/** The son type of the rebirth line, of whose tiers only the highest is ever offered. */
export const REBIRTH_LINE = 26;
/** The son types of the packs of the palace's seats, of which the first is this. */
const FIRST_SEAT_LINE = 20;
const CHAPTERS_PER_POP = 10;

/** Whether the seat of a number from 1 to 6 is being contested. */
export const contestedSeatSlot = new Slot<(seat: number) => boolean>("contested palace seats");

const allPacks = (): GiftPackTemp[] => IndulgenceGiftCate.instance.getMasTypeTempByMas(PackType.Push);
const endOf = ({ mastype, tid }: GiftPackTemp): number => App.directBuy.getGoodPackageEndTime(mastype, tid);
const hasPopped = ({ mastype, tid }: GiftPackTemp): boolean => App.directBuy.getGoodPackagePopup(mastype, tid);

/** Whether a pack is on sale from the start of its clock to its end. */
export const hasClock = ({ p1 }: GiftPackTemp): boolean => p1 === PushTime.Timed || p1 === PushTime.Earned;

function isInTime(pack: GiftPackTemp): boolean {
  return !hasClock(pack) || endOf(pack) >= Math.max(App.clock.serverSecond, 1);
}

function isSeatContested({ sontype }: GiftPackTemp): boolean {
  const isSeatPack = sontype >= FIRST_SEAT_LINE && sontype < REBIRTH_LINE;
  return !isSeatPack || contestedSeatSlot.get()?.(sontype - FIRST_SEAT_LINE + 1) === true;
}

/** Where paying is closed, a pack for money would have nothing to tap. */
const isOnOffer = (pack: GiftPackTemp): boolean =>
  isGPackCanShowByTemp(pack) && isInTime(pack) && App.directBuy.isListed(pack);

/** Once the highest tier that the player has reached is bought, the line has nothing more to offer. */
function rebirthPack(): GiftPackTemp[] {
  const highest = allPacks().findLast((pack) => pack.sontype === REBIRTH_LINE && isGPackCanShowByTemp(pack, false));
  return highest && isOnOffer(highest) ? [highest] : [];
}

/** The packs that the main screen lists. */
export function getPushPackList(): GiftPackTemp[] {
  const others = allPacks().filter((pack) => pack.sontype !== REBIRTH_LINE && isSeatContested(pack));
  return [...others.filter(isOnOffer), ...rebirthPack()];
}

/** The packs of a line, or of all, that may be shown now. */
export function getOpenPushPackList(line?: number): GiftPackTemp[] {
  if (line === REBIRTH_LINE) return rebirthPack();
  return allPacks().filter((pack) => (line === undefined || pack.sontype === line) && isOnOffer(pack));
}

const maySell = (): boolean => App.common.sendOver && isChargingOpen() && isopen(GIFT_PACKS_SWITCH, false);

/** The first daily pack, unless the player has been shown it today. */
export function getDayPushPackTemp(trigger: number): GiftPackTemp | undefined {
  if (!maySell() || App.directBuy.ispushPackOpen) return undefined;
  const isDue = trigger === PushTrigger.Login || App.playerVo.chapter % CHAPTERS_PER_POP === 0;
  const daily = isDue ? getOpenPushPackList().find(({ p1 }) => p1 === PushTime.Daily) : undefined;
  return daily && !hasPopped(daily) ? daily : undefined;
}

/** When no daily pack is due: the timed pack that ends first, once a day. */
export function getNeedShowTemp(): GiftPackTemp | undefined {
  if (!maySell()) return undefined;
  const timed = getOpenPushPackList().filter((pack) => hasClock(pack) && !hasPopped(pack));
  return timed.toSorted((a, b) => endOf(a) - endOf(b))[0];
}

/** Starts the clock of each timed pack that the player has come to. */
export function startPushTimers(): void {
  if (!maySell()) return;
  const { directBuy } = App;
  const waiting = allPacks().filter(({ p1, tid }) => p1 === PushTime.Timed && !(tid in directBuy.reqTimeDict));
  for (const { tid } of waiting) directBuy.checkPackTime(tid);
}
