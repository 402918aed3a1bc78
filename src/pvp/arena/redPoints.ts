/*
 * Decides when the arena's red dots light, reading the arena's present data at each check and
 * keeping no state of its own. One dot covers the fights left and another the unclaimed tiers; a
 * third joins both with the weekly rank reward.
 */
import { App } from "@/core/App";
import { RedPointUtils, whileOpen } from "@/core/redpoint/RedPointUtils";
import { MODE_SWITCHES, RoadMode } from "@/fairy/road/protocol";
import { RankType } from "@/social/ranks/RankType";
import { arenaTiers, isTierReached } from "./rules";

export const ARENA_EVENTS = ["ARENA_INFO", "RANK_LAST_PLACES"] as const;

/** Whether a fight is left today. */
const checkArenaRP = whileOpen(MODE_SWITCHES[RoadMode.Arena], () => App.arena.arenaVo.count > 0);

/** Whether a best place has earned something. */
const checkArenaTierRP = () =>
  arenaTiers().some((tier) => isTierReached(tier, App.arena.getMaxRank()) && !App.arena.getStatusByTid(tier.tid));

/**
 * The tier check has no switch of its own, but is bound to the arena's switch inside the joint
 * one.
 */
export const arenaChecks = {
  checkArenaRP,
  checkArenaTierRP,
  checkArenaPvPRP: whileOpen(
    MODE_SWITCHES[RoadMode.Arena],
    (): boolean => checkArenaRP() || checkArenaTierRP() || RedPointUtils.getRankRewardRP(RankType.arena_week),
  ),
};
