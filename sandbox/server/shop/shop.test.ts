/*
 * Plays the pack shop, the orders, the recharges and the tickets through test clients, each test
 * on a server of its own whose clock it moves by hand. `attempt` returns the text of a refusal, or
 * undefined where the request went through, so refusals are matched by their key. An order is
 * taken from its `created` push and handed to `confirmPayment`, and what it brought is then read
 * from the server's inventory or from the last push.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { SampleGoods } from "@sandbox/content/core/goods/sampleGoods";
import { SamplePack, SIX_YUAN_TICKET } from "@sandbox/content/shop/samplePacks";
import { DAY, HOUR } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { confirmPayment } from "@tests/shop/confirmPayment";
import { expect, test } from "vitest";
import { petSystem } from "@/advance/pet/petSystem";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import { SESSION_KEPT_MS } from "@/core/net/wire";
import { PlayerPush, PlayerRequest } from "@/core/player/protocol";
import { DateUtil } from "@/core/utils/DateUtil";
import { PackPush, PackRequest, PushPackOp } from "@/shop/packs/protocol";
import { PackType } from "@/shop/packs/rules";
import { PaymentPush } from "@/shop/payment/protocol";
import { VipPush } from "@/shop/vip/protocol";
import { MailPush } from "@/social/mail/protocol";
import { countOf } from "../core/goods/inventory";
import { updateProfile } from "../core/player/profile";

const { dailyGold, dailyChests, timedOffer } = SamplePack;
const miniClient = 109_002;
const [FIRST_VIP_PACK, SECOND_VIP_PACK] = [79001, 79002];

/**
 * Counts what the server holds, not what the client was told, so a missing push can't hide a wrong
 * amount.
 */
const held = (client: TestClient, tid: number) => client.onServer((player) => countOf(player, tid));
const buy = (client: TestClient, tid: number) => client.attempt(PackRequest.buy, null, tid);

test("a currency pack is charged, limited, and renewed at midnight", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  expect(buy(ann, dailyGold)).toMatch("switch_locked");
  ann.gm("chapter 30");
  expect(buy(ann, dailyGold)).toMatch("goods_short");
  ann.gm(`give ${Currency.point} 100`);
  // Each purchase costs 20 points and brings 50,000 gold: three leave 40 of the 100 points. The 40
  // would pay for a fourth, so that one can only fail by the limit.
  for (let time = 0; time < 3; time++) ann.send(PackRequest.buy, null, dailyGold);
  expect(buy(ann, dailyGold)).toMatch("pack_sold_out");
  expect([held(ann, Currency.point), held(ann, Currency.gold)]).toEqual([40, 150_000]);

  // A whole day crosses exactly one midnight, whatever the hour at which the test began.
  server.advance(DAY);
  expect(ann.last(PackPush.states)?.mast_28?.p_28).toEqual([]);
  expect(buy(ann, dailyGold)).toBeUndefined();
});

test("the second VIP pack follows the first, and returns when the client's countdown ends", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.gm("chapter 30");
  ann.gm(`give ${Currency.point} 1000`);
  expect(buy(ann, SECOND_VIP_PACK)).toMatch("pack_locked");
  ann.send(PackRequest.buy, null, FIRST_VIP_PACK);
  // The half weeks in `PERIODS` begin on Wednesday and Saturday and so last three and four days by
  // turns. Three rounds in a row meet both lengths.
  for (let halfWeek = 0; halfWeek < 3; halfWeek++) {
    ann.send(PackRequest.buy, null, SECOND_VIP_PACK);
    // The countdown is in seconds and the clock in milliseconds. This stops an hour before the
    // end, where the pack must still be sold out; the two hours below then pass the end by one,
    // and the purchase that opens the next round shows that the pack is back.
    server.advance(ann.onServer(() => DateUtil.getDistance3Or6Sec()) * 1000 - HOUR);
    expect(buy(ann, SECOND_VIP_PACK)).toMatch("pack_sold_out");
    server.advance(2 * HOUR);
  }
});

test("nobody helps himself to the rewards that stand among the packs", async () => {
  const ann = (await startTestServer()).login("ann");
  const rewards = TemplateManager.getRows("indulgencegifttemp").filter(({ price }) => price === undefined);
  // Without this the test would also pass on an empty list, for instance if such rows were given a
  // price.
  expect(rewards.length).toBeGreaterThan(100);
  // `buy` is undefined for a purchase that went through, so the filter keeps the rewards that were
  // wrongly sold, and a failure lists their ids.
  expect(rewards.filter(({ tid }) => !buy(ann, tid)).map(({ tid }) => tid)).toEqual([]);
});

// Buying and receiving are two steps here: the purchase only makes the pack claimable, and the
// claim hands out the goods. Hence a claim is tried before the purchase, after it, and once more
// when nothing is left.
test("a pack that is claimed later needs its condition, and pays out once", async () => {
  const ann = (await startTestServer()).login("ann");
  const pet = PackType.Camp * 1000 + 1;
  const food = itemOf(petSystem.types.grade ?? 0);
  ann.gm(`give ${Currency.point} 300`);
  expect(buy(ann, pet)).toMatch("pack_locked");
  expect(ann.attempt(PackRequest.claim, null, pet)).toMatch("nothing to claim");
  // Sets the grade itself, without a payment, so that nothing but the condition of the pack
  // changes.
  ann.onServer((player) => updateProfile(player, { svip: 1 }));
  ann.send(PackRequest.buy, null, pet);
  // Paid for, but nothing is delivered before the claim.
  expect(held(ann, food)).toBe(0);
  ann.send(PackRequest.claim, null, pet);
  expect(ann.attempt(PackRequest.claim, null, pet)).toMatch("nothing to claim");
  expect(held(ann, food)).toBe(40);
});

test("every order stays open until it is paid, and pays out once, also after a restart", async () => {
  const server = await startTestServer();
  server.login("ann").gm("chapter 30");
  // Logs in anew for each order, so the repeated one must find the unpaid order in the player's
  // record, not in the client.
  const order = (tid: number) => server.login("ann").send(PackRequest.buy, null, tid).last(PaymentPush.created);
  const [first, repeated, other] = [order(dailyChests), order(dailyChests), order(miniClient)];
  // Same pack and price, hence the same order id; the third order is for another pack and gets its
  // own.
  expect(repeated).toEqual(first);
  await server.restart();
  const ann = server.login("ann");
  expect(held(ann, Currency.point)).toBe(0);

  confirmPayment(server, first);
  // The pack costs 6 yuan, which count as 600 experience at 100 for each yuan and are enough for
  // the first grade.
  expect(ann.last(PlayerPush.info)).toMatchObject({ charge: 6, svip: 1 });
  expect([ann.last(VipPush.info), ann.last(PackPush.buyInfo)]).toEqual([{ exp: 600 }, { orders: 1 }]);
  // A repeated notice changes nothing: the points stay at 60. The other order, placed before the
  // restart too, then adds its 90.
  confirmPayment(server, first);
  expect(held(ann, Currency.point)).toBe(60);
  confirmPayment(server, other);
  expect(held(ann, Currency.point)).toBe(150);
});

test("what a paid order can no longer grant is credited, and whoever was away is told once", async () => {
  const server = await startTestServer();
  const veteran = server.login("veteran");
  // The offer can't be had until its timer runs, and the order below has to be placed within that
  // time.
  expect(buy(veteran, timedOffer)).toMatch("pack_expired");
  veteran.send(PackRequest.pushPack, PushPackOp.StartTimer, timedOffer);
  const order = veteran.send(PackRequest.buy, null, timedOffer).last(PaymentPush.created);
  // By now the offer has run out, so `check` refuses at the payment and the price is credited
  // instead: 30 yuan at 10 points each are the 300 expected below.
  server.advance(3 * HOUR);
  const before = held(veteran, Currency.point);
  // With nobody listening, the receipt stays in the payer's record until the next login.
  veteran.loseLink();
  confirmPayment(server, order);
  expect(held(veteran, Currency.point) - before).toBe(300);
  // Lets the kept session end first, so that the next login has to start a new one.
  server.advance(SESSION_KEPT_MS);
  const receipts = () => server.login("veteran").pushes(PaymentPush.completed);
  // Each call logs in again. The first login is sent the receipt and empties the list, so the
  // second finds none.
  expect([receipts(), receipts()]).toMatchObject([[{ credited: 300 }], []]);
});

test("a full bag is told before the payment, and after it the pack comes by mail", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.gm("chapter 30");
  const order = ann.send(PackRequest.buy, null, dailyChests).last(PaymentPush.created);
  // The bag shrinks only after the order was placed. A new purchase now fails in `checkRoom`, but
  // the open order is past that question and must still pay out.
  ann.onServer((player) => updateProfile(player, { propBagSize: 0 }));
  expect(buy(ann, dailyChests)).toMatch("bag_full");
  confirmPayment(server, order);
  expect(held(ann, Currency.point)).toBe(60);
  // No credit, since `check` still passes: the pack itself was granted. Its points arrived
  // directly and its three chests by mail.
  expect(ann.last(PaymentPush.completed)?.credited).toBe(0);
  expect(ann.last(MailPush.some)).toMatchObject([{ annex1: SampleGoods.travelChest, count1: 3 }]);
  // A pack sent by mail still uses up the limit.
  expect(buy(ann, dailyChests)).toMatch("pack_sold_out");
});

test("a recharge has the amounts of its table, and the first of each is doubled", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  const recharge = (total_fee: number) => ann.attempt(PlayerRequest.charge, null, null, null, { total_fee });
  // 700 fen are 7 yuan, for which there is no tier; 650 are no whole number of yuan.
  for (const fee of [700, 650]) expect(recharge(fee)).toMatch("no such amount");
  // The totals held after each payment: 300 + 300 for the first, then 300 + 15 more, as only the
  // first is doubled.
  for (const points of [600, 915]) {
    expect(recharge(3000)).toBeUndefined();
    confirmPayment(server, ann.last(PaymentPush.created));
    expect(held(ann, Currency.point)).toBe(points);
  }
});

test("a ticket pays in place of an order, and the grade it brings is rewarded once", async () => {
  const ann = (await startTestServer()).login("ann");
  // Still at grade 0, so there is no reward to take yet.
  expect(ann.attempt(PlayerRequest.vipReward, 1)).toBeDefined();
  ann.gm(`give ${SIX_YUAN_TICKET} 1`);
  // The ticket's value has to equal the price, here 6 yuan. It is used up, no order is created,
  // and the goods are granted within the request.
  expect(ann.send(PlayerRequest.charge, null, null, null, { total_fee: 600 }).pushes(PaymentPush.created)).toEqual([]);
  // 60 points for 6 yuan, doubled as the first purchase of that tier. A ticket counts as a
  // payment, so it also brings the grade whose reward is taken below.
  expect([held(ann, SIX_YUAN_TICKET), held(ann, Currency.point)]).toEqual([0, 120]);

  ann.send(PlayerRequest.vipReward, 1);
  expect(ann.attempt(PlayerRequest.vipReward, 1)).toBeDefined();
  expect(held(ann, SampleGoods.goldPouch)).toBe(2);
});
