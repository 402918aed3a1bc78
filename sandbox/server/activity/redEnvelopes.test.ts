import { tierId } from "@sandbox/content/activity/defineActivity";
import { DAY } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { confirmPayment } from "@tests/shop/confirmPayment";
import { expect, test } from "vitest";
import { ActivityType } from "@/activity/model/ActivityType";
import { FunnyRequest, TierOp } from "@/activity/model/protocol";
import { CashOut, EnvelopeOp } from "@/activity/redEnvelopes/protocol";
import { PlayerRequest } from "@/core/player/protocol";
import { PaymentPush } from "@/shop/payment/protocol";
import { charged } from "../shop/payments";

test("an envelope a day for a week; seven days with a payment release their money once", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.gm("chapter 40");
  const open = () => ann.attempt(PlayerRequest.redEnvelope, EnvelopeOp.Open);
  const payOut = () => ann.attempt(PlayerRequest.redEnvelope, EnvelopeOp.CashOut, CashOut.Envelopes);
  const opened: boolean[] = [];
  for (let day = 1; day <= 8; day++) {
    opened.push(open() === undefined, open() === undefined);
    if (day === 8) break;
    expect(payOut()).toBeDefined();
    for (const yuan of [1, 6]) ann.onServer((player) => charged.emit(player, yuan));
    server.advance(DAY);
  }
  expect(opened).toEqual([...Array(7).fill([true, false]).flat(), false, false]);
  expect([payOut() === undefined, payOut() === undefined]).toEqual([true, false]);
});

test("a pack that pays back is bought, taken and paid out once", async () => {
  const server = await startTestServer();
  server.advance(12 * DAY);
  const ann = server.login("ann");
  const tier = tierId(ActivityType.DirectCash, 1);
  const payOut = () => ann.attempt(PlayerRequest.redEnvelope, EnvelopeOp.CashOut, CashOut.Tier, tier) === undefined;
  expect(payOut()).toBe(false);
  ann.send(FunnyRequest.reward, null, null, null, tier, { op: TierOp.Buy });
  confirmPayment(server, ann.last(PaymentPush.created));
  expect(payOut()).toBe(false);
  ann.send(FunnyRequest.reward, null, null, null, tier, { op: TierOp.Take });
  expect([payOut(), payOut()]).toEqual([true, false]);
});
