/*
 * Tells the activity tests how to open and claim the sky god's activities: the packs are claimed
 * by a tap, and the ranking opens through the world ranks.
 */
import { defineActivityCases } from "@tests/activity/defineActivityCases";
import { SkyGodActivity } from "@/draw/skyGod/protocol";
import { RankType } from "@/social/ranks/RankType";

export default defineActivityCases({
  [SkyGodActivity.Draw]: { claim: null },
  [SkyGodActivity.Packs]: { claim: (game) => game.tap("SouthRelicPackItem[0] > buyBtn") },
  [SkyGodActivity.Rank]: {
    open: (game) =>
      game.evaluate(({ SwitchHelps }, list) => SwitchHelps.openWorldRank([list]), RankType.SKYGOD_LOTTERY_RANK),
    claim: null,
  },
});
