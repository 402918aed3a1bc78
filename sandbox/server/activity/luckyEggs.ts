/*
 * Runs an activity in which a player breaks the eggs of a nest with hammers and wins what they
 * hold. The nest's prizes and the state of its eggs live together in `actData.p5`, while
 * `actData.p2` counts refreshes. `receive` sends each request to one deed, and the deeds reach the
 * nest through `detailsOf`, which lays it at first use. Clients get the eggs but not the nest.
 * Broken eggs also score in a race while one is on.
 */
import { defineServerFeature, ensure, found, type World } from "@sandbox/server/runtime";
import {
  EGG_HAMMER,
  EGG_ODDS,
  EGGS,
  type Egg,
  EggOp,
  eggsLeft,
  FINE_EGG,
  refreshPrice,
} from "@/activity/luckyEggs/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import type { ActivityDetails } from "@/activity/model/protocol";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { sequence } from "@/core/utils/lists";
import { type DrawPool, parsePools } from "@/draw/shared/prizes";
import { RankType } from "@/social/ranks/RankType";
import { charge, countOf, giveConfigured } from "../core/goods/inventory";
import { refuseWithTip } from "../core/notices";
import { award } from "../draw/shared/draws";
import { refusable } from "../draw/shared/refusable";
import { addRankScore } from "../social/ranks/tally";
import type { ActivityKind } from "./ActivityKind";
import { type ActivityRun, ensureRunning } from "./ActivityRun";
import { type Race, raceBoard, raceNow } from "./raceBoards";
import { nothing, notice } from "./unclaimed";

const FREE_REFRESHES = 3;

/**
 * The list gains one point per broken egg, so `keenest` is 25 eggs.
 */
const race: Race = { list: RankType.LUCKY_EGG_RANK, activity: ActivityType.LuckyEggRank, keenest: 25 };

/**
 * Weights count only among the pools passed in, so fine and plain odds never compete with each
 * other. Without a pool, or with an empty one, `found` refuses.
 */
function prizeFrom(world: World, pools: readonly DrawPool[]): GoodsAmount {
  const pool = found(
    world.pickByWeight(pools, ({ prob }) => prob),
    "no prizes",
  );
  return found(world.pick(previewGoods(pool.preId)), "an empty pool");
}

function eggPools(): { fine: DrawPool[]; plain: DrawPool[] } {
  const pools = parsePools(TemplateManager.getConfigText(EGG_ODDS));
  return { fine: pools.filter(({ qua }) => qua >= FINE_EGG), plain: pools.filter(({ qua }) => qua < FINE_EGG) };
}

/** One egg holds something fine. */
function newNest(world: World): GoodsAmount[] {
  const { fine, plain } = eggPools();
  // A position from 0, whereas eggs are numbered from 1: place 0 is egg 1.
  const place = world.randomBelow(EGGS);
  return sequence(EGGS).map((index) => prizeFrom(world, index === place ? fine : plain));
}

const unbroken = (): Record<number, Egg> => Object.fromEntries(sequence(EGGS, 1).map((egg) => [egg, {}]));

/**
 * Stores what is missing and returns the stored `eggs` object itself, not a copy. `breakEggs`
 * relies on that, as it writes its results into it.
 */
function detailsOf({ player, state }: ActivityRun) {
  const { p5 } = state.actData;
  p5.nest ??= newNest(player.world);
  p5.eggs ??= unbroken();
  return { ...p5, nest: p5.nest, eggs: p5.eggs };
}

/** A nest stays while its fine egg is whole: each broken one has brought the player nearer to it. */
function nestLeft({ nest = [], eggs = {} }: ActivityDetails): ActivityDetails {
  // The nest does not note which egg is fine, so its prize is recognised by goods and count among
  // all that the fine pools can give.
  const fine = eggPools().fine.flatMap(({ preId }) => previewGoods(preId));
  const isFine = ({ tid, count }: GoodsAmount) => fine.some((prize) => prize.tid === tid && prize.count === count);
  return nest.some((prize, index) => !eggs[index + 1]?.s && isFine(prize)) ? { nest, eggs } : {};
}

/**
 * With 2 refreshes done 1 is free; from the third on it stays at 0.
 */
const freeLeft = ({ state }: ActivityRun): number => Math.max(0, FREE_REFRESHES - state.actData.p2);

/**
 * Eggs are marked while the list is walked, so a number given twice fails at its second turn. A
 * number outside the nest finds no prize and fails too.
 */
function breakEggs(run: ActivityRun, wanted: readonly number[]): void {
  const { player } = run;
  const { nest, eggs } = detailsOf(run);
  const prizes = wanted.map((egg) => {
    const prize = found(nest[egg - 1], "no such egg");
    ensure(!eggs[egg]?.s, "broken already");
    // The prize is copied into the egg because `report` shows the player only `eggs`.
    eggs[egg] = { s: 1, ...prize };
    return { ...prize, luck: 0, isCertain: false };
  });
  charge(player, [{ tid: EGG_HAMMER, count: prizes.length }], GoodsReason.Use);
  award(player, ActivityType.LuckyEggs, prizes);
  if (raceNow(player.world, race)) addRankScore(player, race.list, prizes.length);
}

/** As many as the player has hammers for. */
function breakAll(run: ActivityRun): void {
  const { eggs } = detailsOf(run);
  const whole = Object.keys(eggs)
    .map(Number)
    .filter((egg) => !eggs[egg]?.s);
  ensure(whole.length > 0, "all are broken");
  // With 3 hammers and 5 whole eggs, the 3 lowest numbers break. With no hammer one egg is still
  // tried, so that `charge` is asked for a hammer instead of nothing happening.
  breakEggs(run, whole.slice(0, Math.max(1, countOf(run.player, EGG_HAMMER))));
}

/**
 * Both are replaced together, since an egg's number points at a place in the nest.
 */
function layNest({ player, state }: ActivityRun): void {
  Object.assign(state.actData.p5, { nest: newNest(player.world), eggs: unbroken() });
}

/**
 * The price must be worked out before `p2` goes up, or the last free refresh would count as used.
 * Free and paid ones both count towards the activity's `p1`; where that is not set, every refresh
 * is refused.
 */
function refresh(run: ActivityRun): void {
  const { player, activity, state } = run;
  const price = refreshPrice(freeLeft(run));
  ensure(eggsLeft(detailsOf(run)) > 0, "all are broken");
  if (state.actData.p2 >= (activity.p1 ?? 0)) refuseWithTip("shop67");
  if (price > 0) charge(player, [{ tid: Currency.point, count: price }], GoodsReason.Use);
  state.actData.p2++;
  layNest(run);
}

/**
 * Once all eggs are broken the next nest costs nothing and does not count as a refresh.
 */
function followNest(run: ActivityRun): void {
  ensure(eggsLeft(detailsOf(run)) === 0, "some eggs are left");
  layNest(run);
}

const eggs: ActivityKind = {
  progress: () => 0,
  // The tier plays no part: a bare number in `extra` is the egg to break, and an object names the
  // deed by its `op`.
  receive(run, _tier, { extra }) {
    refusable(run.activity.type, () => {
      ensureRunning(run);
      if (typeof extra === "number") breakEggs(run, [extra]);
      else if (extra?.op === EggOp.BreakAll) breakAll(run);
      else if (extra?.op === EggOp.Refresh) refresh(run);
      else if (extra?.op === EggOp.NewNest) followNest(run);
      else ensure(false, "no such deed");
    });
  },
  // `p5` is overwritten after the spread to leave out `nest`, which would tell what the whole eggs
  // hold. `p1` carries the free refreshes left.
  report(run) {
    const { eggs } = detailsOf(run);
    return { p2: run.state.actData.p2, actData: { ...run.state.actData, p1: freeLeft(run), p5: { eggs } } };
  },
  untaken: nothing,
  carried: (_activity, { actData: { p5 } }) => ({ actData: { p5: nestLeft(p5) } }),
};

export default defineServerFeature({
  activityKinds: { [ActivityType.LuckyEggs]: eggs, [race.activity]: notice },
  rankBoards: { [race.list]: raceBoard(race) },
  seedVeteran: (player) => giveConfigured(player, "VETERAN_EGG_GOODS"),
});
