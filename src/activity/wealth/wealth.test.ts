/*
 * Checks the rules that decide what a draw costs and where a prize lies: the choice between
 * tickets and jade, the cycle and stages of the pool, and the search for a won cell.
 */
import { expect, it } from "vitest";
import { Currency } from "@/core/goods/currencies";
import { CostKind } from "@/draw/shared/protocol";
import { cellOfGift } from "./giftCells";
import { drawsToShare, poolStage, shareOfPool, WEALTH_TICKET, wealthOffer } from "./rules";

/**
 * Jade for one and ten draws, then tickets for one and ten. An entry reads draws, goods, count.
 */
const COSTS = `1,${Currency.point},30|10,${Currency.point},280|1,${WEALTH_TICKET},2|10,${WEALTH_TICKET},20`;

it.each([
  [0, 1, CostKind.First, 30],
  [1, 1, CostKind.First, 30],
  [2, 1, CostKind.Second, 2],
  [12, 10, CostKind.First, 280],
  [20, 10, CostKind.Second, 20],
])("with %i tickets, %i draws are paid by price %i", (tickets, draws, kind, count) => {
  // Other goods number 1,000, enough for either jade price, so the tickets alone decide.
  const countOf = (tid: number) => (tid === WEALTH_TICKET ? tickets : 1000);
  expect(wealthOffer(COSTS, draws, countOf)).toMatchObject({ kind, cost: { count }, affordable: true });
});

it("counts to the certain share, and sees the pool fill up", () => {
  expect([0, 299, 300].map(drawsToShare)).toEqual([300, 1, 300]);
  expect(shareOfPool({ conditionList: [{ p4: 50 }] }, 123_456)).toBe(6172);
  expect([499_999, 500_000, 799_999, 800_000].map(poolStage)).toEqual([1, 2, 2, 3]);
});

it("tells jade that was won as such from a share of the pool", () => {
  const cell = (p4: number) => ({ conditionList: [{ p4 }], rewardList: [{ tempId: Currency.point, count: 20 }] });
  const won = (luck: number) => cellOfGift([cell(20), cell(0), cell(5)], { tid: Currency.point, count: 20, luck });
  // Without luck the jade is found at the goods cell, index 1. Luck 1 and 2 pick the shares at 0
  // and 2.
  expect([0, 1, 2].map(won)).toEqual([1, 0, 2]);
});
