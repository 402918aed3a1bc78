/*
 * Decides whether the trial has a pack to offer, for one line and, through `trialDot`, for the
 * earned lines together.
 */
import { App } from "@/core/App";
import { isGPackCanShowByTemp } from "@/core/conditions/giftPackConditions";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import type { RedDot } from "@/core/redpoint/RedDot";
import { isPackBought } from "@/shop/packs/isPackBought";
import { EARNED_LINES } from "./rules";

/**
 * Of packs A, B and C with none bought, A and B are looked at; with A and B bought, C is the one
 * left and is looked at.
 */
export function checkGodTrailRed(line: number): boolean {
  if (!App.gt.isExit) return false;
  const packs = App.gt.getIndulTemps(line);
  const next = packs.filter((pack) => !isPackBought(pack));
  const offered = next.length > 1 ? next.filter((pack) => pack !== packs[packs.length - 1]) : next;
  return offered.some((pack) => isGPackCanShowByTemp(pack));
}

export const trialDot: RedDot = {
  check: () => EARNED_LINES.some(checkGodTrailRed),
  events: [GEvent.GOODPACKAGE_UPDATE, GEvent.LOTTERY_SKGM_GOODS, GEvent.CHAPTER_CHANGE, QVEvent.UPDATE_HOUR24],
};
