/*
 * Plays one auction through with two players, from the opening push to the mailed prize. The test
 * moves the clock itself, lets the two bid on lot 1 in turns, and checks what they hold, since an
 * outbid player must end with the full starting sum.
 */
import { HOUR, MINUTE } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, it } from "vitest";
import { CommonPush } from "@/core/common/protocol";
import { Currency } from "@/core/goods/currencies";
import { AuctionOp, AuctionPush, AuctionRequest, BID_FAILED } from "@/social/auction/protocol";
import { bidPrice } from "@/social/auction/rules";
import { MailPush } from "@/social/mail/protocol";
import { countOf } from "../../core/goods/inventory";

const MONEY = 100_000;
const money = (client: TestClient) => client.onServer((player) => countOf(player, Currency.lingyu));

it("runs from the opening over a bid and an outbid with its refund to the end, and mails the lot", async () => {
  const server = await startTestServer();
  const [ann, bob] = [server.login("ann"), server.login("bob")];
  for (const client of [ann, bob]) {
    client.gm("unlock");
    client.gm(`give ${Currency.lingyu} ${MONEY}`);
    client.inbox.length = 0;
  }
  // The inbox was emptied above, so the loop stops at an opening that comes after both logins. It
  // gives up after about six hours, in steps of six minutes.
  for (let hour = 0; hour < 6 && !ann.last(AuctionPush.times); hour += 0.1) server.advance(HOUR / 10);
  const lots = () => ann.send(AuctionRequest.operate, AuctionOp.Lots).last(AuctionPush.lots) ?? {};
  const next = () => {
    const lot = lots()[1];
    return lot ? bidPrice(lot) : 0;
  };
  const bid = (client: TestClient, price: number) => client.attempt(AuctionRequest.operate, AuctionOp.Bid, 1, price);

  const first = next();
  expect(bid(ann, first)).toBeUndefined();
  expect(money(ann)).toBe(MONEY - first);
  expect(bid(bob, first)).toContain("price");
  expect(bob.last(CommonPush.operateResult)).toMatchObject({ c: BID_FAILED });

  // Far above what the lot is worth to any resident.
  let highest = ann;
  // Ann holds the first bid, so Bob begins, and after 24 rounds Ann is on top again. The price is
  // asked anew each round because one that has moved on is refused.
  for (let round = 0; round < 24; round++) {
    highest = highest === ann ? bob : ann;
    expect(bid(highest, next())).toBeUndefined();
  }
  const price = lots()[1]?.itemPrice ?? 0;
  expect([money(highest), money(highest === ann ? bob : ann)]).toEqual([MONEY - price, MONEY]);
  // The winner is away when the lots close, which shows that the prize is in the mail at the next
  // login.
  highest.logout();

  server.advance(30 * MINUTE);
  const other = highest === ann ? bob : ann;
  // Results keep the order of the lot numbers, so the first one belongs to lot 1.
  const [result] = other.last(AuctionPush.results) ?? [];
  expect(result).toMatchObject({ itemStatus: true, userName: highest === ann ? "ann" : "bob", itemPrice: price });
  const mails = server.login(highest === ann ? "ann" : "bob").last(MailPush.all);
  expect(mails).toContainEqual(expect.objectContaining({ key: "auction", annex1: result?.itemId, hasannex: true }));
  expect(bid(other, price)).toBeDefined();
});
