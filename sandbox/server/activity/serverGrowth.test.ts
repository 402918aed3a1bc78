/*
 * Checks the offers of the new server's theme days: joining a group buy, claiming its gifts, the
 * mail for forgotten ones and the limit on gifts for sale. Joining goes through a confirmed
 * payment, and refusals are turned into true by map(Boolean), so false means success.
 */
import { DAY } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { confirmPayment } from "@tests/shop/confirmPayment";
import { expect, test } from "vitest";
import { NsgOp, NsgPush, NsgRequest } from "@/activity/serverGrowth/protocol";
import { giftLimit, NsgOffer, nsgOffers, themeDays } from "@/activity/serverGrowth/rules";
import { PaymentPush } from "@/shop/payment/protocol";
import { MailPush } from "@/social/mail/protocol";

/**
 * The index counts from 0. A missing offer gives id 0.
 */
const idOf = (kind: number, day: number, index = 0) => nsgOffers(kind, day)[index]?.id ?? 0;

test("the gifts of a group buy come to those who have joined, and by mail if they forget them", async () => {
  const server = await startTestServer();
  const ann = server.login("veteran");
  const [pack, gift, laterGift] = [
    idOf(NsgOffer.GroupBuy, 1),
    idOf(NsgOffer.TeamGift, 1),
    idOf(NsgOffer.TeamGift, 1, 3),
  ];
  const claim = (id: number) => ann.attempt(NsgRequest.operate, NsgOp.ClaimTeamGift, id);
  // The pack of day 2 is not on offer on day 1, and without joining no gift can be claimed.
  expect(ann.attempt(NsgRequest.operate, NsgOp.Join, idOf(NsgOffer.GroupBuy, 2))).toBeDefined();
  expect(claim(gift)).toBeDefined();

  confirmPayment(server, ann.send(NsgRequest.operate, NsgOp.Join, pack).last(PaymentPush.created));
  expect(ann.attempt(NsgRequest.operate, NsgOp.Join, pack)).toBeDefined();
  // The first gift is granted once and refused the second time. The fourth gift of the day is
  // refused too, as it is not earned this early.
  expect([claim(gift), claim(gift), claim(laterGift)].map(Boolean)).toEqual([false, true, true]);
  const again = server.login("veteran");
  expect(again.last(NsgPush.purchases)).toMatchObject({ gs_1: 1, bp_1: [gift] });

  const letters = () =>
    again
      .pushes(MailPush.some)
      .flat()
      .filter(({ key }) => key === "group_buy");
  // On the last theme day gifts can still be claimed by hand, so the mail must wait for the day
  // after.
  server.advance((themeDays() - 1) * DAY);
  expect(letters()).toEqual([]);
  server.advance(DAY);
  expect(letters()).not.toEqual([]);
  // The gift claimed by hand and the three that came by mail make four.
  expect(again.last(NsgPush.purchases)?.bp_1).toHaveLength(4);
});

test("a gift is sold up to its limit", async () => {
  const server = await startTestServer();
  const ann = server.login("veteran");
  const [gift] = nsgOffers(NsgOffer.Gift, 1);
  const buy = (count: number) => ann.attempt(NsgRequest.operate, NsgOp.BuyGift, gift?.id ?? 0, count);
  const limit = gift ? giftLimit(gift) : 0;
  // An order above the limit is refused whole. The full limit can then be bought, and not one
  // more.
  expect([buy(limit + 1), buy(limit), buy(1)].map(Boolean)).toEqual([true, false, true]);
});
