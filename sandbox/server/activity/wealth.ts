/*
 * Serves two draws that are paid for with goods, the god's and the gifts', and the two races that
 * count them. Both charge the player first, then draw once for each of the one or ten turns, hand
 * the results to `award` and add the number of draws to a race. The god's draw keeps its count of
 * misses in the activity state. The gift draw also shares a pool between the whole world, which
 * grows with time and with each draw and shrinks with each share won.
 */
import { arg, defineServerFeature, found, on, type Player, type World, worldRecord } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import { FunnyRequest } from "@/activity/model/protocol";
import {
  GIFT_CYCLE,
  giftOffer,
  type PoolWin,
  poolShareOf,
  shareOfPool,
  WEALTH_COIN,
  wealthPrices,
  weightOf,
} from "@/activity/wealth/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { sequence } from "@/core/utils/lists";
import { drawCost } from "@/draw/shared/prices";
import { CostKind } from "@/draw/shared/protocol";
import { RankType } from "@/social/ranks/RankType";
import { charge, countOf, giveConfigured } from "../core/goods/inventory";
import { refuseWithTip } from "../core/notices";
import type { Drawn } from "../draw/shared/drawPrizes";
import { award } from "../draw/shared/draws";
import { refusable } from "../draw/shared/refusable";
import { giveOrMail } from "../social/mail/mail";
import { residents } from "../social/people/people";
import { addRankScore } from "../social/ranks/tally";
import type { ActivityKind } from "./ActivityKind";
import { type ActivityRun, ensureRunning, type Tier } from "./ActivityRun";
import { findTier, sendActivityChanges } from "./activities";
import { type Race, raceBoard, raceNow } from "./raceBoards";
import { nothing, notice } from "./unclaimed";

const giftRace: Race = { list: RankType.WEALTH_GIFT_RANK, activity: ActivityType.WealthGiftRank, keenest: 500 };
const crossRace: Race = { list: RankType.WEALTH_CROSS_RANK, activity: ActivityType.WealthCrossRank, keenest: 400 };

/** The god's finest prize comes for certain after so many draws without it. */
const CERTAIN_AFTER = 60;

const TEN = 10;

/**
 * Scores one point for each draw, and nothing while the race is not on.
 */
function race(player: Player, { list, activity }: Race, draws: number): void {
  if (raceNow(player.world, { activity })) addRankScore(player, list, draws);
}

/**
 * The chance goes by each tier's weight, and an activity without prizes is refused here.
 */
const pick = ({ player, tiers }: ActivityRun): Tier => found(player.world.pickByWeight(tiers, weightOf), "no prizes");

/**
 * Takes the first reward of the tier alone. Luck 0 sets it apart from a share of the pool, whose
 * luck starts at 1.
 */
const plain = ({ rewardList: [reward] }: Tier): Drawn => ({
  tid: reward?.tempId ?? 0,
  count: reward?.count ?? 1,
  luck: 0,
  isCertain: false,
});

/** `p3` counts the draws since the finest prize last came. */
function drawAtGod(run: ActivityRun): Drawn {
  const { actData } = run.state;
  const [finest] = run.tiers;
  // With 59 misses behind it, 59 + 1 reaches 60 and this draw is the certain one.
  const isDue = actData.p3 + 1 >= CERTAIN_AFTER;
  const tier = isDue && finest ? finest : pick(run);
  // The finest prize clears the count however it came, by luck or because it was due.
  actData.p3 = tier.id === finest?.id ? 0 : actData.p3 + 1;
  return plain(tier);
}

function drawWealth(player: Player, draws: number, kind: CostKind, tierId: number): void {
  refusable(ActivityType.WealthGodDraw, () => {
    const { run } = findTier(player, tierId);
    // The tier id comes from the client and may belong to another activity, so the type is tested
    // as well as the time.
    if (run.activity.type !== ActivityType.WealthGodDraw || !run.isProcessing) refuseWithTip("public035");
    const cost = found(drawCost(wealthPrices(run.activity.p4 ?? ""), kind, draws), "no such price");
    // Payment comes before the first draw, so a player who cannot pay moves neither the count of
    // misses nor the race.
    charge(player, [{ tid: cost.id, count: cost.count }], GoodsReason.Use);
    award(
      player,
      run.activity.type,
      sequence(draws).map(() => drawAtGod(run)),
    );
    giveOrMail(player, [{ tid: WEALTH_COIN, count: draws }], GoodsReason.Quiet);
    race(player, crossRace, draws);
  });
  player.beforeCommit(sendActivityChanges);
}

const godDraw: ActivityKind = {
  progress: () => 0,
  receive: () => refuseWithTip("funny2"),
  // Shows the draws that remain until the certain prize: 60 just after the finest came, 1 when the
  // next draw must bring it.
  report: ({ state: { actData } }) => ({ actData: { ...actData, p1: CERTAIN_AFTER - actData.p3 } }),
  untaken: nothing,
  // Hands on the count of misses and no other field of the state.
  carried: (_activity, { actData: { p3 } }) => ({ actData: { p3 } }),
};

/** What the residents put into the pool by the end, and how often one of them has had a share of it. */
const POOL = { first: 320_000, grown: 600_000, steps: 200, perDraw: 20, wins: 12 };
const NEWS = 8;

/** What the players have put into the pool, less what they have won. */
const pool = worldRecord("wealthPool", () => ({ round: 0, added: 0, wins: [] as PoolWin[] }));

/** After the last draw it stays as it was. */
function poolOf(world: World) {
  // The record is shared by all players of the world, and callers change it in place. It is
  // cleared when a new round is seen, so read it through here and not from `pool` directly.
  const record = pool.of(world);
  // With no gift draw running, the round stays the recorded one, so nothing is cleared, and the
  // share of 1 gives the pool its full growth.
  const { round, share } = raceNow(world, { activity: ActivityType.WealthGift }) ?? { round: record.round, share: 1 };
  if (record.round !== round) Object.assign(record, { round, added: 0, wins: [] });
  // Growth goes in 200 steps of 3,000. Halfway through, 100 steps make 300,000, so the total is
  // 620,000 before the players' own part.
  const grown = (POOL.grown * Math.floor(share * POOL.steps)) / POOL.steps;
  // `added` falls below zero when players win more than they put in, hence the floor at 0.
  return { record, share, total: Math.max(0, Math.floor(POOL.first + grown + record.added)) };
}

/** The last share of the ring is the one that comes for certain, and so the one that others tell of. */
function newsOf(world: World): PoolWin[] {
  const { record, share } = poolOf(world);
  const everybody = residents(world);
  const tiers = TemplateManager.getRows("funnytemp").find(({ type }) => type === ActivityType.WealthGift)?.bagList;
  const usual = tiers?.findLast(poolShareOf);
  // Twelve wins are spread over the whole event, so halfway through six of them have happened.
  const others = sequence(Math.floor(share * POOL.wins)).flatMap((win) => {
    // The winner follows from the round and the number of the win, so repeated calls tell the same
    // story while the residents stay the same. With no residents the index is NaN and no win is
    // told.
    const winner = everybody[(record.round * 31 + win * 17) % everybody.length];
    // Each win is reckoned from the pool as it stood then, without the players' part: the first
    // from 370,000, the sixth from 620,000.
    const total = POOL.first + (POOL.grown * (win + 1)) / POOL.wins;
    return winner && usual ? [{ name: winner.name, amount: shareOfPool(usual, total) }] : [];
  });
  // Players' wins come first, then the residents' from the latest back, and the list is cut to
  // eight.
  return [...record.wins, ...others.reverse()].slice(0, NEWS);
}

/** A share of the pool says by its luck which of the shares it is, from 1. */
function drawGift(run: ActivityRun): Drawn {
  const { player, state, tiers } = run;
  const shares = tiers.filter(poolShareOf);
  // Counted before the test below, so that the draw which completes a cycle is itself the certain
  // one.
  state.actData.p1++;
  const isDue = state.actData.p1 % GIFT_CYCLE === 0;
  // A due draw takes the last share. If the activity has no shares at all, it falls back to the
  // usual chance.
  const tier = (isDue ? shares.at(-1) : undefined) ?? pick(run);
  const { record, total } = poolOf(player.world);
  // The total was read one line above, so a winner's share does not include the 20 from this very
  // draw. The next draw of a set of ten does see it.
  record.added += POOL.perDraw;
  if (!poolShareOf(tier)) return plain(tier);

  const amount = shareOfPool(tier, total);
  // What is won leaves the pool for everyone, and the next draw shares out the smaller total.
  record.added -= amount;
  record.wins = [{ name: player.name, amount }, ...record.wins].slice(0, NEWS);
  const luck = shares.findIndex(({ id }) => id === tier.id) + 1;
  return { tid: Currency.point, count: amount, luck, isCertain: isDue };
}

const gift: ActivityKind = {
  progress: () => 0,
  receive(run, _tier, { extra }) {
    refusable(run.activity.type, () => {
      const { player, activity } = run;
      ensureRunning(run);
      // Whatever else the client sends counts as a single draw.
      const draws = extra === TEN ? TEN : 1;
      // The offer looks at what the player holds, so the goods charged can differ from one request
      // to the next.
      const { cost } = giftOffer(activity.p4 ?? "", draws, (tid) => countOf(player, tid));
      charge(player, [{ tid: cost.id, count: cost.count }], GoodsReason.Use);
      award(
        player,
        activity.type,
        sequence(draws).map(() => drawGift(run)),
      );
      race(player, giftRace, draws);
    });
  },
  report({ player: { world }, state: { actData } }) {
    // The pool's total and the news are worked out afresh for each report and are not kept in the
    // player's state.
    return { actData: { ...actData, p2: poolOf(world).total, p5: { news: newsOf(world) } } };
  },
  untaken: nothing,
  carried: (_activity, { actData: { p1 } }) => ({ actData: { p1 } }),
};

/**
 * The god's draw has a request of its own, while the gift draw comes in through `receive`. The two
 * races are activities that merely give notice, each with its board.
 */
export default defineServerFeature({
  activityKinds: {
    [ActivityType.WealthGodDraw]: godDraw,
    [ActivityType.WealthGift]: gift,
    [giftRace.activity]: notice,
    [crossRace.activity]: notice,
  },
  requests: [
    on(FunnyRequest.wealthGodDraw, [arg.oneOf([1, TEN]), arg.oneOf(Object.values(CostKind)), arg.count], drawWealth),
  ],
  rankBoards: { [giftRace.list]: raceBoard(giftRace), [crossRace.list]: raceBoard(crossRace) },
  seedVeteran: (player) => giveConfigured(player, "VETERAN_WEALTH_GOODS"),
});
