/*
 * Counts the jumps that a client reports and keeps the plays that misses use up. The client sends
 * the id of the jump that is due and whether it landed; `endJump` checks this against the stored
 * state, and a landing draws the next id and may score in the race. Plays are stored as a number
 * with a time, so they are brought up to the present with `playsAt` before they are checked or
 * shown.
 */
import { arg, defineServerFeature, ensure, on, type Player } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import { FunnyRequest } from "@/activity/model/protocol";
import { JUMP_ITEM_KIND, JUMP_MS, JumpResult, type JumpRun, JumpStep, SHIFT_MS } from "@/pve/puzzles/jump/rules";
import { playsAt, playTerms, takePlays } from "@/pve/puzzles/plays";
import { RankType } from "@/social/ranks/RankType";
import type { ActivityKind } from "../../activity/ActivityKind";
import { ActivityRun, ensureRunning } from "../../activity/ActivityRun";
import { sendActivityChanges } from "../../activity/activities";
import { type Race, raceBoard, raceNow } from "../../activity/raceBoards";
import { notice, unclaimed } from "../../activity/unclaimed";
import { ticketEffect } from "../../core/goods/using";
import { refuseWithTip } from "../../core/notices";
import { addRankScore } from "../../social/ranks/tally";

const JUMPS = 1_000_000;

const race: Race = { list: RankType.JUMP_RANK, activity: ActivityType.JumpRank, keenest: 400 };

/**
 * The state is made on first use, with full plays and a first jump id.
 */
function jumpOf({ player, state, activity }: ActivityRun): JumpRun {
  const { p5 } = state.actData;
  p5.jump ??= { plays: { left: playTerms(activity).most, since: 0 }, randomId: player.world.randomBelow(JUMPS) };
  return p5.jump;
}

function runningJump(player: Player): { run: ActivityRun; jump: JumpRun } {
  const run = ensureRunning(ActivityRun.running(player, ActivityType.JumpGame));
  // The changes go out before the commit, so they include what the caller alters after this call.
  player.beforeCommit(sendActivityChanges);
  return { run, jump: jumpOf(run) };
}

/** A miss takes a play, and the next one goes on from the same cloud. */
function endJump(player: Player, landed: boolean, randomId: number): void {
  const { run, jump } = runningJump(player);
  // A landing replaces the id, so the same report sent again no longer matches. A miss keeps it,
  // and the same jump stays due.
  ensure(randomId === jump.randomId, "another jump is due");
  // A landing costs nothing, yet it too needs a play left.
  const { left } = playsAt(jump.plays, player.second, playTerms(run.activity));
  if (left < 1) refuseWithTip("climbstairs_9");
  if (!landed) {
    jump.plays = takePlays(jump.plays, 1, player.second, playTerms(run.activity)) ?? jump.plays;
    return;
  }
  // `p2` is the time of the last landing and counts as 0 before the first, which therefore passes.
  // Misses return earlier and are not held to this wait.
  ensure(player.now >= (run.state.actData.p2 || 0) + JUMP_MS + SHIFT_MS, "no jump is that quick");
  run.state.actData.p2 = player.now;
  run.state.actData.p1++;
  jump.randomId = player.world.randomBelow(JUMPS);
  if (raceNow(player.world, race)) addRankScore(player, race.list, 1);
}

const jumping: ActivityKind = {
  report(run) {
    const jump = jumpOf(run);
    jump.plays = playsAt(jump.plays, run.player.second, playTerms(run.activity));
    return {};
  },
  untaken: unclaimed,
};

export default defineServerFeature({
  activityKinds: { [ActivityType.JumpGame]: jumping, [race.activity]: notice },
  rankBoards: { [race.list]: raceBoard(race) },
  requests: [
    on(
      FunnyRequest.jumpState,
      [ActivityType.JumpGame, JumpStep.Ended, arg.natural, arg.natural, undefined],
      (player, _type, _step, result, randomId) => endJump(player, result === JumpResult.Landed, randomId),
    ),
  ],
  goodsEffects: [
    ticketEffect(JUMP_ITEM_KIND, (player, count) => {
      const { run, jump } = runningJump(player);
      const terms = playTerms(run.activity);
      const { left } = playsAt(jump.plays, player.second, terms);
      // Tickets that would exceed the limit are refused as a whole. With a limit of 10 and 9 left,
      // one ticket fits, but a second would make 11.
      if (left + count > terms.most) refuseWithTip("climbstairs_17");
      jump.plays = takePlays(jump.plays, -count, player.second, terms) ?? jump.plays;
    }),
  ],
});
