/*
 * Decides which pass rewards can be claimed right now. Both tier checks go through one lookup,
 * which yields a tier with its pass only once the player's value has reached the goal. The check
 * of a pass runs them over its tiers until one succeeds, and the dot of the hall is built from
 * that check for each listed pass. These functions keep no state; they read the player's standing
 * from `App.flg` on every call.
 */
import { App } from "@/core/App";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { dotOfChecks } from "@/core/redpoint/RedDot";
import { HALL_PASSES, passTracks } from "./passTracks";
import { passOfTier, targetOf } from "./rules";

export const PASS_EVENTS = [
  GEvent.FU_LI_GUAN,
  GEvent.REVOLVELIFE_UPDATE,
  GEvent.TURNUP_GRADE_UPDATE,
  GEvent.CHAPTER_CHANGE,
] as const;

/** The tier, and its pass, once it has been reached. */
function reachedTier(tid: number): { tier: GiftPackTemp; type: number } | undefined {
  const tier = IndulgenceGiftCate.instance.getTempById(tid);
  const type = tier && passOfTier(tier);
  // A value equal to the goal is enough: with a goal of 30, 30 counts and 29 does not. A tier
  // without `value1` has the goal 0.
  return tier && type && App.flg.getCurValue(type) >= targetOf(tier) ? { tier, type } : undefined;
}

/** Whether the free reward of a tier can be claimed. */
function checkFLGBaseItemRed(tid: number): boolean {
  const found = reachedTier(tid);
  return found !== undefined && !App.flg.getSmallStatus(found.tier, found.type);
}

/** Whether its better rewards can be. */
function checkFLGBestItemRed(tid: number): boolean {
  const found = reachedTier(tid);
  return found !== undefined && App.flg.isActive(found.type) && !App.flg.getBigStatus(found.tier, found.type);
}

/** Whether a pass has anything to claim. */
function checkFLGRewardEnterRed(type: number): boolean {
  // Only an explicit `false` stops the check. A track without `isRunning`, or a type without a
  // track, gives `undefined` and goes on.
  if (!App.flg.checkTogDisplay(type) || passTracks.find(type)?.isRunning?.() === false) return false;
  return App.flg.getIndulTempByType(type).some(({ tid }) => checkFLGBaseItemRed(tid) || checkFLGBestItemRed(tid));
}

export const passHallDot = dotOfChecks(
  HALL_PASSES.map((type) => () => checkFLGRewardEnterRed(type)),
  PASS_EVENTS,
);

export const passChecks = {
  checkFLGBaseItemRed,
  checkFLGBestItemRed,
  checkFLGRewardEnterRed,
  checkFLGMainEnterRed: passHallDot.check,
};
