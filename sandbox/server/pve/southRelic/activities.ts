/*
 * Ties the south relic season to the activities: the races of players and guilds, the guild's
 * tasks, the pass, the shop and the payments. Fights, summons and purchases come in through
 * countDeed, and points through scorePoints. Progress is kept in the state of each run: claims
 * holds the tiers taken, actData the deeds, the pass and the level of the shop. Functions that
 * change progress outside the methods of an activity kind ask for the changes to be sent before
 * the commit.
 */
import { arg, defineServerFeature, ensure, on, type Player, when } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import type { ActivityTemplate } from "@/activity/model/protocol";
import { ActivityPassOp, isPassActive } from "@/activity/passes/rules";
import { Currency } from "@/core/goods/currencies";
import { mergeGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { deedsDone, freeReward, isVipTaken, vipRewards } from "@/pve/southRelic/passRules";
import { RELIC_CLICK, RelicDeed, RelicGoods, RelicOp, SouthRelicRequest } from "@/pve/southRelic/protocol";
import { isGreat, isSoldOut, levelOf, ofLevel, purchasesIn, unlockPrice } from "@/pve/southRelic/shopRules";
import { RankType } from "@/social/ranks/RankType";
import type { ActivityKind } from "../../activity/ActivityKind";
import { ActivityRun, type RunState } from "../../activity/ActivityRun";
import { countActivity, findTier, sendActivityChanges } from "../../activity/activities";
import { passOfActivity } from "../../activity/passes";
import { followGuild, guildGoals, guildRaceBoard, type Race, raceBoard } from "../../activity/raceBoards";
import { notice, unclaimed } from "../../activity/unclaimed";
import { charge, countOf } from "../../core/goods/inventory";
import { refuseWithTip } from "../../core/notices";
import { charged, sell } from "../../shop/payments";
import { giveOrMail } from "../../social/mail/mail";
import { addRankScore } from "../../social/ranks/tally";
import { partIn, seasonNow } from "./season";

/** An eager player who fights twice a day scores some 4000 in a season. */
const race: Race = { list: RankType.SOUTH_RELIC, activity: ActivityType.SouthOption, keenest: 3500 };
const guildRace: Race = {
  list: RankType.SOUTH_RELIC_FM_RANK,
  activity: ActivityType.SouthGuildRank,
  keenest: 2400,
};

// Ranks and the guild's tasks

export function scorePoints(player: Player, points: number): void {
  // The same points count twice, once for the player's own race and once for the guild's.
  for (const { list } of [race, guildRace]) addRankScore(player, list, points);
  followGuild(player, ActivityType.SouthGuildTasks);
  player.beforeCommit(sendActivityChanges);
}

// The pass

/** @param deed A `RelicDeed`. */
export function countDeed(player: Player, deed: number): void {
  for (const { isProcessing, state } of ActivityRun.ofType(player, ActivityType.SouthTasks)) {
    if (!isProcessing) continue;
    // The table is made with the first deed. Deed 2 done twice turns it from nothing into { 2: 1 }
    // and then { 2: 2 }.
    state.actData.p5.deeds ??= {};
    const { deeds } = state.actData.p5;
    deeds[deed] = (deeds[deed] ?? 0) + 1;
  }
  player.beforeCommit(sendActivityChanges);
}

/** What tasks owe the player, which is then marked as taken. */
function takeDue(bagList: ActivityTemplate["bagList"], { actData, claims }: RunState) {
  // The free and the paid part of a tier are marked apart, so without an active pass only the free
  // one is taken, and the other can still be fetched once the pass is bought. Marking happens
  // while collecting: a caller must hand over what it gets, since a second call returns none of
  // it.
  const done = bagList.filter((tier) => deedsDone(tier, actData) >= tier.totalFinish);
  const free = done.filter(({ id }) => !claims[id]);
  const vip = isPassActive(actData) ? done.filter((tier) => !isVipTaken(tier, actData)) : [];
  for (const { id } of free) claims[id] = 1;
  // Holds the ids of the tiers whose paid part is taken: [1] with tiers 2 and 3 due becomes [1, 2,
  // 3].
  actData.p5.best = [...(actData.p5.best ?? []), ...vip.map(({ id }) => id)];
  return mergeGoods([...free.map(freeReward), ...vip.flatMap(vipRewards)]);
}

const pass: ActivityKind = {
  progress: ({ state }, tier) => deedsDone(tier, state.actData),
  receive({ player, activity, state }, tier, { extra }) {
    // The same request also buys the pass itself. It then starts a sale at the activity's price
    // and hands out no reward.
    if (typeof extra === "object" && extra.op === ActivityPassOp.Buy) {
      sell(player, passOfActivity, tier.id, activity.p1 ?? 0);
      return;
    }
    const goods = takeDue([tier], state);
    // Nothing is due if the tier is unfinished or its open parts are already taken.
    if (goods.length === 0) refuseWithTip("funny2");
    giveOrMail(player, goods, GoodsReason.Reward);
  },
  untaken: ({ bagList }, state) => takeDue(bagList, state),
};

// The shop

const shopLevel = ({ state }: ActivityRun): number => state.actData.p2 + 1;
const lastLevel = ({ tiers }: ActivityRun): number => Math.max(...tiers.map(levelOf));

/**
 * Holds two sorts of tiers: goods bought with coins on the level now open, and the great reward of
 * a level, which is earned by the number of purchases there.
 */
const shop: ActivityKind = {
  progress(run, tier) {
    const level = levelOf(tier);
    if (isGreat(tier)) return purchasesIn(run.tiers, level);
    // Gives 1 if the goods can be bought now, otherwise 0: the level must be the open one and the
    // coins must cover the price.
    return Number(level === shopLevel(run) && countOf(run.player, RelicGoods.coin) >= tier.condition.p3);
  },
  receive(run, tier) {
    run.claim(tier);
    // A great reward costs no coins and is no purchase, so it does not count as a deed.
    if (isGreat(tier)) return;
    charge(run.player, [{ tid: RelicGoods.coin, count: tier.condition.p3 }], GoodsReason.Purchase);
    countDeed(run.player, RelicDeed.Purchase);
  },
  untaken: ({ bagList }, { claims }) => {
    // The templates know nothing of the player, so his claims are added before purchases are
    // counted. Only great rewards can be owed; goods he never bought are not.
    const tiers = bagList.map((tier) => ({ ...tier, haveGet: claims[tier.id] ?? 0 }));
    const due = tiers.filter(
      (tier) => isGreat(tier) && !tier.haveGet && purchasesIn(tiers, levelOf(tier)) >= tier.totalFinish,
    );
    return due.flatMap(vipRewards);
  },
};

/** Opens the next level, or fills the last one again. */
function unlock(player: Player): void {
  const run = partIn(player, ActivityType.SouthShop);
  const level = shopLevel(run);
  ensure(isSoldOut(run.tiers, level), "something is left on this level");
  charge(player, [{ tid: Currency.point, count: unlockPrice(run.activity.p3 ?? 0, level) }], GoodsReason.Purchase);
  // The stored level counts from 0, the shop's from 1. With a last level of 5, unlocking on level
  // 4 raises p2 from 3 to 4. On level 5 it stays, and the claims of that level are dropped, so
  // that its goods can be bought again.
  if (level < lastLevel(run)) run.state.actData.p2++;
  else for (const { id } of ofLevel(run.tiers, level)) delete run.state.claims[id];
  player.beforeCommit(sendActivityChanges);
}

function claimGreat(player: Player, tierId: number): void {
  const { run, tier } = findTier(player, tierId);
  // The tier is looked up by its id alone, so without this check the request could claim a tier of
  // another activity.
  ensure(run.activity.type === ActivityType.SouthShop && isGreat(tier), "no great reward of the shop");
  run.claim(tier);
  player.beforeCommit(sendActivityChanges);
}

/** The event tells the level of its shop, and the last one. */
const event: ActivityKind = {
  ...notice,
  report({ player }) {
    const [run] = ActivityRun.ofType(player, ActivityType.SouthShop);
    return run ? { p1: lastLevel(run), p2: shopLevel(run) } : {};
  },
};

export default defineServerFeature({
  activityKinds: {
    [ActivityType.SouthRelic]: event,
    [ActivityType.SouthRelic2]: event,
    [ActivityType.SouthOption]: notice,
    [ActivityType.SouthGuildRank]: notice,
    [ActivityType.SouthShop]: shop,
    [ActivityType.SouthTasks]: pass,
    [ActivityType.SouthGuildTasks]: guildGoals(guildRace),
    [ActivityType.SouthCharge]: { untaken: unclaimed },
  },
  flaggedEvents: { [RELIC_CLICK]: ({ world }) => seasonNow(world)?.startsAt ?? 0 },
  rankBoards: { [race.list]: raceBoard(race), [guildRace.list]: guildRaceBoard(guildRace) },
  requests: [
    on(SouthRelicRequest.act, [RelicOp.ClaimShop, null, null, arg.count, null], (player, _op, _2, _3, tier) =>
      claimGreat(player, tier),
    ),
    on(SouthRelicRequest.act, [RelicOp.Unlock, null, null, arg.count, null], unlock),
  ],
  listeners: [when(charged, (player, yuan) => countActivity(player, ActivityType.SouthCharge, yuan))],
});
