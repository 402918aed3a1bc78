/*
 * Plays the activities through a test server whose clock the tests move themselves. The first two
 * tests ask the schedule directly; the others log a player in, send requests, and check the
 * answers, the latest pushes or the goods held. Each test starts its own server, so nothing passes
 * between them, and the days it advances decide which rounds are present. Within a test the order
 * matters, as claims, payments and passing days build on what came before.
 */
import { tierId } from "@sandbox/content/activity/defineActivity";
import { SampleActivity } from "@sandbox/content/activity/SampleActivity";
import { SampleGoods } from "@sandbox/content/core/goods/sampleGoods";
import { DAY, HOUR, MINUTE, startOfDay } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { confirmPayment } from "@tests/shop/confirmPayment";
import { expect, test } from "vitest";
import { ActivityType } from "@/activity/model/ActivityType";
import { FunnyPush, FunnyRequest, TierOp, TierStatus } from "@/activity/model/protocol";
import { Currency } from "@/core/goods/currencies";
import { NEW_YEAR_CLICK } from "@/draw/newYear/protocol";
import { PaymentPush } from "@/shop/payment/protocol";
import { MailPush } from "@/social/mail/protocol";
import { countOf } from "../core/goods/inventory";
import { charged } from "../shop/payments";
import { progressOfRound, roundOf } from "./schedule";

const { login, charge, exchange, meals, online, favour } = SampleActivity;

const held = (client: TestClient, tid: number) => client.onServer((player) => countOf(player, tid));
/**
 * Gives `undefined` when the claim succeeds and the refusal otherwise. `place` counts an
 * activity's tiers from 1.
 */
const claim = (client: TestClient, activity: number, place = 1, count: number | null = null, op?: number) =>
  client.attempt(FunnyRequest.reward, null, count, null, tierId(activity, place), op && { op });
/**
 * One push can hold several activities, and one activity comes in many pushes, so the newest entry
 * for it is taken.
 */
const progressIn = (client: TestClient, activity: number) =>
  client
    .pushes(FunnyPush.progress)
    .flat()
    .findLast(({ id }) => id === activity);

test("a schedule announces the next round and lists the present one", async () => {
  const server = await startTestServer();
  const days = Array.from({ length: 7 }, () => {
    const listed = [5, undefined].map((every) => {
      const schedule = { firstDay: 2, days: 2, lingers: 1, every };
      const round = server.inWorld((world) => roundOf(world, { id: 1, type: 1, bagList: [], schedule }));
      return round ? `${round.round}${round.isExist ? "+" : "-"}` : "--";
    });
    server.advance(DAY);
    return listed.join("");
  });
  // Each entry is a day, with the repeating schedule before the single one. Days 2 and 3 are the
  // round and day 4 is the lingering day. With `every: 5`, round 2 begins on day 2 + 5 = 7 and is
  // announced from day 5, when the single schedule has nothing left.
  expect(days).toEqual(["1-1-", "1+1+", "1+1+", "1+1+", "2---", "2---", "2+--"]);
});

test("a race is on from its first midnight to its last, which it keeps from the next one", async () => {
  const server = await startTestServer();
  server.advance(14 * HOUR);
  const nights = Array.from({ length: 7 }, () => {
    const told = [5, 2, undefined].map((every) => {
      const schedule = { firstDay: 2, days: 2, every };
      const progress = server.inWorld((world) => progressOfRound(world, { id: 1, type: 1, bagList: [], schedule }));
      return progress ? `${progress.round}:${progress.share}` : "-";
    });
    server.advance(DAY);
    return told.join(" ");
  });
  // The share counts whole days, whatever the hour: 0 on the day before, 0.5 on the first of two
  // days, and 1 on the last. With `every: 2` the next round begins right after the last day, so no
  // 0 comes between rounds.
  expect(nights).toEqual([
    "1:0 1:0 1:0",
    "1:0.5 1:0.5 1:0.5",
    "1:1 1:1 1:1",
    "- 2:0.5 -",
    "- 2:1 -",
    "2:0 3:0.5 -",
    "2:0.5 3:1 -",
  ]);
});

test("login gifts count days, not logins, and start afresh with the next round", async () => {
  const server = await startTestServer();
  server.login("ann").logout();
  const ann = server.login("ann");
  // Two logins on one day count once, so the second tier is still refused. The first is paid, and
  // then refused as already taken.
  expect([claim(ann, login, 2), claim(ann, login, 1), claim(ann, login, 1)].map(Boolean)).toEqual([true, false, true]);
  server.advance(DAY);
  server.advance(DAY);
  expect(claim(ann, login, 2)).toBeUndefined();
  expect(held(ann, Currency.point)).toBe(120);

  ann.logout();
  server.advance(5 * DAY);
  // The new round has seen one login day, so the first tier can be claimed again and the second is
  // unmet, though both were taken before.
  const statuses = progressIn(server.login("ann"), login)?.tiers.map(({ status }) => status);
  expect(statuses?.slice(0, 2)).toEqual([TierStatus.Claimable, TierStatus.Unmet]);
});

test("whoever has looked at an event looks at its next round for the first time again", async () => {
  const server = await startTestServer();
  server.advance(9 * DAY);
  const ann = server.login("ann");
  // One mark is an activity type and the other a tier id; both must be forgotten with the weekly
  // round.
  const ofWeek = [ActivityType.FavourPack, tierId(favour, 1)];
  for (const flag of [1, NEW_YEAR_CLICK, ...ofWeek]) ann.send(FunnyRequest.clickFlag, flag);
  ann.send(FunnyRequest.exchangeSeen, exchange);
  const marks = (client = ann) => {
    const { flags, exchanges } = client.last(FunnyPush.marks) ?? {};
    return [flags, exchanges];
  };
  server.advance(DAY);
  expect(marks()).toEqual([[1, NEW_YEAR_CLICK, ...ofWeek], [exchange]]);
  // Now 9 + 1 + 4 = 14 days have passed, and the third week begins. The weekly marks and the
  // exchange are cleared while the player is online; the New Year mark has a longer round.
  server.advance(4 * DAY);
  expect(marks()).toEqual([[1, NEW_YEAR_CLICK], []]);
  ann.logout();
  server.advance(9 * DAY);
  // These nine days pass while she is away, so the clearing must also show at login. Flag 1
  // belongs to no round that ends here, and stays.
  expect(marks(server.login("ann"))).toEqual([[1], []]);
});

test("an exchange takes its goods for every claim, within the limit", async () => {
  const ann = (await startTestServer()).login("ann");
  ann.gm(`give ${SampleGoods.curio(3)} 20`);
  ann.gm(`give ${Currency.gold} 15000`);
  // The limit is checked before the goods: six claims would also be too dear, yet the answer names
  // the limit.
  expect(claim(ann, exchange, 1, 6)).toMatch("tier_claimed");
  expect(claim(ann, exchange, 1, 4)).toMatch("goods_short");
  expect(claim(ann, exchange, 1, 3)).toBeUndefined();
  const goods = [SampleGoods.curio(3), Currency.gold, SampleGoods.treasureChest];
  // Three claims take 2 curios and 5000 gold each, which leaves 14 and 0. Four would have needed
  // 20000 gold, so it was the gold that fell short.
  expect(goods.map((tid) => held(ann, tid))).toEqual([14, 0, 3]);
});

test("windows and online time go by the clock, and time away does not count", async () => {
  const server = await startTestServer();
  // Moves the clock to 11:00 on the next day, whatever the time at the start, which is before the
  // meal window opens.
  server.advance(server.inWorld(({ now }) => startOfDay(now) + DAY + 11 * HOUR - now));
  let ann = server.login("ann");
  expect(claim(ann, meals)).toMatch("funny2");
  server.advance(6 * MINUTE);
  ann.logout();
  server.advance(HOUR);

  ann = server.login("ann");
  expect(claim(ann, online)).toMatch("funny2");
  server.advance(4 * MINUTE);
  const { onlineSeconds, tiers: [gift] = [] } = progressIn(ann, online) ?? {};
  // 6 minutes before the logout and 4 after it make 600 seconds; the hour away adds none. That
  // hour did move the clock to 12:10, so the meal can be claimed too.
  expect([onlineSeconds, gift?.status]).toEqual([600, TierStatus.Claimable]);
  expect([claim(ann, online), claim(ann, meals)]).toEqual([undefined, undefined]);
});

test("an activity that opens later is there, and pays, from its chapter on", async () => {
  const server = await startTestServer();
  server.advance(7 * DAY);
  const ann = server.login("ann");
  const sign = ActivityType.CombinedSign;
  // Reads the latest definitions pushed, so the change of chapter must also push them anew for the
  // second check to pass.
  const isThere = () => ann.last(FunnyPush.definitions)?.find(({ id }) => id === sign)?.isExist;
  expect([isThere(), claim(ann, sign)]).toEqual([false, expect.stringMatching("public035")]);
  ann.gm("chapter 15");
  expect([isThere(), claim(ann, sign)]).toEqual([true, undefined]);
});

test("a tier for sale is taken only after payment, which also counts as a charge", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  claim(ann, favour, 1, null, TierOp.Buy);
  const order = ann.last(PaymentPush.created);
  expect(claim(ann, favour, 1, null, TierOp.Take)).toMatch("funny2");
  confirmPayment(server, order);
  // The payment was for a pack in another activity, yet the charge activity counts its 12 as well.
  expect(progressIn(ann, charge)?.actData.p1).toBe(12);
  expect(claim(ann, favour, 1, null, TierOp.Buy)).toMatch("pack_sold_out");
  expect(claim(ann, favour, 1, null, TierOp.Take)).toBeUndefined();
  expect(held(ann, Currency.point)).toBe(120);
});

test("what was paid for but never taken comes by mail when the round is over", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  claim(ann, favour, 1, null, TierOp.Buy);
  confirmPayment(server, ann.last(PaymentPush.created));
  server.advance(7 * DAY);
  const letters = ann.pushes(MailPush.some).flat();
  expect(letters).toContainEqual(
    expect.objectContaining({ key: "activity_pack", annex2: Currency.point, count2: 120 }),
  );
  // The next round knows nothing of the old purchase, so what was mailed cannot be taken a second
  // time.
  expect(claim(ann, favour, 1, null, TierOp.Take)).toMatch("funny2");
});

test("the day's offers are paid in jade, and only what was paid for comes by mail", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.gm(`give ${Currency.point} 60`);
  // Measured after the gift, so the check of the price, 50, does not depend on what a new player
  // starts with.
  const jade = await held(ann, Currency.point);
  const chests = 4;
  expect(claim(ann, online, chests, null, TierOp.Take)).toMatch("funny2");
  expect(claim(ann, online, chests, null, TierOp.Buy)).toBeUndefined();
  expect(await held(ann, Currency.point)).toBe(jade - 50);
  server.advance(DAY);
  const letters = ann.pushes(MailPush.some).flat();
  const late = letters.filter(({ key }) => key === "activity_pack");
  // One letter with one kind of goods: `annex2` is 0, so nothing came along that had not been paid
  // for.
  expect(late.map(({ annex1, count1, annex2 }) => [annex1, count1, annex2])).toEqual([
    [SampleGoods.treasureChest, 3, 0],
  ]);
});

test("the tower opens its floors by payments, and counts its points itself", async () => {
  const server = await startTestServer();
  server.advance(3 * DAY);
  const ann = server.login("ann");
  const tower = ActivityType.FloorExchange;
  const floorGoods = 6;
  // With six goods to a floor, place 7 is the first on the second floor, which is still closed.
  expect(claim(ann, tower, floorGoods + 1)).toMatch("funny108");
  expect([claim(ann, tower, 1), claim(ann, tower, 1)]).toEqual([undefined, expect.stringMatching("goods_short")]);
  // Reports a charge of 6 directly, without an order, which is enough to open the second floor.
  ann.onServer((player) => charged.emit(player, 6));
  expect(progressIn(ann, tower)).toMatchObject({ p2: 60, actData: { p5: { floor: 2 } } });
  expect(claim(ann, tower, floorGoods + 1)).toBeUndefined();
});

test("a reached amount pays one pack of the player's choice, if it is one of its own and open to him", async () => {
  const server = await startTestServer();
  server.advance(8 * DAY);
  const ann = server.login("ann");
  const choose = (pack: number) =>
    ann.attempt(FunnyRequest.reward, null, null, null, tierId(ActivityType.TieredCharge, 1), pack);
  expect(choose(123_011)).toMatch("funny2");
  ann.onServer((player) => charged.emit(player, 30));
  // The two refusals differ: the first pack belongs to another tier, while the second is of this
  // tier but not open to her yet.
  expect([choose(123_021), choose(123_013)]).toEqual([
    expect.stringMatching("not a pack of this tier"),
    expect.stringMatching("turnup090"),
  ]);
  // Neither refusal used up the claim. The tier pays a single pack, so choosing one rules out the
  // others.
  expect([choose(123_011), choose(123_012)]).toEqual([undefined, expect.stringMatching("tier_claimed")]);
});
