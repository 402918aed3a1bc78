/*
 * Registers a pair of weekly boards that share one reward table, both of them only for players to
 * whom the trial switch is open.
 */
import { defineServerFeature } from "@sandbox/server/runtime";
import { TrialsSwitch } from "@/guild/trials/protocol";
import { TRIAL_RANK_REWARDS } from "@/guild/trials/rules";
import { RankType } from "@/social/ranks/RankType";
import { isOpen } from "../../core/switches";
import { weeklyGuildBoards } from "../../social/ranks/guildBoard";

/** Who has scored most against the trial bosses this week. */
export default defineServerFeature({
  rankBoards: weeklyGuildBoards(RankType.FAMILYTRAIL_RANK, RankType.FAMILYTRAIL_C_RANK, {
    rewards: TRIAL_RANK_REWARDS,
    isFor: (player) => isOpen(player, TrialsSwitch.Trial),
  }),
});
