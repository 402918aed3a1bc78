import { defineServerFeature, type World } from "@sandbox/server/runtime";
import { isForSale, TEAM_BUYS } from "@/activity/teamBuy/rules";
import { GoodsReason } from "@/core/goods/protocol";
import { sumOf } from "@/core/utils/lists";
import { charge } from "../core/goods/inventory";
import { addRankScore, talliedScores } from "../social/ranks/tally";
import type { ActivityKind } from "./ActivityKind";
import { type Race, raceBoard, raceNow } from "./raceBoards";
import { keepBest, unclaimedBy } from "./unclaimed";

const races = TEAM_BUYS.map((teamBuy): Race => ({ ...teamBuy, keenest: 30 }));

/** What the residents have bought together by the end. It stays so while the gifts can still be claimed. */
const COMMUNITY = 260;

function boughtByAll(world: World, race: Race): number {
  const byResidents = COMMUNITY * (raceNow(world, race)?.share ?? 1);
  return Math.floor(byResidents) + sumOf(talliedScores(world, race.list), (count) => count);
}

/** Who buys takes part, in the list of the keenest buyers and in the gifts for all. */
const teamBuy = (race: Race): ActivityKind => ({
  /** Nothing is sold on the day of grace: it would count in the next race. */
  progress({ player, isProcessing }, tier) {
    if (isForSale(tier)) return isProcessing ? tier.totalFinish : 0;
    return boughtByAll(player.world, race);
  },
  report: ({ player, state }) => ({ actData: { ...state.actData, p2: boughtByAll(player.world, race) } }),
  receive(run, tier, { count }) {
    const { p1: tid, p3: price } = tier.condition;
    run.claim(tier, count);
    if (!isForSale(tier)) return;
    charge(run.player, [{ tid, count: price * count }], GoodsReason.Purchase);
    addRankScore(run.player, race.list, count);
    run.state.actData.p1 += count;
  },
  /** What players have added is forgotten with the race. */
  measure: (run) => void keepBest(run, boughtByAll(run.player.world, race), "p4"),
  untaken: unclaimedBy((tier, { actData }) => (isForSale(tier) || actData.p1 === 0 ? 0 : actData.p4)),
});

export default defineServerFeature({
  activityKinds: Object.fromEntries(races.map((race) => [race.activity, teamBuy(race)])),
  rankBoards: Object.fromEntries(races.map((race) => [race.list, raceBoard(race)])),
});
