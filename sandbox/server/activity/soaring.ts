import { defineServerFeature, type Player, type World, when } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import { goalCounter, SOARING_LISTS } from "@/activity/soaring/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { sumOf } from "@/core/utils/lists";
import { charge, goodsSpent } from "../core/goods/inventory";
import { goodsDecomposed } from "../items/composing";
import { charged } from "../shop/payments";
import { addRankScore, talliedScores } from "../social/ranks/tally";
import type { ActivityKind } from "./ActivityKind";
import { ActivityRun } from "./ActivityRun";
import { countActivity } from "./activities";
import { type Race, raceBoard, raceNow, raceWithGift } from "./raceBoards";
import { nothing } from "./unclaimed";

/** What the residents have done together by the end, and how many take part: half of them from the first hour. */
const COMMUNITY = { score: 120_000, racers: 120 };
/** The whole server's counters rise in so many steps. */
const STEPS = 200;

const races = Object.entries(SOARING_LISTS).map(
  ([type, list]): Race => ({ activity: Number(type), list, keenest: 8000, step: 10 }),
);

/** Goods of the race that are used for growing count by their score. */
function countUsed(player: Player, goods: readonly GoodsAmount[]): void {
  for (const race of races) {
    const tid = raceNow(player.world, race)?.row.p1 ?? 0;
    const used = sumOf(goods, (spent) => (spent.tid === tid ? spent.count : 0));
    const points = used * (TemplateManager.getGoodsTempsById(tid)?.score ?? 0);
    if (points === 0) continue;
    addRankScore(player, race.list, points);
    countActivity(player, ActivityType.SoaringSteps, points);
    countActivity(player, ActivityType.SoaringFeedback, points);
  }
}

/** The whole server's score, and how many have one. */
function serverCounters(world: World, { activity, list }: Race): { p1: number; p2: number } {
  const share = Math.ceil((raceNow(world, { activity })?.share ?? 1) * STEPS) / STEPS;
  const scores = talliedScores(world, list);
  return {
    p1: Math.floor(COMMUNITY.score * share) + sumOf(scores, (score) => score),
    p2: Math.floor((COMMUNITY.racers * (1 + share)) / 2) + scores.length,
  };
}

const kindOf = (race: Race): ActivityKind => ({
  ...raceWithGift,
  report: ({ player, state }) => ({ actData: { ...state.actData, ...serverCounters(player.world, race) } }),
});

/** For sale for `p2` jade each, or free without it, once the server has reached the goal `p4` of the kind `p3`. */
const serverOffers: ActivityKind = {
  progress({ player }, { condition: { p3, p4 }, totalFinish }) {
    // They stay open for as long as the race is listed, which is a day longer than it runs.
    const race = races.find(({ activity }) => ActivityRun.ofType(player, activity).length > 0);
    const [gifts] = ActivityRun.ofType(player, ActivityType.SoaringGift);
    const counter = goalCounter(p3, race && serverCounters(player.world, race), gifts?.state.actData);
    return counter !== undefined && counter >= p4 ? totalFinish : 0;
  },
  receive(run, tier) {
    run.claim(tier);
    const { p2: price } = tier.condition;
    if (price > 0) charge(run.player, [{ tid: Currency.point, count: price }], GoodsReason.Purchase);
  },
  untaken: nothing,
};

export default defineServerFeature({
  activityKinds: {
    ...Object.fromEntries(races.map((race) => [race.activity, kindOf(race)])),
    [ActivityType.SoaringTeamBuy]: serverOffers,
  },
  rankBoards: Object.fromEntries(races.map((race) => [race.list, raceBoard(race)])),
  listeners: [
    when(goodsSpent, (player, goods, reason) => {
      if (reason === GoodsReason.Upgrade) countUsed(player, goods);
    }),
    // What a complete track leaves over has no other use.
    when(goodsDecomposed, (player, { nmat }, count) => countUsed(player, [{ tid: nmat, count }])),
    when(charged, (player, yuan) => countActivity(player, ActivityType.SoaringCharge, yuan)),
  ],
});
