import { defineServerFeature } from "@sandbox/server/runtime";
import { TrialsSwitch } from "@/guild/trials/protocol";
import { TRIAL_RANK_REWARDS } from "@/guild/trials/rules";
import { RankType } from "@/social/ranks/RankType";
import { isOpen } from "../../core/switches";
import { talliedGuildBoard } from "../../social/ranks/guildBoard";
import { everyWeek, talliedBoard } from "../../social/ranks/RankBoard";

/** Who has scored most against the trial bosses this week. */
export default defineServerFeature({
  rankBoards: {
    [RankType.FAMILYTRAIL_RANK]: talliedBoard(RankType.FAMILYTRAIL_RANK, {
      period: everyWeek,
    }),
    [RankType.FAMILYTRAIL_C_RANK]: talliedGuildBoard(RankType.FAMILYTRAIL_C_RANK, {
      rewards: TRIAL_RANK_REWARDS,
      period: everyWeek,
      isFor: (player) => isOpen(player, TrialsSwitch.Trial),
    }),
  },
});
