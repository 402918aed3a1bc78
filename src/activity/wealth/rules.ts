import { Currency } from "@/core/goods/currencies";
import { PER_MILLE } from "@/core/utils/shares";
import { type DrawOffer, drawOffer } from "@/draw/shared/prices";
import { CostKind } from "@/draw/shared/protocol";
import { ActivityType } from "../model/ActivityType";
import type { FunnyCondVo } from "../model/protocol";

declare module "@/activity/model/protocol" {
  interface ActivityDetails {
    /** Who has lately won a share of the wealth god's pool, the latest first. */
    news?: PoolWin[];
  }
}

export interface PoolWin {
  name: string;
  amount: number;
}

export const WEALTH_TICKET = 303_100_006;
/** What the wealth god's exchange takes. */
export const WEALTH_COIN = 300_133_053;

/** The activities that the wealth god's frame shows, in order. */
export const WEALTH_TYPES = [
  ActivityType.WealthGodDraw,
  ActivityType.WealthExchange,
  ActivityType.WealthGroupBuy,
  ActivityType.WealthDayCharge,
  ActivityType.WealthLogin,
  ActivityType.WealthCrossRank,
] as const;

/** Its `p4` has the prices of one draw and of ten in jade, and then those in tickets, which are taken when they suffice. */
export function wealthPrices(costs: string) {
  const [one, ten, oneTicket, tenTickets] = costs.split("|");
  return { cost1: `${one}|${ten}`, cost2: `${oneTicket}|${tenTickets}` };
}

export const wealthOffer = (costs: string, draws: number, countOf: (tid: number) => number): DrawOffer | undefined =>
  drawOffer(wealthPrices(costs), draws, countOf);

/** The `p4` of the gift: the goods that pay, the price of one draw, and as the last that of ten. */
export function giftOffer(costs: string, draws: number, countOf: (tid: number) => number): DrawOffer {
  const [id = Currency.point, one = 0, , ten = 0] = costs.split(",").map(Number);
  const count = draws === 1 ? one : ten;
  return { draws, kind: CostKind.First, cost: { id, count }, affordable: countOf(id) >= count };
}

/** After so many draws of the gift, a share of the pool is certain. */
export const GIFT_CYCLE = 300;

export const drawsToShare = (made: number): number => GIFT_CYCLE - (made % GIFT_CYCLE);

interface Prize {
  conditionList: readonly Partial<FunnyCondVo>[];
}

/** The share of the pool that a prize pays, in per mille; 0 for goods. */
export const poolShareOf = ({ conditionList: [condition] }: Prize): number => condition?.p4 ?? 0;

/** What such a prize pays of a pool. */
export const shareOfPool = (prize: Prize, total: number): number =>
  Math.floor((total * poolShareOf(prize)) / PER_MILLE);

/** How likely a prize is, against the others' `p3`. */
export const weightOf = ({ conditionList: [condition] }: Prize): number => condition?.p3 ?? 0;

const FULLER = [500_000, 800_000];

/** How full the pool looks, from 1 to 3. */
export const poolStage = (total: number): number => 1 + FULLER.filter((least) => total >= least).length;
