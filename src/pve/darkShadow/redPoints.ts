/*
 * Decides when the harmony boss calls for the player's attention. The award check serves the award
 * button and is also part of the wider check for the whole page, which adds a boss that can be
 * fought and the dot of the rankings. Both checks are tied to HARMONY_SWITCH and read App.dsa anew
 * at each call, so they need the listed events to be run again.
 */
import { App } from "@/core/App";
import type { RedDot } from "@/core/redpoint/RedDot";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { ranksDot } from "@/social/ranks/kit/ranksDot";
import { RankType } from "@/social/ranks/RankType";
import { isWithin } from "../campaign/schedule";
import { hasClaimableStep } from "../modes/steps/damageSteps";
import { HARMONY_SWITCH } from "./protocol";
import { harmonySteps, harmonyWindows } from "./rules";

export const HARMONY_RANKS = [RankType.HARMONY_BOSS_RANK_FAMILY, RankType.HARMONY_BOSS_RANK_SELF];
const harmonyRanksDot = ranksDot(...HARMONY_RANKS);

export const HARMONY_EVENTS = ["HARMONY_BOSS_INFO", "HARMONY_BOSS_COUNT", "MAP_DAMAGE_RANK"] as const;

/** The news of its coming may reach a clock here that is a moment behind the server's. */
export const isHarmonyOut = (): boolean => isWithin(harmonyWindows(), App.clock.todaySecond + 1);

/**
 * Compares today's damage with the camp's steps and leaves out those already marked as taken in
 * hmbdrr. Without a camp there are no steps to look up, so nothing can be claimed.
 */
const checkHarmonyAward = whileOpen(HARMONY_SWITCH, () => {
  const { dmg, hmbdrr } = App.dsa.hmBossInfo.countInfo;
  const camp = App.dsa.curHmBossCamp;
  return camp !== undefined && hasClaimableStep(harmonySteps(camp), dmg, hmbdrr);
});

/**
 * A living boss counts only while challenges are left: with hp above 0 and hmbrc 0 this part is
 * false. An unclaimed award or the rankings can still light the dot after it is dead.
 */
const checkHarmonyBoss = whileOpen(HARMONY_SWITCH, () => {
  const { panelInfo, countInfo } = App.dsa.hmBossInfo;
  return (panelInfo.hp > 0 && countInfo.hmbrc > 0) || checkHarmonyAward() || harmonyRanksDot.check();
});

/** Anything on the boss's page. */
export const harmonyDot: RedDot = { check: checkHarmonyBoss, events: [...HARMONY_EVENTS, ...harmonyRanksDot.events] };

export const harmonyChecks = { checkHarmonyAward, checkHarmonyBoss };
