/*
 * Sends companions to work in a mine event and pays the reward when their time is over. The
 * player's event record holds the start, the end and the companions, while `mines` holds the id of
 * the one mine at work, or 0 for none. `send` fills both and sets a timer, which only tells the
 * client and pays nothing. The reward comes through `claim` once the end is reached, or through
 * `finishNow` for a price before it, and both finish in `take`, which frees the player for another
 * mine.
 */
import { arg, defineServerFeature, ensure, found, on, type Player, playerTimer, SECOND } from "@sandbox/server/runtime";
import { CommonPush } from "@/core/common/protocol";
import type { TriggerEventTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { parseGoodsList } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { EVENT_OPEN } from "@/pve/events/protocol";
import { MINING_EVENT, MiningOp, MiningRequest } from "@/warband/divine/area/protocol";
import { haste, suitsMine } from "@/warband/divine/area/rules";
import { DivinePush, FighterKind } from "@/warband/divine/protocol";
import { charge } from "../../core/goods/inventory";
import { finishEvent, storeEvent, triggerEvents } from "../../pve/events";
import { giveOrMail } from "../../social/mail/mail";
import { ensureBand } from "../bands";
import { barracksOf } from "./barracks";
import { mines } from "./cells";

/**
 * Undefined when the player has no record of the event, which is why callers reach into it with
 * `?.`.
 */
const recordOf = (player: Player, id: number) => triggerEvents.of(player)[id];

/**
 * Sending, hurrying and claiming all begin here, so none of them works on an event that is no mine
 * or isn't open for this player.
 */
function openMine(player: Player, id: number): TriggerEventTemp {
  const temp = found(TemplateManager.getTriggEventTempById(id), "no such event");
  ensure(temp.type === MINING_EVENT && recordOf(player, id)?.state === EVENT_OPEN, "no open mine");
  return temp;
}

/** Tells the player that the companions are back. */
const mined = playerTimer("divineMined", (player) => {
  // The mine is looked up when the timer fires, so the message carries its record as it is then.
  const { meid } = mines.of(player);
  const record = recordOf(player, meid);
  if (record) player.push(CommonPush.triggerEvents, { [meid]: record });
});

function setMine(player: Player, meid: number): void {
  // An id marks the mine as taken and 0 sets the player free, which `send` relies on for its limit
  // of one mine.
  mines.of(player).meid = meid;
  player.push(DivinePush.own, { meid });
}

function send(player: Player, id: number, companions: number[]): void {
  ensureBand(player);
  const temp = openMine(player, id);
  const { owns } = barracksOf(player);
  ensure(mines.of(player).meid === 0, "one mine at a time");
  // With `p5` at 3, [7, 8, 8] has the right length but only two different companions, and is
  // refused.
  ensure(companions.length === temp.p5 && new Set(companions).size === companions.length, "not the right number");
  ensure(
    companions.every((card) => owns(FighterKind.Companion, card) && suitsMine(card, temp)),
    "not fit for this mine",
  );
  const start = player.second;
  // An event without a time ends as it starts and can be claimed at once. Starting at second 1000
  // with a time of 3600, the work ends at 4600 and the timer fires at 4601.
  const endtime = start + (temp.time ?? 0);
  // The state stays open during the work, because `openMine` asks for it again when the player
  // claims or hurries.
  storeEvent(player, id, { state: EVENT_OPEN, start, endtime, msons: companions });
  // The player's clock may be a little behind.
  mined.set(player, (endtime + 1) * SECOND);
  setMine(player, id);
}

/** By the player's clock, a mine that has just been finished may still be at work: that costs nothing. */
function finishNow(player: Player, id: number): void {
  const temp = openMine(player, id);
  // The end is written by `send`, so a mine that nobody was sent to can't be hurried.
  const endtime = found(recordOf(player, id)?.endtime, "nothing to hurry");
  if (endtime > player.second) charge(player, [found(haste(temp), "it can't be hurried")], GoodsReason.Use);
  take(player, temp);
}

function claim(player: Player, id: number): void {
  const temp = openMine(player, id);
  // Without an end the comparison is with Infinity and fails, so an open mine can't be claimed
  // before anybody has worked there. The second of the end itself is already enough.
  ensure((recordOf(player, id)?.endtime ?? Infinity) <= player.second, "not finished");
  take(player, temp);
}

/**
 * Callers must have checked that the work is over or paid for, since nothing is checked here.
 */
function take(player: Player, temp: TriggerEventTemp): void {
  giveOrMail(player, parseGoodsList(temp.reward), GoodsReason.Reward);
  setMine(player, 0);
  finishEvent(player, temp, { msons: recordOf(player, temp.id)?.msons });
}

export default defineServerFeature({
  timers: [mined],
  requests: [
    on(MiningRequest.operate, [MiningOp.Send, arg.count, arg.list(arg.count)], (player, _op, id, companions) =>
      send(player, id, companions),
    ),
    on(MiningRequest.operate, [MiningOp.FinishNow, arg.count], (player, _op, id) => finishNow(player, id)),
    on(MiningRequest.operate, [MiningOp.Claim, arg.count], (player, _op, id) => claim(player, id)),
  ],
});
