/*
 * Chooses which cards of a slot are shown: one without a hide value passes, one with the value 2
 * never does, and any other needs a star or a held item of its cost.
 */
import { countHeld } from "@/advance/shared/cardTabs";
import { costOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";

const NEVER_LISTED = 2;

function isListed(card: UpgradeTemp): boolean {
  if (!card.hide) return true;
  if (card.hide === NEVER_LISTED) return false;
  return App.shikigami.getStarByType(card.sonType) > 0 || countHeld(costOf(card).tid) > 0;
}

/** The cards of a slot that the player may know of. */
export const listedCards = (slot: number): UpgradeTemp[] => App.shikigami.getStarTempArr(slot).filter(isListed);
