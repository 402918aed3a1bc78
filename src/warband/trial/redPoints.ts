/*
 * Combines the trial's red dots, for challenges left and for its ranks, and holds them back from
 * players without a band.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { anyDot, dotWhile } from "@/core/redpoint/RedDot";
import { RankType } from "@/social/ranks/RankType";
import { bandRankDot } from "../ranks/addBandRank";

export const trialDot = dotWhile(
  () => App.bt.isJoin,
  anyDot(
    { check: () => App.bt.getTrialCount() > 0, events: [GEvent.BT_TRIAL_INFO_UPDATE] },
    bandRankDot(RankType.BATTLE_TEAM_TRIAL),
  ),
);

/**
 * Hands on the check alone, without the dot's events.
 */
export const trialChecks = { checkBattleTeamTrialRp: trialDot.check };
