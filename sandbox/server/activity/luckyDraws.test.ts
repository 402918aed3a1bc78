/*
 * Tests the events built around chance: eggs, a shared pool, draws for tickets, and what carries
 * over when an event returns. Most tests log in a veteran on a day when the event runs and compare
 * pushed data or held goods before and after. Where a rare state is needed, the test writes it
 * into the player's run on the server and doesn't draw its way there. Moving the clock by whole
 * weeks then ends the event and brings it back.
 */
import { tierId } from "@sandbox/content/activity/defineActivity";
import { DAY, HOUR, type Player, VETERAN } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, test } from "vitest";
import { DRAGON_WISH } from "@/activity/dragonWish/protocol";
import { EGG_HAMMER, EGG_ODDS, EGGS, EggOp } from "@/activity/luckyEggs/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import {
  type ActivityDetails,
  FunnyPush,
  FunnyRequest,
  type TierDefinition,
  TierStatus,
} from "@/activity/model/protocol";
import { SECRET_AREA } from "@/activity/secretArea/protocol";
import {
  GIFT_CYCLE,
  giftOffer,
  poolShareOf,
  shareOfPool,
  WEALTH_COIN,
  WEALTH_TICKET,
  weightOf,
} from "@/activity/wealth/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import { previewGoods } from "@/core/goods/goodsList";
import { sumOf } from "@/core/utils/lists";
import { parsePools } from "@/draw/shared/prizes";
import { CostKind, DrawPush } from "@/draw/shared/protocol";
import { countOf } from "../core/goods/inventory";
import { updateProfile } from "../core/player/profile";
import { ActivityRun } from "./ActivityRun";

/**
 * Stops short of logging anybody in, for tests that need the server later on or a player other
 * than the veteran.
 */
async function serverOn(day: number) {
  const server = await startTestServer();
  server.advance((day - 1) * DAY);
  return server;
}

const loginOnDay = async (day: number): Promise<TestClient> => (await serverOn(day)).login(VETERAN);

/**
 * Asks for the first tier of the type. The extra is a number, such as an egg's or a count of
 * draws, or an operation.
 */
const ask = (client: TestClient, type: number, extra?: number | { op: number }) =>
  client.attempt(FunnyRequest.reward, null, null, null, tierId(type, 1), extra);
/**
 * Gives the data of the latest push that has this type, so a reading taken before a request must
 * be kept in a variable.
 */
const dataOf = (client: TestClient, type: number) =>
  client
    .pushes(FunnyPush.progress)
    .flat()
    .findLast(({ id }) => id === type)?.actData;
const held = (client: TestClient, tid: number) => client.onServer((player) => countOf(player, tid));

test("an egg shows what it holds only once it is broken, and a new nest is free after the last", async () => {
  const ann = await loginOnDay(8);
  const type = ActivityType.LuckyEggs;
  const eggs = () => Object.values(dataOf(ann, type)?.p5.eggs ?? {});
  const hammers = held(ann, EGG_HAMMER);
  // Eggs are numbered from 1 and an unbroken one is sent as an empty object, so the client can't
  // learn its prize beforehand.
  expect(dataOf(ann, type)?.p5).toEqual({ eggs: Object.fromEntries(eggs().map((_, index) => [index + 1, {}])) });

  // Egg 3 is broken for one hammer and alone reveals its goods. Breaking it again is refused.
  expect(ask(ann, type, 3)).toBeUndefined();
  expect(eggs().filter(({ tid }) => tid)).toHaveLength(1);
  expect(ask(ann, type, 3)).toContain("broken already");
  expect(ask(ann, type, { op: EggOp.Refresh })).toBeUndefined();
  expect(dataOf(ann, type)).toMatchObject({ p1: 2, p2: 1 });

  expect(ask(ann, type, { op: EggOp.BreakAll })).toBeUndefined();
  // One hammer went on egg 3 and one on each egg of the refreshed nest, which was whole again.
  expect(held(ann, EGG_HAMMER)).toBe(hammers - 1 - EGGS);
  // Granted because no egg is left. The same request right after it finds an unbroken nest and is
  // refused.
  expect(ask(ann, type, { op: EggOp.NewNest })).toBeUndefined();
  expect([dataOf(ann, type)?.p2, eggs().every(({ s }) => !s)]).toEqual([1, true]);
  expect(ask(ann, type, { op: EggOp.NewNest })).toContain("some eggs are left");
});

test("the pool pays a certain share with its three hundredth draw, tells who has won it, and lacks it afterwards", async () => {
  const ann = await loginOnDay(5);
  const type = ActivityType.WealthGift;
  ann.gm("give 100201601 20000");
  // Twenty-nine rounds of ten make 290 draws, so the three hundredth is the last of the next ten.
  for (let round = 0; round < 29; round++) expect(ask(ann, type, 10)).toBeUndefined();
  const before = dataOf(ann, type)?.p2 ?? 0;
  expect(ask(ann, type, 10)).toBeUndefined();
  const last = ann.last(DrawPush.result)?.i.at(-1) ?? "";
  expect(last).toMatch(/\|3\|0$/);
  expect(dataOf(ann, type)).toMatchObject({ p1: 300 });
  // The pool shrinks over these ten draws, so the share paid out was more than they added to it.
  expect(dataOf(ann, type)?.p2).toBeLessThan(before);
  expect(dataOf(ann, type)?.p5.news?.[0]?.name).toBe(ann.onServer(({ name }) => name));
});

test("however full the pool is, its draws give back less jade than they take", async () => {
  const ann = await loginOnDay(9);
  const type = ActivityType.WealthGift;
  const gift = ann.last(FunnyPush.definitions)?.find((activity) => activity.type === type);
  const tiers = gift?.bagList ?? [];
  const total = dataOf(ann, type)?.p2 ?? 0;
  // Counts jade alone: a share of the pool at its present size, or the reward's count if its first
  // item is jade. Other goods are worth 0 here.
  const jadeOf = (tier: TierDefinition): number => {
    const [reward] = tier.rewardList;
    if (poolShareOf(tier)) return shareOfPool(tier, total);
    return reward?.tempId === Currency.point ? reward.count : 0;
  };
  // The certain prize comes once in a cycle, so its value is spread over the draws of that cycle.
  // The last tier with a share is taken for it.
  const certain = sumOf(tiers.filter(poolShareOf).slice(-1), jadeOf) / GIFT_CYCLE;
  // The weighted mean of one draw plus the certain part. With weights 1 and 9 for 100 and 0 jade,
  // the mean would be 100 / 10 = 10.
  const won = sumOf(tiers, (tier) => weightOf(tier) * jadeOf(tier)) / sumOf(tiers, weightOf) + certain;
  // Makes sure that the pool is really large here; with a small one the comparison below would
  // prove little.
  expect(total).toBeGreaterThan(800_000);
  // The price is that of ten draws together, so a tenth of it is set against one draw.
  expect(won).toBeLessThan(giftOffer(gift?.p4 ?? "", 10, () => 0).cost.count / 10);
});

// Ten draws take ten tickets and leave ten coins. The same request again is refused, and so is one
// that names a tier of another activity.
test("draws at the wealth god's take the price that was asked for, and leave a coin each", async () => {
  const ann = await loginOnDay(11);
  const id = tierId(ActivityType.WealthGodDraw, 1);
  const [tickets, coins] = [held(ann, WEALTH_TICKET), held(ann, WEALTH_COIN)];
  expect(ann.attempt(FunnyRequest.wealthGodDraw, 10, CostKind.Second, id)).toBeUndefined();
  expect([held(ann, WEALTH_TICKET), held(ann, WEALTH_COIN)]).toEqual([tickets - 10, coins + 10]);
  expect(ann.attempt(FunnyRequest.wealthGodDraw, 10, CostKind.Second, id)).toBeDefined();
  expect(
    ann.attempt(FunnyRequest.wealthGodDraw, 10, CostKind.Second, tierId(ActivityType.WealthLogin, 1)),
  ).toBeDefined();
});

/** A nest whose first egg is broken, and held the fine prize or not. */
function nestWithout(isFineBroken: boolean): ActivityDetails {
  // One item stands for each pool, the first pool giving the fine prize and the last the plain
  // one. Egg 1 is marked broken, so whichever item comes first in the nest is the one already won.
  const pools = parsePools(TemplateManager.getConfigText(EGG_ODDS)).map(({ preId }) => previewGoods(preId).slice(0, 1));
  const [fine = [], plain = []] = [pools[0], pools.at(-1)];
  return { nest: isFineBroken ? [...fine, ...plain] : [...plain, ...fine], eggs: { 1: { s: 1 }, 2: {} } };
}

// Each row puts the player partway to a certain prize, as with 299 draws where the three hundredth
// pays. `weeks` is the time until the event is back.
test.each([
  { name: "the pool's share", type: ActivityType.WealthGift, day: 5, weeks: 2, paid: () => ({ p1: 299 }) },
  { name: "the wealth god's finest", type: ActivityType.WealthGodDraw, day: 11, weeks: 2, paid: () => ({ p3: 59 }) },
  { name: "a fine egg", type: ActivityType.LuckyEggs, day: 7, weeks: 2, paid: () => ({ p5: nestWithout(false) }) },
  { name: "a wish", type: DRAGON_WISH.types.draw, day: 15, weeks: 4, paid: () => ({ p1: 6 }) },
  { name: "a great box", type: SECRET_AREA.types.draw, day: 22, weeks: 4, paid: () => ({ p1: 24 }) },
])("the way to $name goes on when its event comes again", async ({ type, day, weeks, paid }) => {
  const server = await serverOn(day);
  const ann = server.login(VETERAN);
  const stateOf = () => ann.onServer((player) => ActivityRun.ofType(player, type)[0]?.state.actData);
  // Cloned, because the expected value must not change along with the live state as the clock
  // moves.
  const reached = ann.onServer((player) => {
    const [run] = ActivityRun.ofType(player, type);
    return run && structuredClone(Object.assign(run.state.actData, paid()));
  });
  server.advance(7 * weeks * DAY);
  expect(stateOf()).toEqual(reached);
});

// The counterpart of the egg row above: here the fine prize is already out, so the returning event
// lays a full new nest and the two eggs written here are gone.
test("what has come of a certain prize is not carried on", async () => {
  const server = await serverOn(7);
  const ann = server.login(VETERAN);
  const nest = nestWithout(true);
  ann.onServer((player) => {
    const [run] = ActivityRun.ofType(player, ActivityType.LuckyEggs);
    if (run) run.state.actData.p5 = nest;
  });
  server.advance(14 * DAY);
  expect(Object.keys(dataOf(ann, ActivityType.LuckyEggs)?.p5.eggs ?? {})).toHaveLength(EGGS);
});

// `some` leaves the set incomplete, `all` includes the great prize. For the weapon, two lit pieces
// of four are kept, while a finished weapon drops its pieces and itself.
test.each([
  {
    name: "the lit pieces of an evil weapon",
    type: ActivityType.EvilWeapon,
    day: 8,
    some: [1, 2],
    all: [1, 2, 3, 4, 5],
  },
  { name: "the treasures found in a round", type: ActivityType.ChaosHunt, day: 9, some: [2, 3], all: [1, 2, 3] },
])("$name stay until the great prize is won", async ({ type, day, some, all }) => {
  const server = await serverOn(day);
  const ann = server.login(VETERAN);
  const stateOf = (player: Player) => ActivityRun.ofType(player, type)[0]?.state;
  const claimsOf = (tiers: readonly number[]) => Object.fromEntries(tiers.map((tier) => [tierId(type, tier), 1]));
  // Overwrites the claims, lets two weeks pass so that the event returns, and reads what the new
  // run starts with. The second call replaces what the first had carried over.
  const claimsAfter = (tiers: readonly number[]) => {
    ann.onServer((player) => Object.assign(stateOf(player) ?? {}, { claims: claimsOf(tiers) }));
    server.advance(14 * DAY);
    return ann.onServer((player) => stateOf(player)?.claims);
  };
  expect(claimsAfter(some)).toEqual(claimsOf(some));
  expect(claimsAfter(all)).toEqual({});
});

// Uses a fresh player, since the grade has to be missing at first.
test("a login gift for a VIP grade is not due before the player has that", async () => {
  const ann = (await serverOn(11)).login("ann");
  ann.gm("chapter 30");
  const id = tierId(ActivityType.WealthLogin, 2);
  // Asks for a refresh at each reading, so the status reflects the profile as it is now and not an
  // earlier push.
  const status = () =>
    ann
      .send(FunnyRequest.refresh, [ActivityType.WealthLogin])
      .last(FunnyPush.progress)?.[0]
      ?.tiers.find((tier) => tier.id === id)?.status;
  expect(status()).toBe(TierStatus.Unmet);
  ann.onServer((player) => updateProfile(player, { svip: 3 }));
  expect(status()).toBe(TierStatus.Claimable);
  expect(ann.attempt(FunnyRequest.reward, null, null, null, id)).toBeUndefined();
});

// Tier 3 is a gift and tier 5 is for sale. On the buying day the gift is refused and the purchase
// passes; after the break it is the other way round.
test("gifts for what all have bought together can be claimed on the day after, when nothing is sold", async () => {
  const server = await serverOn(11);
  const buy = (client: TestClient, tier: number) =>
    client.attempt(FunnyRequest.reward, null, 1, null, tierId(ActivityType.WealthGroupBuy, tier));
  const ann = server.login(VETERAN);
  expect([buy(ann, 3), buy(ann, 5)]).toEqual([expect.any(String), undefined]);
  ann.logout();
  // The player is away during the change of days, so the gift has to be claimable from what was
  // bought before the logout.
  server.advance(4 * DAY + HOUR);
  const back = server.login(VETERAN);
  expect([buy(back, 3), buy(back, 5)]).toEqual([undefined, expect.stringContaining("funny2")]);
});
