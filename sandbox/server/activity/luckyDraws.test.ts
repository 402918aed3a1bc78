import { tierId } from "@sandbox/content/activity/defineActivity";
import { DAY, HOUR, VETERAN } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, test } from "vitest";
import { EGG_HAMMER, EGGS, EggOp } from "@/activity/luckyEggs/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import { FunnyPush, FunnyRequest, type TierDefinition, TierStatus } from "@/activity/model/protocol";
import {
  GIFT_CYCLE,
  giftOffer,
  poolShareOf,
  shareOfPool,
  WEALTH_COIN,
  WEALTH_TICKET,
  weightOf,
} from "@/activity/wealth/rules";
import { Currency } from "@/core/goods/currencies";
import { sumOf } from "@/core/utils/lists";
import { CostKind, DrawPush } from "@/draw/shared/protocol";
import { countOf } from "../core/goods/inventory";
import { updateProfile } from "../core/player/profile";

async function serverOn(day: number) {
  const server = await startTestServer();
  server.advance((day - 1) * DAY);
  return server;
}

const loginOnDay = async (day: number): Promise<TestClient> => (await serverOn(day)).login(VETERAN);

const ask = (client: TestClient, type: number, extra?: number | { op: number }) =>
  client.attempt(FunnyRequest.reward, null, null, null, tierId(type, 1), extra);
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
  expect(dataOf(ann, type)?.p5).toEqual({ eggs: Object.fromEntries(eggs().map((_, index) => [index + 1, {}])) });

  expect(ask(ann, type, 3)).toBeUndefined();
  expect(eggs().filter(({ tid }) => tid)).toHaveLength(1);
  expect(ask(ann, type, 3)).toContain("broken already");
  expect(ask(ann, type, { op: EggOp.Refresh })).toBeUndefined();
  expect(dataOf(ann, type)).toMatchObject({ p1: 2, p2: 1 });

  expect(ask(ann, type, { op: EggOp.BreakAll })).toBeUndefined();
  expect(held(ann, EGG_HAMMER)).toBe(hammers - 1 - EGGS);
  expect(ask(ann, type, { op: EggOp.NewNest })).toBeUndefined();
  expect([dataOf(ann, type)?.p2, eggs().every(({ s }) => !s)]).toEqual([1, true]);
  expect(ask(ann, type, { op: EggOp.NewNest })).toContain("some eggs are left");
});

test("the pool pays a certain share with its three hundredth draw, tells who has won it, and lacks it afterwards", async () => {
  const ann = await loginOnDay(5);
  const type = ActivityType.WealthGift;
  ann.gm("give 100201601 20000");
  for (let round = 0; round < 29; round++) expect(ask(ann, type, 10)).toBeUndefined();
  const before = dataOf(ann, type)?.p2 ?? 0;
  expect(ask(ann, type, 10)).toBeUndefined();
  const last = ann.last(DrawPush.result)?.i.at(-1) ?? "";
  expect(last).toMatch(/\|3\|0$/);
  expect(dataOf(ann, type)).toMatchObject({ p1: 300 });
  expect(dataOf(ann, type)?.p2).toBeLessThan(before);
  expect(dataOf(ann, type)?.p5.news?.[0]?.name).toBe(ann.onServer(({ name }) => name));
});

test("however full the pool is, its draws give back less jade than they take", async () => {
  const ann = await loginOnDay(9);
  const type = ActivityType.WealthGift;
  const gift = ann.last(FunnyPush.definitions)?.find((activity) => activity.type === type);
  const tiers = gift?.bagList ?? [];
  const total = dataOf(ann, type)?.p2 ?? 0;
  const jadeOf = (tier: TierDefinition): number => {
    const [reward] = tier.rewardList;
    if (poolShareOf(tier)) return shareOfPool(tier, total);
    return reward?.tempId === Currency.point ? reward.count : 0;
  };
  const certain = sumOf(tiers.filter(poolShareOf).slice(-1), jadeOf) / GIFT_CYCLE;
  const won = sumOf(tiers, (tier) => weightOf(tier) * jadeOf(tier)) / sumOf(tiers, weightOf) + certain;
  expect(total).toBeGreaterThan(800_000);
  expect(won).toBeLessThan(giftOffer(gift?.p4 ?? "", 10, () => 0).cost.count / 10);
});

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

test.each([
  { type: ActivityType.WealthGift, day: 5, first: 0 },
  { type: ActivityType.WealthGodDraw, day: 11, first: 60 },
])("the way to a certain prize of activity $type goes on when it comes again", async ({ type, day, first }) => {
  const server = await serverOn(day);
  const ann = server.login(VETERAN);
  ann.gm("give 100201601 1000");
  if (type === ActivityType.WealthGift) expect(ask(ann, type, 10)).toBeUndefined();
  else ann.send(FunnyRequest.wealthGodDraw, 10, CostKind.Second, tierId(type, 1));
  const reached = dataOf(ann, type)?.p1;
  expect(reached).not.toBe(first);
  ann.logout();
  server.advance(14 * DAY);
  expect(dataOf(server.login(VETERAN), type)?.p1).toBe(reached);
});

test("a login gift for a VIP grade is not due before the player has that", async () => {
  const ann = (await serverOn(11)).login("ann");
  ann.gm("chapter 30");
  const id = tierId(ActivityType.WealthLogin, 2);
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

test("gifts for what all have bought together can be claimed on the day after, when nothing is sold", async () => {
  const server = await serverOn(11);
  const buy = (client: TestClient, tier: number) =>
    client.attempt(FunnyRequest.reward, null, 1, null, tierId(ActivityType.WealthGroupBuy, tier));
  const ann = server.login(VETERAN);
  expect([buy(ann, 3), buy(ann, 5)]).toEqual([expect.any(String), undefined]);
  ann.logout();
  server.advance(4 * DAY + HOUR);
  const back = server.login(VETERAN);
  expect([buy(back, 3), buy(back, 5)]).toEqual([undefined, expect.stringContaining("funny2")]);
});
