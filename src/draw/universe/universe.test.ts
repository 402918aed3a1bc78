/*
 * Pins down the offer of the first lottery button and the wrapping of the prize strip. Both are
 * plain functions, so fixed terms and a small counting function stand in for config and bag.
 */
import { expect, it } from "vitest";
import { CostKind } from "@/draw/shared/protocol";
import { onceOffer } from "./rules";
import { rollStrip } from "./views/PrizeStrip";

const terms = { itemId: 1, JadeId: 2, costJade1: 50, costJade10: 450, itemPrice: 100, chance: 15, guarantee: 40 };

// 1530 items at 100 pay for 15 draws, capped at 10, so the text sets 1500 against a cost of 1000.
// With no draws left the count still stays at 1.
it.each([
  { items: 250, left: 7, draws: 2, text: "200" },
  { items: 1530, left: 20, draws: 10, text: "1500/1000" },
  { items: 300, left: 0, draws: 1, text: "100" },
  { items: 7, left: 99, itemPrice: 1, draws: 7, text: "7" },
  { items: 23, left: 99, itemPrice: 1, draws: 10, text: "23/10" },
])(
  "$items draw items at $itemPrice with $left draws left buy $draws",
  ({ items, left, draws, text, itemPrice = 100 }) => {
    const offer = onceOffer({ ...terms, itemPrice }, (tid) => (tid === 1 ? items : 0), left);
    expect(offer).toMatchObject({ kind: CostKind.Second, draws, text, affordable: true });
  },
);

it("sells one draw for the currency to who has too few draw items", () => {
  // Both counts are one short: 99 items of 100, and 49 of the currency's 50.
  const offer = onceOffer(terms, (tid) => (tid === 1 ? 99 : 49), 5);
  expect(offer).toEqual({ kind: CostKind.First, draws: 1, cost: { id: 2, count: 50 }, affordable: false });
});

it("runs a strip without end, one goods at a time", () => {
  // A step from 99 to 100 stays, while one from 100 to 101 goes over the edge and comes back by
  // 92, to 9. The other direction mirrors it.
  expect(rollStrip(-100, -1)).toEqual({ scrollH: -9, turned: true });
  expect(rollStrip(100, 1)).toEqual({ scrollH: 9, turned: true });
  expect(rollStrip(99, 1)).toEqual({ scrollH: 100, turned: false });
});
