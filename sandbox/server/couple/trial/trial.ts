/*
 * Ties the couple's trial to the server's requests, clock and rank board. A claim is checked
 * against the score and marked here, while the other operations go to settleFight and live fights
 * run through trialMode. The turn of the week depends on its order: unclaimed stages are mailed
 * while the old floors still stand, and then the floors are cleared.
 */
import {
  arg,
  defineServerFeature,
  ensure,
  found,
  Order,
  on,
  type Player,
  type World,
  when,
} from "@sandbox/server/runtime";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { COUPLE_SWITCH } from "@/couple/model/rules";
import { TRIAL_CAMP, TRIAL_TICKET, TrialOp, TrialRequest } from "@/couple/trial/protocol";
import { stageKey, stageScores, TRIAL_RANK_REWARDS } from "@/couple/trial/rules";
import { isStepClaimed } from "@/pve/modes/steps/damageSteps";
import { RankType } from "@/social/ranks/RankType";
import { give } from "../../core/goods/inventory";
import { ensureOpen } from "../../core/switches";
import { mailOwed } from "../../social/groups";
import { everyWeek } from "../../social/ranks/RankBoard";
import { mapLeft } from "../../world/maps";
import { coupleBoard, weeklyPairScore } from "../coupleBoard";
import { allCouples, inCouple, marriageChanged, playersOf } from "../couples";
import { coupleTickets } from "../tickets";
import { endPaidFight, settleFight, trialMode } from "./fights";
import { claims, scoreFor, sendTrial, stagesLeft, trials } from "./ordeals";

/**
 * Over seven days that is 21 tickets, which at 100 points for a floor gives the 2100 below.
 */
const TICKETS_A_DAY = 3;
/** What the most diligent residents reach in a week: a floor with every ticket. */
const RESIDENTS_SCORE = 2100;

function claimStage(player: Player, number: number): void {
  // Requests count stages from 1, the table and the bits from 0. A number of 0 gives index -1,
  // which finds no stage.
  const stage = number - 1;
  const score = scoreFor(player.world, inCouple(player));
  const record = claims.of(player);
  const needed = found(stageScores()[stage], "no such stage");
  ensure(score >= needed && !isStepClaimed(record.taken, stage), "nothing to claim");
  // Stage 0 adds 1 and stage 1 adds 2, so a player who has claimed both holds 3.
  record.taken |= 1 << stage;
  give(player, previewGoods(stageKey(stage)), GoodsReason.Reward);
  sendTrial(player);
}

function beginWeek(world: World): void {
  if (!everyWeek(world)) return;
  for (const couple of allCouples(world)) {
    // The score comes from the floors as they stand, so the letters must be made before the reset.
    // A millisecond back lies in the week that has ended, whose claims these are.
    for (const player of playersOf(world, couple)) mailOwed(player, stagesLeft(player, world.now - 1));
    // The best and dmg outlive the week: a couple that once felled four floors begins at floor 1
    // and may sweep up to the fourth.
    for (const ordeal of Object.values(trials.of(world, couple).bosses))
      Object.assign(ordeal, { fallen: 0, wounds: 0 });
  }
}

const tickets = coupleTickets(TRIAL_TICKET, TICKETS_A_DAY);

export default defineServerFeature({
  // The week's places are settled before it begins anew.
  order: Order.Late,
  bossModes: { [TRIAL_CAMP]: trialMode },
  requests: [
    on(TrialRequest.act, [arg.oneOf(Object.values(TrialOp)), arg.count], (player, op, target) => {
      ensureOpen(player, COUPLE_SWITCH);
      // The target is a stage number for a claim, and a map id otherwise.
      if (op === TrialOp.Claim) claimStage(player, target);
      else settleFight(player, op, target);
    }),
  ],
  rankBoards: {
    [RankType.CP_TRIAL_RANK]: coupleBoard({
      score: scoreFor,
      residentScore: (pair) => weeklyPairScore(pair, "trial", RESIDENTS_SCORE),
      rewards: TRIAL_RANK_REWARDS,
      period: everyWeek,
    }),
  },
  onLogin: sendTrial,
  onWorldNewDay: beginWeek,
  onNewDay(player) {
    tickets.onNewDay(player);
    // Whoever is offline gets the state at the next login.
    if (player.online) sendTrial(player);
  },
  listeners: [
    ...tickets.listeners,
    when(mapLeft, endPaidFight),
    when(marriageChanged, (player) => player.beforeCommit(sendTrial)),
  ],
});
