/*
 * Pays a daily sign-in and the stages that a number of sign-ins opens, in cycles whose stage goods
 * depend on the round. One request serves both: `SIGN_TODAY` signs in, and another number claims
 * the stage one below it, as stages count from 0. When a day begins after a full cycle,
 * `startNextCycle` pays what is left and starts the count again.
 */
import { arg, dailyRecord, defineServerFeature, ensure, on, type Player, playerRecord } from "@sandbox/server/runtime";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { RewardHallPush, RewardHallRequest, SIGN_TODAY, WELFARE_SWITCH } from "@/guide/welfare/protocol";
import { CYCLE_DAYS, claimableStages, dayPreviewKey, stageBit, stagePreviewKey } from "@/guide/welfare/rules";
import { give } from "../core/goods/inventory";
import { ensureOpen } from "../core/switches";
import { giveOrMail } from "../social/mail/mail";

/**
 * `count` and `claimedStages` belong to the current cycle and are cleared with it; `total` runs on
 * through all cycles.
 */
export const signIns = playerRecord("signIn", () => ({ count: 0, round: 1, total: 0, claimedStages: 0 }));
const today = dailyRecord("signedToday", () => ({ signed: false }));

function sendSignInfo(player: Player): void {
  const { count, round, total, claimedStages } = signIns.of(player);
  const sd = Number(today.of(player).signed);
  player.push(RewardHallPush.sign, { sc: count, sd, sr: round, sac: total, ss: claimedStages });
}

function signIn(player: Player): void {
  ensureOpen(player, WELFARE_SWITCH);
  ensure(!today.of(player).signed, "signed already");
  const record = signIns.of(player);
  today.of(player).signed = true;
  // Raised before the goods are looked up, because day keys count from 1: the first sign-in of a
  // cycle pays day 1.
  record.count++;
  record.total++;
  give(player, previewGoods(dayPreviewKey(record.count)), GoodsReason.Reward);
  sendSignInfo(player);
}

const stageGoods = ({ round }: { round: number }, stage: number): GoodsAmount[] =>
  previewGoods(stagePreviewKey(round, stage));

function claimStage(player: Player, stage: number): void {
  const record = signIns.of(player);
  ensure(claimableStages(record.count, record.claimedStages).includes(stage), "no such stage waits");
  record.claimedStages |= stageBit(stage);
  give(player, stageGoods(record, stage), GoodsReason.Reward);
  sendSignInfo(player);
}

/** What the full cycle left unclaimed is paid, not lost. After the last cycle of the table comes the first again. */
function startNextCycle(player: Player): void {
  const record = signIns.of(player);
  // Has to be read before the reset below, which clears the count and the marks it depends on.
  const left = claimableStages(record.count, record.claimedStages);
  giveOrMail(
    player,
    left.flatMap((stage) => stageGoods(record, stage)),
    GoodsReason.Drop,
  );
  // A round exists if its first stage has goods. If round 3 is the last, stage 0 of round 4 is
  // empty and the round goes back to 1.
  const hasNext = previewGoods(stagePreviewKey(record.round + 1, 0)).length > 0;
  Object.assign(record, { count: 0, claimedStages: 0, round: hasNext ? record.round + 1 : 1 });
}

export default defineServerFeature({
  requests: [
    on(RewardHallRequest.sign, [SIGN_TODAY], signIn),
    on(RewardHallRequest.sign, [arg.count], (player, number) => claimStage(player, number - 1)),
  ],
  onLogin: sendSignInfo,
  onNewDay(player) {
    // Waiting for the next day leaves the player the rest of the last day to claim stages himself.
    if (signIns.of(player).count >= CYCLE_DAYS) startNextCycle(player);
    sendSignInfo(player);
  },
});
