/*
 * Runs the couples' duels: tickets open a run with a stock of lives, duels won raise its best, and
 * that best earns weekly boxes and a place in the ranking. Client requests pass the switch check
 * and go through DEEDS by operation, while the duels themselves are fought in duelMode, which
 * writes its outcome into the same run. The run belongs to the couple, but opened boxes and bought
 * tickets are kept for each player. At the turn of the week unopened boxes have to be mailed
 * before the wins are cleared.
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
import { Currency } from "@/core/goods/currencies";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { PVP_SCENE, PVP_SWITCH, PVP_TICKET, PvpOp, PvpRequest } from "@/couple/pvp/protocol";
import { boxKey, PVP_RANK_REWARDS, pvpBoxes, pvpConf } from "@/couple/pvp/rules";
import { isStepClaimed } from "@/pve/modes/steps/damageSteps";
import { RankType } from "@/social/ranks/RankType";
import { charge, give } from "../../core/goods/inventory";
import { refuseWithTip } from "../../core/notices";
import { ensureOpen } from "../../core/switches";
import { mailOwed } from "../../social/groups";
import { everyWeek } from "../../social/ranks/RankBoard";
import { mapLeft } from "../../world/maps";
import { coupleBoard, weeklyPairScore } from "../coupleBoard";
import { allCouples, inCouple, marriageChanged, playersOf } from "../couples";
import { coupleTickets } from "../tickets";
import { duelMode, fight, leaveDuel } from "./duels";
import { bought, boxes, boxesLeft, runs, seasonAt, sendPvp, tellBoth } from "./runs";

const RESIDENTS_WINS = 24;

function enter(player: Player): void {
  const couple = inCouple(player);
  const run = runs.of(player.world, couple);
  const { ticket, needed, lives } = pvpConf();
  if (run.life > 0) refuseWithTip("cppvp_begun");
  charge(player, [{ tid: ticket, count: needed }], GoodsReason.Use);
  // best is left alone, so another run in the same week can only raise it. payer is what
  // ticketsLeft checks to decide whose tickets come back.
  Object.assign(run, { life: lives, wins: 0, payer: player.id });
  tellBoth(player.world, couple);
}

function buy(player: Player): void {
  const { ticket, price, purchases } = pvpConf();
  const record = bought.of(player);
  if (record.count >= purchases) refuseWithTip("co30");
  charge(player, [{ tid: Currency.point, count: price }], GoodsReason.Purchase);
  record.count++;
  give(player, [{ tid: ticket, count: 1 }], GoodsReason.Purchase);
  player.beforeCommit(sendPvp);
}

function claim(player: Player, number: number): void {
  const box = number - 1;
  const record = boxes.of(player);
  // The client counts boxes from 1, the bits count from 0: number 3 is box 2 and sets the bit
  // worth 4. Number 0 becomes -1, for which there is no box.
  const { curTarget } = found(pvpBoxes()[box], "no such box");
  // best decides, not wins, since entering a new run sets wins back to 0.
  const { best } = runs.of(player.world, inCouple(player));
  ensure(best >= curTarget && !isStepClaimed(record.taken, box), "nothing to claim");
  record.taken |= 1 << box;
  give(player, previewGoods(boxKey(box)), GoodsReason.Reward);
  sendPvp(player);
}

function beginWeek(world: World): void {
  if (!everyWeek(world)) return;
  for (const couple of allCouples(world)) {
    // The moment before now still lies in the ended week, so that week's claims are looked up.
    // boxesLeft reads best, so this must come before the reset.
    for (const player of playersOf(world, couple)) mailOwed(player, boxesLeft(player, world.now - 1));
    // A run goes on, but what it has won has been paid for.
    Object.assign(runs.of(world, couple), { wins: 0, best: 0 });
  }
}

const DEEDS: Record<number, (player: Player, box: number) => void> = {
  [PvpOp.Enter]: enter,
  [PvpOp.Buy]: buy,
  [PvpOp.Fight]: fight,
  [PvpOp.Claim]: claim,
};

const tickets = coupleTickets(PVP_TICKET, 1);

export default defineServerFeature({
  order: Order.Late,
  bossModes: { [PVP_SCENE]: duelMode },
  requests: [
    on(PvpRequest.act, [arg.oneOf(Object.values(PvpOp)), arg.natural], (player, op, box) => {
      ensureOpen(player, PVP_SWITCH);
      ensure(op === PvpOp.Claim || box === 0, "only a claim names a box");
      DEEDS[op]?.(player, box);
    }),
  ],
  rankBoards: {
    [RankType.CP_PVP_RANK]: coupleBoard({
      score: (world, couple) => runs.of(world, couple).best * pvpConf().score,
      // Rounding before multiplying gives residents whole wins, as couples have.
      residentScore: (pair) => Math.floor(weeklyPairScore(pair, "duel", RESIDENTS_WINS)) * pvpConf().score,
      rewards: PVP_RANK_REWARDS,
      period: everyWeek,
      endedSeason: (world) => seasonAt(world, world.now - 1),
    }),
  },
  onLogin: sendPvp,
  onWorldNewDay: beginWeek,
  onNewDay(player) {
    tickets.onNewDay(player);
    if (player.online) sendPvp(player);
  },
  listeners: [
    ...tickets.listeners,
    when(mapLeft, (player, map, hasLostLink) => {
      // A settled duel has already been removed from the run, so leaving the map after it costs no
      // life.
      if (map?.type === PVP_SCENE) leaveDuel(player, hasLostLink);
    }),
    when(marriageChanged, (player) => player.beforeCommit(sendPvp)),
  ],
});
