/*
 * Plays festival events end to end against a started test server, with the outcome read from what
 * the client is told. A test logs a player in on a chosen day of the server, emits payments
 * directly, and claims tiers by their place within an activity type. A refused request yields its
 * message and an accepted one yields undefined, which is why so many checks turn answers into
 * booleans. The day matters, since it decides which events are running, and the order of claims
 * within a test is part of what it proves.
 */
import { tierId } from "@sandbox/content/activity/defineActivity";
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { DAY } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, test } from "vitest";
import { CARNIVAL_POINT } from "@/activity/carnival/rules";
import { ChargeLotteryRequest } from "@/activity/chargeLottery/protocol";
import { ActivityType } from "@/activity/model/ActivityType";
import { FunnyPush, FunnyRequest, TierStatus } from "@/activity/model/protocol";
import { TreasureOp } from "@/activity/universeTreasure/rules";
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { GoodsReason } from "@/core/goods/protocol";
import { DrawPush } from "@/draw/shared/protocol";
import { countOf, give } from "../core/goods/inventory";
import { createGuild, enrol } from "../guild/guilds";
import { charged } from "../shop/payments";

/**
 * Day 1 is the day the server starts, so day 6 means moving the clock five days on. The clock
 * moves before the login, which makes the account a newcomer of that very day.
 */
async function loginOnDay(day: number) {
  const server = await startTestServer();
  server.advance((day - 1) * DAY);
  const ann = server.login("ann");
  ann.gm("chapter 60");
  return { server, ann };
}

/**
 * Gives undefined when the claim is accepted and the refusal's text otherwise. The place counts
 * from 1 within the type.
 */
const ask = (client: TestClient, type: number, place = 1, extra?: { op: number }) =>
  client.attempt(FunnyRequest.reward, null, null, null, tierId(type, place), extra);
/**
 * Emits the same event that the activities listen to, so no shop or order is involved.
 */
const pay = (client: TestClient, yuan: number) => client.onServer((player) => charged.emit(player, yuan));
/**
 * One push may carry several activities, so the lists are flattened and the latest entry of the
 * type wins. It is undefined while nothing has been pushed for it.
 */
const progressIn = (client: TestClient, type: number) =>
  client
    .pushes(FunnyPush.progress)
    .flat()
    .findLast(({ id }) => id === type);

// The box stands at place 10, behind nine prizes. A payment of 30 reaches two goals, so two claims
// pass and the third is refused, and the box stays shut.
test("payments earn the draws of a holiday; each prize comes once, and the box after the last", async () => {
  const { ann } = await loginOnDay(6);
  const type = ActivityType.HolidayDraw;
  expect(ask(ann, type)).toMatch("funny77");
  pay(ann, 30);
  expect(progressIn(ann, type)?.actData).toMatchObject({ p1: 2, p3: 30 });
  expect([1, 2, 3].map(() => ask(ann, type) === undefined)).toEqual([true, true, false]);
  expect(ask(ann, type, 10)).toBeDefined();
  // This brings the sum paid to 998. Seven more draws on top of the first two take the nine
  // prizes, while the box still shows 0 claims.
  pay(ann, 968);
  for (let draw = 0; draw < 7; draw++) expect(ask(ann, type)).toBeUndefined();
  expect(progressIn(ann, type)?.tiers.map(({ haveGet }) => haveGet)).toEqual([...Array(9).fill(1), 0]);
  expect([ask(ann, type, 10) === undefined, ask(ann, type, 10) === undefined]).toEqual([true, false]);
});

// In these lists false stands for an accepted claim and true for a refused one.
test("the tasks of a holiday count from their day on, and their score opens the stages", async () => {
  const { server, ann } = await loginOnDay(6);
  const [tasks, stages] = [ActivityType.HolidayTasks, ActivityType.HolidayStages];
  expect([ask(ann, tasks, 1), ask(ann, tasks, 5)].map(Boolean)).toEqual([false, true]);
  server.advance(DAY);
  server.advance(DAY);
  // Evaluated from left to right: the stage is refused after the fifth task and accepted once the
  // ninth has added its score, so the two equal requests must stay on either side of it.
  expect([ask(ann, tasks, 5), ask(ann, stages), ask(ann, tasks, 9), ask(ann, stages)].map(Boolean)).toEqual([
    false,
    true,
    false,
    false,
  ]);
});

// Both rows start on day 11. The first returns four days later, the second fourteen days later.
test.each([
  ["its last day", 4],
  ["the next one, for whoever was away until then", 14],
])("the points of a carnival don't outlast %s", async (_name, days) => {
  const { server, ann } = await loginOnDay(11);
  const points = () => ann.onServer((player) => countOf(player, CARNIVAL_POINT));
  ask(ann, ActivityType.Carnival);
  expect(points()).toBe(10);
  ann.onServer((player) => give(player, [{ tid: CARNIVAL_POINT, count: 10 }], GoodsReason.Reward));
  expect(ask(ann, ActivityType.Carnival, 17)).toBeUndefined();
  // The player is offline while the days pass, so the points have to be gone by the time the next
  // login is done, with no change of day witnessed.
  ann.logout();
  server.advance(days * DAY);
  server.login("ann");
  expect(points()).toBe(0);
});

// The payment and three tasks give ten draws. Seven leave the wheel with something on it, so
// moving on is refused; the eighth empties it, and the second wheel begins with 10 - 8 = 2 draws.
test("a wheel of the universe turns on once it is empty", async () => {
  const { ann } = await loginOnDay(10);
  const type = ActivityType.UniverseTreasure3;
  expect(ask(ann, type)).toMatch("funny77");
  pay(ann, 98);
  for (const place of [1, 5, 6]) ask(ann, ActivityType.TreasureTasks3, place);
  expect(progressIn(ann, type)).toMatchObject({ p1: 1, p2: 10 });
  for (let draw = 0; draw < 7; draw++) ask(ann, type);
  expect(ask(ann, type, 1, { op: TreasureOp.NextWheel })).toBeDefined();
  ask(ann, type);
  expect(ask(ann, type, 1, { op: TreasureOp.NextWheel })).toBeUndefined();
  expect(progressIn(ann, type)).toMatchObject({ p1: 2, p2: 2 });
});

// The valid choice holds 1 + 2 + 3 + 4 = 10 prizes, so a round lasts ten draws. Without a choice
// even a player who has paid can't draw.
test("a charge lottery pays what was chosen for it, and then starts a new round", async () => {
  const { server, ann } = await loginOnDay(12);
  const type = ActivityType.ChargeLottery;
  const choose = (choices: number[][]) => ann.attempt(ChargeLotteryRequest.choose, type, choices);
  pay(ann, 300);
  expect(ask(ann, type)).toBeDefined();
  expect([choose([[0, 1]]), choose([[9]]), choose([[], [1, 1]])].every(Boolean)).toBe(true);
  const choices = [[3], [0, 1], [0, 1, 2], [0, 1, 2, 3]];
  expect(choose(choices)).toBeUndefined();
  // The second field of the first entry in the latest draw result tells the prizes apart.
  const draw = () => {
    ask(ann, type);
    return ann.last(DrawPush.result)?.i[0]?.split("|")[1];
  };
  // The first draw fixes the round: from here on both a new choice and a reset are refused until
  // the pool is empty.
  const won = [draw()];
  expect(choose(choices)).toBeDefined();
  expect(ann.attempt(FunnyRequest.chargeLotteryReset, type)).toBeDefined();
  // Nine more draws make ten, and a set of the same size shows that no prize came twice.
  for (let left = 9; left > 0; left--) won.push(draw());
  expect(new Set(won).size).toBe(10);
  expect(ann.attempt(FunnyRequest.chargeLotteryReset, type)).toBeUndefined();
  expect(progressIn(ann, type)).toMatchObject({ p1: 2, actData: { p5: { last_count: 0 } } });

  // Of three draws one is left to the mail, and the pool waits for the lottery to come again.
  choose(choices);
  pay(ann, 90);
  draw();
  draw();
  server.advance(14 * DAY);
  // Two draws were made by hand, yet three prizes count as drawn: the third was drawn when the
  // event ended. The round is still the second one, with no draw left over.
  const { p1, actData } = progressIn(ann, type) ?? {};
  expect([p1, actData?.p5.last_count, Object.keys(actData?.p5.drawn ?? {}).length]).toEqual([2, 0, 3]);
});

// The third bag needs the payment as well as the day. On the next day the fourth and sixth are
// due, the sixth without paying again, because the 30 already paid still counts.
test("a login bag can be had on its own day only, and may ask for an amount paid", async () => {
  const { server, ann } = await loginOnDay(5);
  const statuses = () => progressIn(ann, ActivityType.LoginBag)?.tiers.map(({ status }) => status);
  const { Claimable, Unmet } = TierStatus;
  expect(statuses()?.slice(0, 4)).toEqual([Claimable, Unmet, Unmet, Unmet]);
  pay(ann, 30);
  expect(statuses()?.[2]).toBe(Claimable);
  server.advance(DAY);
  expect(statuses()?.slice(0, 6)).toEqual([Unmet, Unmet, Unmet, Claimable, Unmet, Claimable]);
});

// Places 1 to 4 are the pieces of the first weapon, 5 is the weapon itself and 6 is the first
// piece of the next one. At first 6 is refused because its weapon's turn hasn't come, and at the
// end because 30 of the goods aren't enough; 40 are.
test("a weapon is won once its pieces have been paid for, and then the next one's turn comes", async () => {
  const { ann } = await loginOnDay(8);
  const type = ActivityType.EvilWeapon;
  const claims = (places: readonly number[]) => places.map((place) => ask(ann, type, place) === undefined);
  const offerings = [petSystem, rideSystem, wingSystem, bladeSystem].map(({ types }) => itemOf(types.grade ?? 0));
  expect(claims([1, 5])).toEqual([false, false]);
  for (const tid of offerings) ann.gm(`give ${tid} 50`);
  expect(claims([6, 1, 2, 3, 5, 4, 5, 6])).toEqual([false, true, true, true, false, true, true, false]);
  // Of the 50 given, 20 went into each piece. The refused claims and the weapon itself took
  // nothing.
  expect(offerings.map((tid) => ann.onServer((player) => countOf(player, tid)))).toEqual([30, 30, 30, 30]);
  ann.gm(`give ${offerings[0]} 10`);
  expect(claims([6])).toEqual([true]);
});

// The payment is made while the payer has no guild, and the other player, who never pays, is
// refused until both are members. One payer is enough for the first tier and too few for the
// second.
test("a guild claims together by the number of its payers, also of those who had paid before they joined", async () => {
  const { server, ann } = await loginOnDay(7);
  const bob = server.login("bob");
  pay(ann, 5000);
  expect(ask(bob, ActivityType.GuildPurchase)).toBeDefined();
  ann.onServer((player) => enrol(createGuild(player.world, "同游", player), player.world.player(bob.id)));
  expect([1, 2].map((place) => ask(bob, ActivityType.GuildPurchase, place) === undefined)).toEqual([true, false]);
});
