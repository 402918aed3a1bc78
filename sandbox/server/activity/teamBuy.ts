import { defineServerFeature, type World } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import { isForSale } from "@/activity/teamBuy/rules";
import { GoodsReason } from "@/core/goods/protocol";
import { sumOf } from "@/core/utils/lists";
import { RankType } from "@/social/ranks/RankType";
import { charge } from "../core/goods/inventory";
import { addRankScore, talliedScores } from "../social/ranks/tally";
import type { ActivityKind } from "./ActivityKind";
import { type Race, raceBoard, raceNow } from "./raceBoards";

const race: Race = { list: RankType.TEAMBUY_RANK, activity: ActivityType.ThemeTeamBuy, keenest: 30 };

/** What the residents have bought together by the end. */
const COMMUNITY = 260;

function boughtByAll(world: World): number {
  const byResidents = COMMUNITY * (raceNow(world, race)?.share ?? 0);
  return Math.floor(byResidents) + sumOf(talliedScores(world, race.list), (count) => count);
}

/** Who buys takes part, in the list of the keenest buyers and in the gifts for all. */
const teamBuy: ActivityKind = {
  progress: ({ player }, tier) => (isForSale(tier) ? tier.totalFinish : boughtByAll(player.world)),
  report: ({ player, state }) => ({ actData: { ...state.actData, p2: boughtByAll(player.world) } }),
  receive(run, tier, { count }) {
    const { p1: tid, p3: price } = tier.condition;
    run.claim(tier, count);
    if (!isForSale(tier)) return;
    charge(run.player, [{ tid, count: price * count }], GoodsReason.Purchase);
    addRankScore(run.player, race.list, count);
    run.state.actData.p1 += count;
  },
};

export default defineServerFeature({
  activityKinds: { [ActivityType.ThemeTeamBuy]: teamBuy },
  rankBoards: { [race.list]: raceBoard(race) },
});
