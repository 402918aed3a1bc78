/*
 * Decides when red dots show for random cards and gift packs. Small predicates about one pack or
 * one type are combined into checks over the card types, and `whileOpen` ties those to the
 * feature's switch. The player's cards, power and points are read from `App` at each call, so
 * nothing is kept here.
 */
import { App } from "@/core/App";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { isPackBought } from "@/shop/packs/isPackBought";
import { CARD_PACKS, RANDOM_CARD_SWITCH, SLOTS } from "./protocol";
import { cardTypes } from "./RandomCardState";

export const packsOf = (type: number): readonly GiftPackTemp[] =>
  IndulgenceGiftCate.instance.getTempByMasAndsontype(CARD_PACKS, type);

/**
 * Reaching the exact power is enough: a pack with `value1` 500 is reached at 500. Without a
 * `value1` the bar is 0.
 */
export const isPackReached = ({ sontype, value1 = 0 }: GiftPackTemp): boolean => App.rc.getCapByType(sontype) >= value1;

/**
 * Points equal to the price suffice, and a pack without a price counts as costing 0.
 */
export const canPayFor = ({ price = 0 }: GiftPackTemp): boolean => App.playerVo.point >= price;

/** The player's cards have earned him the offer, which he can take once. Only the way from their page tells of it. */
export const isPackDue = (pack: GiftPackTemp): boolean => isPackReached(pack) && canPayFor(pack) && !isPackBought(pack);

/**
 * Asks neither for power nor for points, unlike `isPackDue`. A type without packs has none left.
 */
export const hasPacksLeft = (type: number): boolean => packsOf(type).some((pack) => !isPackBought(pack));

const isReached = (type: number): boolean =>
  PrivilegeHelp.isReachByTemp(cardTypes().find(({ sonType }) => sonType === type));

/** Other cards would make the type stronger. */
const checkRandomCampRed = whileOpen(RANDOM_CARD_SWITCH, (type: number) => isReached(type) && App.rc.canImprove(type));

const checkRandComFightTogRed = whileOpen(RANDOM_CARD_SWITCH, () =>
  cardTypes().some(({ sonType }) => checkRandomCampRed(sonType)),
);

/** A type whose slots are full has cards to spare. */
const checkRandComTogRed = whileOpen(RANDOM_CARD_SWITCH, () =>
  cardTypes().some(
    ({ sonType }) => App.rc.placedIn(sonType).length === SLOTS && App.rc.spareCards(sonType).length >= 2,
  ),
);

/**
 * One due pack is enough to light the type.
 */
const checkRandComPackTogRed = whileOpen(RANDOM_CARD_SWITCH, (type: number) => packsOf(type).some(isPackDue));

export const randomCardChecks = {
  checkRandomCampRed,
  checkRandComFightTogRed,
  checkRandComTogRed,
  // The dot of the card tab covers stronger cards and spare cards to combine. Due packs are left
  // out and have `checkRandomPackEnterRed` instead.
  checkRandomEnterTogRed: () => checkRandComFightTogRed() || checkRandComTogRed(),
  checkRandComPackTogRed,
  checkRandomPackEnterRed: () => cardTypes().some(({ sonType }) => checkRandComPackTogRed(sonType)),
};

/**
 * Derived from the object, so a check added there is typed for the red point registry without a
 * second list.
 */
type RandomCardChecks = typeof randomCardChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends RandomCardChecks {}
}
