/*
 * Runs the climb through towers in which each stair tried costs a play and each one won changes
 * the climber's power. `mountStair` handles one step and hands over to `clearTower` at the top
 * layer, which moves the climb to the next tower and leaves a box to be claimed. The boxes are
 * counted in the run's `purchases`, from which `climbing` derives what can still be taken. The
 * tower itself is not stored but worked out from the number of towers cleared.
 */
import { arg, defineServerFeature, ensure, found, on, type Player } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import { playsAt, playTerms, takePlays } from "@/pve/puzzles/plays";
import { StairsOp, StairsRequest } from "@/pve/puzzles/protocol";
import { atFoot, type Climb, mount, TOP_LAYER, towerAfter } from "@/pve/puzzles/stairs/rules";
import { RankType } from "@/social/ranks/RankType";
import type { ActivityKind } from "../../activity/ActivityKind";
import { ActivityRun, ensureRunning } from "../../activity/ActivityRun";
import { sendActivityChanges } from "../../activity/activities";
import { type Race, raceBoard, raceNow } from "../../activity/raceBoards";
import { notice, purchases } from "../../activity/unclaimed";
import { refuseWithTip } from "../../core/notices";
import { addRankScore } from "../../social/ranks/tally";

const race: Race = { list: RankType.CLIMBSTAIRS_RANK, activity: ActivityType.ClimbStairsRank, keenest: 70 };

/**
 * The first use puts the player at the foot of the first tower with full plays.
 */
function climbOf({ state, activity }: ActivityRun): Climb {
  state.actData.p5.climb ??= { ...atFoot(0), plays: { left: playTerms(activity).most, since: 0 } };
  return state.actData.p5.climb;
}

function runningClimb(player: Player): { run: ActivityRun; climb: Climb } {
  const run = ensureRunning(ActivityRun.running(player, ActivityType.ClimbStairs));
  player.beforeCommit(sendActivityChanges);
  return { run, climb: climbOf(run) };
}

/** A lost fight takes its play, and leaves all else as it was. */
function mountStair(player: Player, layer: number): void {
  const { run, climb } = runningClimb(player);
  const stair = found(
    towerAfter(climb.chapters).stairs.find((it) => it.layer === layer),
    "no such stair",
  );
  ensure(!climb.held.includes(layer), "held already");
  // The play is taken after the stair has been checked, so an unknown or held stair costs nothing,
  // and before the fight, so a lost one still costs it. `takePlays` gives undefined when too few
  // are left.
  climb.plays = takePlays(climb.plays, 1, player.second, playTerms(run.activity)) ?? refuseWithTip("climbstairs_9");
  const power = mount(climb.power, stair);
  if (power === undefined) return;
  Object.assign(climb, { power, layer, held: [...climb.held, layer] });
  if (layer === TOP_LAYER) clearTower(run, climb);
}

/** Its box belongs to the tier that covers it, as if it had been bought there. */
function clearTower({ player, tiers, state: { purchases } }: ActivityRun, climb: Climb): void {
  Object.assign(climb, atFoot(climb.chapters + 1));
  // `chapters` already includes the tower just cleared. The first tier that reaches it is taken,
  // so the tiers must stand in rising order: with limits of 3 and 6, the fourth tower falls to the
  // second. Beyond the last tier there is no box.
  const tier = tiers.find(({ condition }) => condition.p1 >= climb.chapters);
  if (tier) purchases[tier.id] = (purchases[tier.id] ?? 0) + 1;
  if (raceNow(player.world, race)) addRankScore(player, race.list, 1);
}

function startAfresh(player: Player): void {
  const { run, climb } = runningClimb(player);
  const { held, plays, chapters } = climb;
  ensure(held.length > 0, "at the foot already");
  // The negative count gives back a play for each stair held; plays lost in fights stay spent.
  // After one loss and one win, 28 of 30 become 29.
  const returned = takePlays(plays, -held.length, player.second, playTerms(run.activity));
  Object.assign(climb, atFoot(chapters), { plays: returned });
}

const climbing: ActivityKind = {
  // Boxes won at the tier less those already taken.
  progress: ({ state }, tier) => (state.purchases[tier.id] ?? 0) - tier.haveGet,
  /** All the boxes that wait there. */
  receive: (run, tier) => run.claim(tier, Math.max(run.progressOf(tier), 1)),
  report(run) {
    const climb = climbOf(run);
    // The stored plays are brought up to the present, so the client is shown those that have come
    // back since.
    climb.plays = playsAt(climb.plays, run.player.second, playTerms(run.activity));
    return {};
  },
  untaken: purchases,
};

/**
 * Both requests share one message id and are told apart by the operation that follows the activity
 * type.
 */
export default defineServerFeature({
  activityKinds: { [ActivityType.ClimbStairs]: climbing, [race.activity]: notice },
  rankBoards: { [race.list]: raceBoard(race) },
  requests: [
    on(StairsRequest.climb, [ActivityType.ClimbStairs, StairsOp.Climb, arg.count], (player, _type, _op, layer) =>
      mountStair(player, layer ?? 0),
    ),
    on(StairsRequest.climb, [ActivityType.ClimbStairs, StairsOp.StartAfresh, null], startAfresh),
  ],
});
