/*
 * Lets a player choose one great prize of the running edition and turns the great prizes that a
 * draw brings into that one. The choice lives in the run's actData.p1: choose writes it, and check
 * and terms read it through choiceOf, so choosing has to come before drawing. After a draw the
 * listener adds to the race score and has the activity changes sent, and the report works out
 * afresh how many draws remain until the certain prize.
 */
import { arg, defineServerFeature, ensure, found, on, type Player, when } from "@sandbox/server/runtime";
import { TemplateManager } from "@/core/config/TemplateManager";
import { previewGoods } from "@/core/goods/goodsList";
import { DRAW_SWITCH } from "@/draw/hub/protocol";
import { drawsLeft, parseGuarantees } from "@/draw/shared/prizes";
import { CostKind } from "@/draw/shared/protocol";
import { SKY_GOD_LUCK, SkyGodActivity, SkyGodOp, SkyGodRequest } from "@/draw/skyGod/protocol";
import { isOffered, isWinnable, skyGodChoices, skyGodCost, skyGodPools } from "@/draw/skyGod/rules";
import { RankType } from "@/social/ranks/RankType";
import { ActivityRun, ensureRunning } from "../activity/ActivityRun";
import { sendActivityChanges } from "../activity/activities";
import { type Race, raceBoard, raceNow } from "../activity/raceBoards";
import { nothing, notice } from "../activity/unclaimed";
import { conditionTest } from "../core/conditions";
import { giveConfigured } from "../core/goods/inventory";
import { addRankScore } from "../social/ranks/tally";
import { draw, drawInfo, drawn } from "./shared/draws";
import { refusableBySource } from "./shared/refusable";

const race: Race = { list: RankType.SKYGOD_LOTTERY_RANK, activity: SkyGodActivity.Rank, keenest: 80 };

const runningEdition = (player: Player): ActivityRun => ensureRunning(ActivityRun.running(player, SkyGodActivity.Draw));

/**
 * An activity without p1 counts as step 1.
 */
const stepOf = ({ activity }: ActivityRun): number => activity.p1 ?? 1;

/**
 * Gives undefined before the first choice, and also when the stored id is not among the choices of
 * the present step, so callers must handle both.
 */
const choiceOf = (run: ActivityRun) => skyGodChoices(stepOf(run)).find(({ id }) => id === run.state.actData.p1);

function choose(player: Player, choiceId: number): void {
  const run = runningEdition(player);
  const choice = found(
    skyGodChoices(stepOf(run)).find(({ id }) => id === choiceId),
    "no such prize",
  );
  // Both checks stand before the write, so a refused choice leaves the earlier one in force.
  ensure(isOffered(choice, conditionTest(player)), "not offered yet");
  run.state.actData.p1 = choiceId;
  player.beforeCommit(sendActivityChanges);
}

/** Draws until the chosen prize comes for certain. */
function certainIn(player: Player): number {
  // Only the first guarantee of the template counts here; without one the answer is 0.
  const [guarantee] = parseGuarantees(TemplateManager.getLuckTemplete(SKY_GOD_LUCK)?.pity);
  return guarantee ? drawsLeft(drawInfo(player, SKY_GOD_LUCK), guarantee.draws, [guarantee.id]) : 0;
}

export default defineServerFeature({
  draws: {
    [SKY_GOD_LUCK]: {
      switchId: DRAW_SWITCH,
      check: (player) => ensure(choiceOf(runningEdition(player)) !== undefined, "no great prize chosen"),
      cost: (player, draws) => skyGodCost(runningEdition(player).activity.p4, draws),
      terms(player) {
        const run = runningEdition(player);
        const chosen = found(choiceOf(run), "no great prize chosen");
        const [guarantee] = parseGuarantees(TemplateManager.getLuckTemplete(SKY_GOD_LUCK)?.pity);
        // Without a guarantee the set is built from undefined and stays empty, so that no prize is
        // exchanged.
        const isGreat = new Set(guarantee && previewGoods(guarantee.preId).map(({ tid }) => tid));
        return {
          pools: skyGodPools(stepOf(run)),
          allows: isWinnable(stepOf(run), conditionTest(player)),
          // The chosen prize brings its own count. If the guarantee's preview lists goods 7 and 8
          // and the player chose 8, a drawn 7 becomes 8 in the chosen amount, while a drawn 9
          // passes unchanged.
          becomes: (prize) => (isGreat.has(prize.tid) ? { tid: chosen.tid, count: chosen.count } : prize),
        };
      },
    },
  },
  requests: [
    on(SkyGodRequest.sky, [SkyGodOp.Choose, arg.count], (player, _op, choice) => choose(player, choice)),
    on(SkyGodRequest.sky, [SkyGodOp.Draw, arg.oneOf(Object.values(CostKind)), arg.count], (player, _op, kind, count) =>
      refusableBySource(draw)(player, SKY_GOD_LUCK, kind, count),
    ),
  ],
  activityKinds: {
    [SkyGodActivity.Draw]: {
      // The spread makes a new object, so p2 appears in the report without being written into the
      // stored state.
      report: ({ player, state }) => ({ actData: { ...state.actData, p2: certainIn(player) } }),
      untaken: nothing,
    },
    [race.activity]: notice,
  },
  listeners: [
    when(drawn, (player, type, { length }) => {
      // The event also tells of other draws, which must not count for this race.
      if (type !== SKY_GOD_LUCK) return;
      // The score grows by the length of the list, so ten prizes add 10, and only while the race
      // is on.
      if (raceNow(player.world, race)) addRankScore(player, race.list, length);
      player.beforeCommit(sendActivityChanges);
    }),
  ],
  rankBoards: { [race.list]: raceBoard(race) },
  seedVeteran: (player) => giveConfigured(player, "VETERAN_SKY_GOD_GOODS"),
});
