/*
 * Works out when the red dots for runes are lit. The predicates read App.rune, App.goods and
 * App.player afresh on each call and store nothing, so an answer holds until one of RUNE_EVENTS
 * calls for a new one. The entries of tabChecks serve the tabs of the rune window, runeDot joins
 * them all behind the feature switch, and runeChecks hands out the finer tests on single runes.
 */
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { BagType } from "@/core/goods/BagType";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { dotOfChecks, dotWhile } from "@/core/redpoint/RedDot";
import { isopen } from "@/core/switches/switchTests";
import { REFINE_BATCH, RefineKind, RUNE_SWITCH, RuneGoods } from "./protocol";
import { isEssenceRune, isSlotOpen, refineCost, upgradeCost } from "./rules";

export const RUNE_EVENTS: readonly EventName[] = [
  "GOODS_UPDATE",
  "RUNE_UPDATE",
  "RUNE_SYNTHESIS",
  "RUNE_SITE",
  "LEVEL_CHANGE",
];

/** Only inlaid runes are worth the essence. */
const checkSingleRuneUpgrade = (rune: GoodsInfo): boolean =>
  App.rune.isInlaid(rune) && App.rune.ae >= (upgradeCost(rune) ?? Infinity);

/** Whether a spare beats the inlaid rune of its own kind. */
function checkRuneMoreRed(): boolean {
  const { inlaid, spares } = App.rune;
  return spares.some((spare) => inlaid.some((rune) => rune?.sonType === spare.sonType && spare.quality > rune.quality));
}

/** Whether a better rune could take this one's place. */
function checkMoreByGoods({ sonType, quality }: GoodsInfo): boolean {
  // A rune of the same son type would replace its own twin, so it passes at once. Another kind
  // passes only if its son type is not in hasSonType, because a kind is inlaid once at most.
  const { runes, hasSonType } = App.rune;
  const isFreeKind = (rune: GoodsInfo) => !isEssenceRune(rune) && !hasSonType.includes(rune.sonType);
  return runes.some((rune) => rune.quality > quality && (rune.sonType === sonType || isFreeKind(rune)));
}

export function isSlotRed(slot: number): boolean {
  // Slots count from 1 and the array from 0, so slot 3 is inlaid[2].
  const rune = App.rune.inlaid[slot - 1];
  if (rune) return checkMoreByGoods(rune);
  return isSlotOpen(slot, App.playerVo.grade) && App.rune.candidatesFor(slot).length > 0;
}

function hasStonesForBatch(): boolean {
  // Asking for exactly REFINE_BATCH makes refineCost return the configured batch price instead of
  // the single price times the count.
  const { tid, count } = refineCost(RefineKind.Stone, REFINE_BATCH);
  return App.goods.getCountByTId(tid) >= count;
}

export const hasRoomForBatch = (): boolean => !App.player.isBagFull(BagType.Runes, REFINE_BATCH);

export const hasEssenceRune = (): boolean => App.rune.spares.some(isEssenceRune);

/** Whether spare runes are in the way of a batch. */
export const isCrowded = (): boolean => hasStonesForBatch() && !hasRoomForBatch() && App.rune.spares.length > 0;

export const tabChecks = {
  inlay: () => App.rune.inlaid.some((_, index) => isSlotRed(index + 1)),
  refine: () => hasStonesForBatch() && hasRoomForBatch(),
  // With stones in hand and no room for a batch, the refine dot goes out and this one lights up,
  // provided there is a spare to resolve.
  resolve: () => hasEssenceRune() || isCrowded(),
  compose: () => App.goods.getCountByTId(RuneGoods.seal) > 0 && App.rune.heighRunesList.length >= 2,
  bag: () => App.rune.runes.some(checkSingleRuneUpgrade),
};

export const runeDot = dotWhile(() => isopen(RUNE_SWITCH, false), dotOfChecks(Object.values(tabChecks), RUNE_EVENTS));

export const runeChecks = {
  checkSingleRuneUpgrade,
  checkRuneMoreRed,
  checkMoreByGoods,
  checkRuneRedPoint: runeDot.check,
};
