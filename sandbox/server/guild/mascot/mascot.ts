/*
 * Raises the guild's shared mascot during its activity, by players on request and by residents
 * through guildDeeds. Both ways end in the same growth record: food goes through feed, which also
 * scores the person and the guild for the two rank boards, and a full stage is ended by steppedUp.
 * The activity kinds then turn that growth into rewards, which each player claims for himself.
 * After a change by a player all members online get their activities sent again, since the mascot
 * belongs to them all.
 */
import { arg, defineServerFeature, ensure, on, type Player } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import { FunnyRequest } from "@/activity/model/protocol";
import { GoodsReason } from "@/core/goods/protocol";
import { FamilyMascotPush, FamilyMascotRequest, MascotOp } from "@/guild/mascot/protocol";
import { type MascotGrowth, mascotNext, steppedUp } from "@/guild/mascot/rules";
import { RankType } from "@/social/ranks/RankType";
import type { ActivityKind } from "../../activity/ActivityKind";
import type { ActivityRun } from "../../activity/ActivityRun";
import { countActivity, findTier, sendActivityChanges } from "../../activity/activities";
import { deedTasks } from "../../activity/deeds";
import { guildRaceTerms, raceTerms } from "../../activity/raceBoards";
import { keepBest, notice, unclaimed, unclaimedBy } from "../../activity/unclaimed";
import { charge, giveConfigured } from "../../core/goods/inventory";
import { refuseWithTip } from "../../core/notices";
import { isResident } from "../../social/people/people";
import { talliedGuildBoard } from "../../social/ranks/guildBoard";
import { talliedBoard } from "../../social/ranks/RankBoard";
import { leaderOf, onlineMembers } from "../guilds";
import { ensureMascot, FOOD_EXPERIENCE, feed, mascotOf, ownMascot, runningMascots } from "./mascots";

/** By which multiple food nourishes, and how often in a hundred. */
const CRITS = [
  { crit: 1, weight: 70 },
  { crit: 2, weight: 20 },
  { crit: 5, weight: 8 },
  { crit: 10, weight: 2 },
];
/** How much a resident feeds at a time. Who never misses a meal brings nearly as much growth as an eager player. */
const MEALS = { least: 25, spread: 11 };

/** Each round a few others hardly miss a meal. */
const RARITY = 5;

const people = { list: RankType.FAMILY_MASCOT_PERSON_RANK, activity: ActivityType.MascotPersonRank };
const guilds = { list: RankType.FAMILY_MASCOT_RANK, activity: ActivityType.MascotRank };
/**
 * Only tiers of these types may be claimed through claimGrowth.
 */
const GROWTH_TYPES: readonly number[] = [ActivityType.Mascot, ActivityType.MascotGrades];

function tend(player: Player, op: MascotOp): void {
  const { world } = player;
  const { guild, activity } = ensureMascot(player);
  const mascot = mascotOf(world, guild, activity);
  // A mascot takes one kind of care at a time, either food or the step up. The request names the
  // one its sender saw, and is refused if the mascot has moved on or has nothing left to gain.
  const next = mascotNext(activity, mascot);
  // Another member may have been faster.
  const { cost } = next?.op === op ? next : refuseWithTip("fm_changed");
  charge(player, [cost], GoodsReason.Use);
  if (op === MascotOp.StepUp) {
    // Changed in place, because the record is the one the guild keeps. A step up scores nothing on
    // the boards.
    Object.assign(mascot, steppedUp(mascot));
  } else {
    // The weights add up to 100. On average a meal counts 0.7 + 0.4 + 0.4 + 0.2 = 1.7 times, thus
    // 17 experience instead of 10.
    const crit = world.pickByWeight(CRITS, ({ weight }) => weight)?.crit ?? 1;
    const exp = FOOD_EXPERIENCE * crit;
    feed(guild, player, activity, exp);
    // The player's own contribution, kept apart from the rank scores that feed adds. Residents'
    // meals do not count here.
    countActivity(player, ActivityType.MascotContribution, exp);
    player.push(FamilyMascotPush.fed, { exp, crit });
  }
  for (const member of onlineMembers(world, guild)) member.beforeCommit(sendActivityChanges);
}

/** Beside the growth of the guild's mascot, the player's record keeps the most that he has seen, in whatever guild. */
function rewardsFor(goalOf: (growth: MascotGrowth) => number): ActivityKind {
  // Copies the present growth into p1 to p3 for display and keeps the best in p4. A player who
  // leaves his guild sees the first three drop to 0, while tiers are still measured by p4.
  function look(run: ActivityRun): number {
    const growth = ownMascot(run.player, run.activity);
    Object.assign(run.state.actData, { p1: growth.step, p2: growth.grade, p3: growth.exp });
    return keepBest(run, goalOf(growth), "p4");
  }
  return { progress: look, measure: look, untaken: unclaimedBy((_tier, { actData }) => actData.p4) };
}

function claimGrowth(player: Player, tierId: number): void {
  const { run, tier } = findTier(player, tierId);
  // The tier is looked up by its id alone, so its activity must be checked before anything is
  // claimed.
  ensure(GROWTH_TYPES.includes(run.activity.type), "no reward for growth");
  run.claim(tier);
  player.beforeCommit(sendActivityChanges);
}

export default defineServerFeature({
  activityKinds: {
    [ActivityType.Mascot]: rewardsFor(({ step }) => step),
    [ActivityType.MascotGrades]: rewardsFor(({ grade }) => grade),
    [ActivityType.MascotTasks]: deedTasks,
    [ActivityType.MascotContribution]: { untaken: unclaimed },
    [people.activity]: notice,
    [guilds.activity]: notice,
  },
  rankBoards: {
    [people.list]: talliedBoard(people.list, raceTerms(people)),
    [guilds.list]: talliedGuildBoard(guilds.list, guildRaceTerms(guilds)),
  },
  requests: [
    on(FamilyMascotRequest.feed, [arg.oneOf(Object.values(MascotOp))], tend),
    on(FunnyRequest.mascotReward, [arg.count], claimGrowth),
  ],
  /** Guilds that residents lead also see to the next stage. */
  guildDeeds(world, guild, present) {
    const activity = runningMascots(world);
    if (!activity) return;
    for (const person of present) {
      // Each person present eats or not by a draw of his own, against a zeal that is asked for
      // under the name of this round.
      if (world.random() >= person.zeal(`mascot ${activity.round}`, RARITY)) continue;
      // Residents pay nothing and have no crits, but eat many portions at once: with 4 from
      // randomBelow it is 10 * (25 + 4) = 290 experience.
      feed(guild, person, activity, FOOD_EXPERIENCE * (MEALS.least + world.randomBelow(MEALS.spread)));
    }
    const mascot = mascotOf(world, guild, activity);
    // Looked at after the meals, so that food just eaten can complete a stage. It rises one step a
    // call at most, and without cost. Where a player leads, the step is left to the members' own
    // requests.
    if (isResident(leaderOf(world, guild)) && mascotNext(activity, mascot)?.op === MascotOp.StepUp) {
      Object.assign(mascot, steppedUp(mascot));
    }
  },
  seedVeteran: (player) => giveConfigured(player, "VETERAN_MASCOT_GOODS"),
});
