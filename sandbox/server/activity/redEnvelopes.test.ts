/*
 * Checks the daily envelopes, the count of days with a payment and the packs that pay back, by
 * moving the server's clock day by day. Payments are either emitted as a charged event or bought
 * and confirmed in full where the purchase itself matters. As an attempt returns undefined on
 * success, the tests turn results into true for accepted and false for refused.
 */
import { tierId } from "@sandbox/content/activity/defineActivity";
import { SIX_YUAN_TICKET } from "@sandbox/content/shop/samplePacks";
import { DAY } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { confirmPayment } from "@tests/shop/confirmPayment";
import { expect, test } from "vitest";
import { ActivityType } from "@/activity/model/ActivityType";
import { FunnyRequest, TierOp } from "@/activity/model/protocol";
import { CashOut, EnvelopeOp } from "@/activity/redEnvelopes/protocol";
import { PlayerRequest } from "@/core/player/protocol";
import { PaymentPush } from "@/shop/payment/protocol";
import { MailPush, MailRequest } from "@/social/mail/protocol";
import { charged } from "../shop/payments";
import { ActivityRun } from "./ActivityRun";

test("an envelope a day for a week; seven days with a payment release their money once", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.gm("chapter 40");
  const open = () => ann.attempt(PlayerRequest.redEnvelope, EnvelopeOp.Open);
  const payOut = () => ann.attempt(PlayerRequest.redEnvelope, EnvelopeOp.CashOut, CashOut.Envelopes);
  const opened: boolean[] = [];
  for (let day = 1; day <= 8; day++) {
    // Two attempts a day: the first should succeed and the second be refused. Eight days give 16
    // entries, and both of the last two are false as the week is over.
    opened.push(open() === undefined, open() === undefined);
    if (day === 8) break;
    // Asked before the day's payments, so even on day 7 only six paid days count and the money is
    // still held.
    expect(payOut()).toBeDefined();
    // Two payments on one day must count once. If each counted, the seventh would fall on day 4
    // and the refusal expected on day 5 would not come.
    for (const yuan of [1, 6]) ann.onServer((player) => charged.emit(player, yuan));
    server.advance(DAY);
  }
  expect(opened).toEqual([...Array(7).fill([true, false]).flat(), false, false]);
  expect([payOut() === undefined, payOut() === undefined]).toEqual([true, false]);

  // Whoever comes now could not pay on seven days before the gifts end.
  const late = server.login("late");
  late.gm("chapter 40");
  expect(late.attempt(PlayerRequest.redEnvelope, EnvelopeOp.Open)).toContain("no envelope");
});

test("a payment that is confirmed while the player is away counts for its day", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  const pay = () => ann.onServer((player) => charged.emit(player, 6));
  pay();
  ann.logout();
  server.advance(DAY);
  // Ann is logged out now. The payment before the logout and this one fall on different days,
  // which makes 2.
  pay();
  const days = ann.onServer((player) => ActivityRun.ofType(player, ActivityType.OneYuanGift)[0]?.state.actData.p1);
  expect(days).toBe(2);
});

test("a pack that pays back is bought, taken and paid out once, at the latest when the round ends", async () => {
  const server = await startTestServer();
  server.advance(12 * DAY);
  const ann = server.login("ann");
  const [tier, other] = [tierId(ActivityType.DirectCash, 1), tierId(ActivityType.DirectCash, 2)];
  const payOut = () => ann.attempt(PlayerRequest.redEnvelope, EnvelopeOp.CashOut, CashOut.Tier, tier) === undefined;
  expect(payOut()).toBe(false);
  // It would turn into money.
  ann.gm(`give ${SIX_YUAN_TICKET} 1`);
  // Both packs are bought but only the second in this list is taken and cashed out below, which
  // leaves the other for the mail.
  for (const bought of [other, tier]) {
    ann.send(FunnyRequest.reward, null, null, null, bought, { op: TierOp.Buy });
    confirmPayment(server, ann.last(PaymentPush.created));
  }
  // Buying alone is not enough: the pack must be taken before its money can be paid out.
  expect(payOut()).toBe(false);
  ann.send(FunnyRequest.reward, null, null, null, tier, { op: TierOp.Take });
  expect([payOut(), payOut()]).toEqual([true, false]);
  server.advance(5 * DAY);
  const [letter] = ann
    .pushes(MailPush.some)
    .flat()
    .filter(({ key }) => key === "cash_paid");
  // The letter names 6 for the pack never cashed out. The one paid by hand must not be in the sum.
  expect(ann.send(MailRequest.open, null, letter?.eid ?? 0).last(MailPush.details)?.[0]?.args).toEqual([6]);
});
