/*
 * Adds up what a player pays in a day, pays out the steps which that sum reaches, and counts for
 * each tier the days on which it was reached. `countPayment` raises `yuan` on every `charged`
 * event, and `claimAwards` pays all waiting steps at once and marks them in `claimed`. Steps left
 * waiting in a day's record are mailed, while the day counts live on in a record of their own.
 */
import {
  arg,
  dailyRecord,
  defineServerFeature,
  ensure,
  on,
  type Player,
  playerRecord,
  when,
} from "@sandbox/server/runtime";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { DailyAwardOp, TimedActivityPush, TimedActivityRequest } from "@/guide/timed/protocol";
import { rechargeSteps, rechargeTiers } from "@/guide/timed/rules";
import { type HallStep, isWaiting } from "@/guide/welfare/hallRules";
import { stageBit } from "@/guide/welfare/rules";
import { give } from "../core/goods/inventory";
import { charged } from "../shop/payments";
import { mailUnclaimed } from "../social/mail/mail";

const goodsOf = (steps: readonly HallStep[]): GoodsAmount[] => steps.flatMap(({ goods }) => goods);

const today = dailyRecord(
  "dailyRecharge",
  () => ({ yuan: 0, claimed: 0 }),
  (player, left) => mailUnclaimed(player, goodsOf(rechargeSteps(left).filter(isWaiting))),
);
/** By a tier's amount, the days on which it was reached. */
const dayCounts = playerRecord("rechargeDays", (): Record<number, number> => ({}));

const sendRecord = (player: Player) => player.push(TimedActivityPush.dailyRecharge, today.of(player));

function sendDayCount(player: Player, yuan: number): void {
  player.push(TimedActivityPush.dailyRecharge, { [`days_${yuan}`]: dayCounts.of(player)[yuan] ?? 0 });
}

function countPayment(player: Player, yuan: number): void {
  const record = today.of(player);
  const counts = dayCounts.of(player);
  // Runs before `yuan` grows, so that a tier counts once a day, with the payment that crosses it.
  // After 30, a payment of 70 counts a tier of 100 but not one of 30 again.
  for (const tier of rechargeTiers().filter((tier) => tier > record.yuan && tier <= record.yuan + yuan)) {
    counts[tier] = (counts[tier] ?? 0) + 1;
    sendDayCount(player, tier);
  }
  record.yuan += yuan;
  sendRecord(player);
}

function claimAwards(player: Player): void {
  const record = today.of(player);
  const steps = rechargeSteps(record);
  const waiting = steps.filter(isWaiting);
  ensure(waiting.length > 0, "no award waits");
  // The bit belongs to the position among all steps, not among the waiting ones: if the first is
  // claimed already, the second still gets the bit of index 1.
  for (const step of waiting) record.claimed |= stageBit(steps.indexOf(step));
  give(player, goodsOf(waiting), GoodsReason.Reward);
  sendRecord(player);
}

export default defineServerFeature({
  requests: [
    on(TimedActivityRequest.dailyAward, [DailyAwardOp.Claim], claimAwards),
    on(TimedActivityRequest.dailyAward, [DailyAwardOp.DayCount, arg.count], (player, _op, yuan) =>
      sendDayCount(player, yuan),
    ),
  ],
  listeners: [when(charged, countPayment)],
  onLogin: sendRecord,
  onNewDay: sendRecord,
});
