/*
 * Lets a player with a bowl place one deposit of point currency, earn interest on it in coins and
 * take it back whole, and counts refining and online time towards three passes. The bank requests
 * go through account, which checks the switch and the bowl before money moves. The deposit lives
 * in the bowl record: tcinterest is the sum, gtime the second from which it grows, interest what
 * was put aside at withdrawal. Each accepted request ends by sending that record to the player.
 */
import { arg, defineServerFeature, ensure, on, type Player, sessionMemory, when } from "@sandbox/server/runtime";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { MINUTE_SECONDS } from "@/core/time/units";
import { sumOf } from "@/core/utils/lists";
import { refiningSeconds } from "@/items/refining/rules";
import { JBowlGoods, JBowlOp, JBowlRequest, JBowlSwitch } from "@/shop/jewelBowl/protocol";
import { bankTerms, dueInterest } from "@/shop/jewelBowl/rules";
import { PassType } from "@/shop/passes/rules";
import { charge, give } from "../../core/goods/inventory";
import { ensureOpen } from "../../core/switches";
import { offeringsRefined } from "../../fairy/explore/landGod";
import { materialsRefined } from "../../items/refining";
import { countForPass } from "../passes/passBook";
import { bowls, endOfFirstInvestments, ensureBowl, hasBowl, sendBowl } from "./bowl";

function account(player: Player) {
  ensureOpen(player, JBowlSwitch.Bank);
  ensureBowl(player);
  return bowls.of(player);
}

function deposit(player: Player, amount: number): void {
  const record = account(player);
  // A second deposit is refused until the first is withdrawn. Without bank terms the optional
  // chain yields undefined, which refuses the deposit as well.
  ensure(record.tcinterest === 0 && bankTerms()?.amounts.includes(amount), "no such deposit");
  charge(player, [{ tid: Currency.point, count: amount }], GoodsReason.Deposit);
  Object.assign(record, { tcinterest: amount, gtime: player.second });
  sendBowl(player);
}

/** Interest that is due stays; what was still growing is lost. */
function withdraw(player: Player): void {
  const record = account(player);
  ensure(record.tcinterest > 0, "no deposit");
  give(player, [{ tid: Currency.point, count: record.tcinterest }], GoodsReason.Reward);
  // The new values are worked out before Object.assign writes them, so dueInterest still sees the
  // old sum and start time.
  Object.assign(record, { interest: dueInterest(record, player.second), tcinterest: 0, gtime: 0 });
  sendBowl(player);
}

function takeInterest(player: Player): void {
  const record = account(player);
  const count = dueInterest(record, player.second);
  ensure(count > 0, "no interest yet");
  give(player, [{ tid: JBowlGoods.coin, count }], GoodsReason.Reward);
  // A deposit that has not borne interest yet goes on growing.
  const isDue = count > record.interest;
  // With 50 coins put aside and 50 due, nothing new has ripened and gtime stays. With 80 due, the
  // growing part has paid out and its clock starts again now.
  Object.assign(record, { interest: 0, gtime: isDue ? player.second : record.gtime });
  sendBowl(player);
}

/** Of the time that a player with a bowl has spent online. */
const watch = sessionMemory(({ second }) => ({ since: second }));

function countRefining(player: Player, pass: number, materials: readonly number[]): void {
  // The pass advances by seconds, summed over the whole batch.
  if (hasBowl(player)) countForPass(player, pass, sumOf(materials, refiningSeconds));
}

export default defineServerFeature({
  passes: {
    [PassType.RefiningTime]: { endSecond: endOfFirstInvestments },
    [PassType.TimeOnline]: {},
    [PassType.LandGodTime]: {},
  },
  listeners: [
    when(materialsRefined, (player, materials) => countRefining(player, PassType.RefiningTime, materials)),
    when(offeringsRefined, (player, offerings) => countRefining(player, PassType.LandGodTime, offerings)),
  ],
  requests: [
    on(JBowlRequest.operate, [JBowlOp.Deposit, arg.count], (player, _op, amount) => deposit(player, amount ?? 0)),
    on(JBowlRequest.operate, [JBowlOp.Withdraw], withdraw),
    on(JBowlRequest.operate, [JBowlOp.TakeInterest], takeInterest),
  ],
  onSecond(player) {
    const minute = watch.of(player);
    if (player.second - minute.since < MINUTE_SECONDS) return;
    // The mark moves before the bowl is checked, so minutes spent online without a bowl are
    // dropped and not saved up until activation.
    minute.since = player.second;
    if (hasBowl(player)) countForPass(player, PassType.TimeOnline, MINUTE_SECONDS);
  },
});
