/*
 * Plays one pass through on a test server: free rewards first, then the purchase, then the mail
 * for what was left. Each step builds on the claims and progress of the one before, so their order
 * matters.
 */
import { DAY } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { confirmPayment } from "@tests/shop/confirmPayment";
import { expect, test } from "vitest";
import { ActivityType } from "@/activity/model/ActivityType";
import { FunnyPush, FunnyRequest, TierStatus } from "@/activity/model/protocol";
import { ActivityPassOp } from "@/activity/passes/rules";
import { PaymentPush } from "@/shop/payment/protocol";
import { MailPush } from "@/social/mail/protocol";
import { advancePass } from "./passes";

test("the pass of an activity pays more once it is bought, and mails what was earned with it", async () => {
  const server = await startTestServer();
  server.advance(7 * DAY);
  const ann = server.login("ann");
  const type = ActivityType.Pass1;
  const [first = 0, second = 0] = [type * 100 + 1, type * 100 + 2];
  const ask = (tier: number, op: number) => ann.attempt(FunnyRequest.reward, null, null, null, tier, { op });
  const progress = () =>
    ann
      .pushes(FunnyPush.progress)
      .flat()
      .findLast(({ id }) => id === type);

  ann.onServer((player) => advancePass(player, type, 10));
  // `attempt` gives a value when the server refuses: a progress of 10 opens the first tier but not
  // the second.
  expect([first, second].map((tier) => Boolean(ask(tier, ActivityPassOp.TakeBest)))).toEqual([false, true]);
  expect(ask(first, ActivityPassOp.TakeBest)).toBeDefined();
  ask(first, ActivityPassOp.Buy);
  confirmPayment(server, ann.last(PaymentPush.created));
  // The second tier is still closed, yet `TakeAll` looks at all tiers and finds the better rewards
  // of the first, which the purchase has opened.
  expect(ask(second, ActivityPassOp.TakeAll)).toBeUndefined();
  expect(progress()?.tiers[0]?.status).toBe(TierStatus.Claimed);
  expect(progress()?.actData.p5.best).toEqual([first]);

  // This earns something that nobody claims, so that there is something left to mail.
  ann.onServer((player) => advancePass(player, type, 30));
  server.advance(7 * DAY);
  const letters = ann.pushes(MailPush.some).flat();
  expect(letters.map(({ key }) => key)).toContain("activity_pack");
});
