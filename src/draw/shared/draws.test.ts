/*
 * Checks how price and pool texts are read, which price a draw is paid with, how the count to a
 * big reward falls and how results are handed out. The price and pool cases call plain functions
 * with texts of their own. The last two tests share one app, started once for the whole module, so
 * what one of them pushes is still there for the next. They push messages as the server would and
 * then read the managers.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { describe, expect, it } from "vitest";
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { defineFeature } from "@/core/features/defineFeature";
import { Currency } from "@/core/goods/currencies";
import { LotteryManager } from "./LotteryManager";
import { LotteryMsgProxy } from "./LotteryMsgProxy";
import { drawCost, drawOffer, parseCosts } from "./prices";
import { parsePools } from "./prizes";
import { CostKind, DrawPush } from "./protocol";
import { TenDayDrawManager } from "./TenDayDrawManager";
import { WxNyuwaDrawManager } from "./WxNyuwaDrawManager";

const app = await startTestApp(
  defineFeature({ models: () => ({ lottery: LotteryManager.instance }), proxies: [LotteryMsgProxy] }),
);
const ITEM = 300133101;

describe("prices", () => {
  it("are read by the number of draws, the later of two holding", () => {
    const table = { 1: { id: 5001, count: 30 }, 10: { id: 5001, count: 270 } };
    expect(parseCosts("1,5001,30|10,5001,270")).toEqual(table);
    // Both entries for ten draws land under the same key, so 1 of 5002 replaces 270 of 5001.
    expect(parseCosts("1,5001,30|10,5001,270|10,5002,1")[10]).toEqual({ id: 5002, count: 1 });
    expect(parseCosts("")).toEqual({});
  });

  it.each([
    { share: 0.2, count: 7, reduced: 6 },
    { share: 0.25, count: 10, reduced: 8 },
    { share: 0, count: 7, reduced: 7 },
  ])("are $reduced items of $count with $share off, and the same in jade", ({ share, count, reduced }) => {
    // Equal amounts leave the kind of price alone to decide whether the share counts: 0.8 × 7 =
    // 5.6 rounds to 6 and 0.75 × 10 = 7.5 rounds up to 8, while jade keeps the full count.
    const row = { cost1: `1,${Currency.point},${count}`, cost2: `1,${ITEM},${count}` };
    expect(drawCost(row, CostKind.Second, 1, share)?.count).toBe(reduced);
    expect(drawCost(row, CostKind.First, 1, share)?.count).toBe(count);
  });

  it("are paid in items while those suffice", () => {
    const row = { cost1: `10,${Currency.point},2800`, cost2: `10,${ITEM},10` };
    // Whatever is not the item is held 3000 times, so jade covers the 2800 in each case.
    const held = (items: number) => (tid: number) => (tid === ITEM ? items : 3000);
    expect(drawOffer(row, 10, held(10))).toMatchObject({ kind: CostKind.Second, affordable: true });
    expect(drawOffer(row, 10, held(9))).toMatchObject({
      kind: CostKind.First,
      affordable: true,
      cost: { count: 2800 },
    });
    // Without a first price there is no jade to fall back on, so the item price comes back though
    // 9 of 10 cannot pay it.
    expect(drawOffer({ cost2: row.cost2 }, 10, held(9))).toMatchObject({ kind: CostKind.Second, affordable: false });
    expect(drawOffer(row, 100, held(999))).toBeUndefined();
  });
});

it("reads the odds in per mille", () => {
  expect(parsePools("5,25,k1|6,5,k2")).toEqual([
    { qua: 5, prob: 2.5, preId: "k1" },
    { qua: 6, prob: 0.5, preId: "k2" },
  ]);
});

it("counts down to the big rewards, never below zero", () => {
  for (const [name, value] of Object.entries({
    TEN_DAY_BAODI: 80,
    WX_NYUWA_BAODI: 60,
    WX_NYUWADRAW_BIGREWARD_TYPE: "1,11|1,12",
  })) {
    TemplateManager.setConfigValue(name, value);
  }
  // A function, so that the counts are read afresh before and after the push.
  const left = () => [TenDayDrawManager.instance.getLastCount(), WxNyuwaDrawManager.instance.getLastCount()];
  expect(left()).toEqual([80, 60]);
  // 80 − 95 would be −15 and is held at 0; 60 − 25 leaves 35.
  app.push(DrawPush.info, { 7: { mbig_702: 95 }, 14: { mbig_11: 25 } });
  expect(left()).toEqual([0, 35]);
});

it("hands each result to its own page once, however often it comes", () => {
  const heard = app.record("LOTTERY_SKGM_GOODS");
  // The two differ in `n` alone, which is what tells a repeat from a new result.
  const [first, second] = [1, 2].map((n) => ({ t: 1, i: [], n }));
  for (const result of [first, second, first, second]) if (result) app.push(DrawPush.result, result);
  expect(heard).toHaveLength(2);
  expect(App.lottery.takeResult(2)).toBeUndefined();
  expect([1, 2, 3].map(() => App.lottery.takeResult(1)?.n)).toEqual([1, 2, undefined]);
});
