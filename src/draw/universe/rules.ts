import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumberRows, asTexts } from "@/core/config/configParsers";
import type { DrawOffer } from "@/draw/shared/prices";
import { CostKind, type PrizeInfo } from "@/draw/shared/protocol";
import { LotteryKind } from "./protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** By kind: "draw item,currency,price of one draw,price of ten|…". */
    UNIVERSE_EXPEND: number[][];
    /** By kind: "draw items for one draw,chance of a grand prize in per mille,draws until one is certain|…". */
    UNIVERSE_ODDS: number[][];
    /** By step, the grand prizes: "goods id,goods id|…". */
    UNIVERSE_PREVIEW: number[][];
    UNIVERSE_PREVIEW1: number[][];
    /** By step, the preview keys of the other prizes. */
    UNIVERSE_PREVIEW_NORMAL: string[];
    UNIVERSE_PREVIEW_NORMAL1: string[];
    UNIVERSE_PREVIEW_NORMAL2: string[];
    /** Draws a day, and how many more each VIP grade gives. */
    UNIVERSE_DAILY: number[];
  }
}
for (const name of ["UNIVERSE_EXPEND", "UNIVERSE_ODDS", "UNIVERSE_PREVIEW", "UNIVERSE_PREVIEW1"] as const) {
  ConfigManager.instance.define(name, asNumberRows);
}
for (const name of ["UNIVERSE_PREVIEW_NORMAL", "UNIVERSE_PREVIEW_NORMAL1", "UNIVERSE_PREVIEW_NORMAL2"] as const) {
  ConfigManager.instance.define(name, (raw) => asTexts(String(raw).replaceAll(",", "|")));
}
ConfigManager.instance.define("UNIVERSE_DAILY", (raw) => String(raw).split(",").map(Number));

export const MOST_AT_ONCE = 10;
export const LAST_STEP = 5;
const USUAL_PRICE = 50;

const configured = <Name extends "UNIVERSE_EXPEND" | "UNIVERSE_ODDS">(name: Name, kind: LotteryKind): number[] =>
  ConfigManager.instance.getDataByName(name)?.[kind - 1] ?? [];

export interface LotteryTerms {
  itemId: number;
  JadeId: number;
  costJade1: number;
  costJade10: number;
  /** Draw items for one draw. */
  itemPrice: number;
  /** Of a grand prize, in per mille. */
  chance: number;
  guarantee: number;
}

export function lotteryTerms(kind: LotteryKind): LotteryTerms {
  const [itemId = 0, JadeId = 0, costJade1 = 0, costJade10 = 0] = configured(ConfigConst.UNIVERSE_EXPEND, kind);
  const [itemPrice = 1, chance = 0, guarantee = 1] = configured(ConfigConst.UNIVERSE_ODDS, kind);
  return { itemId, JadeId, costJade1: costJade1 || USUAL_PRICE, costJade10, itemPrice, chance, guarantee };
}

/** The grand prizes of each step. */
export function grandPrizes(kind: LotteryKind): number[][] {
  const name = kind === LotteryKind.Universe ? ConfigConst.UNIVERSE_PREVIEW : ConfigConst.UNIVERSE_PREVIEW1;
  return ConfigManager.instance.getDataByName(name) ?? [];
}

/** What the lottery is worth visiting for. Of its other prizes there is more to be had elsewhere. */
export const isGrandPrize = (kind: LotteryKind, tid: number): boolean =>
  grandPrizes(kind).some((prizes) => prizes.includes(tid));

/** The preview keys of a step's ordinary prizes. Each of its strips has one. */
export function ordinaryPrizes(kind: LotteryKind, step: number): string[] {
  const names =
    kind === LotteryKind.Universe
      ? ([ConfigConst.UNIVERSE_PREVIEW_NORMAL] as const)
      : ([ConfigConst.UNIVERSE_PREVIEW_NORMAL1, ConfigConst.UNIVERSE_PREVIEW_NORMAL2] as const);
  return names.flatMap((name) => ConfigManager.instance.getDataByName(name)?.[step - 1] ?? []);
}

export const stepOf = ({ layer = 1 }: PrizeInfo): number => layer;

/** Only the universe lottery has an end to a day's draws. */
export function drawsLeftToday(kind: LotteryKind, vip: number, { used = 0 }: PrizeInfo): number {
  if (kind !== LotteryKind.Universe) return Number.POSITIVE_INFINITY;
  const [base = 0, perVip = 0] = ConfigManager.instance.getDataByName(ConfigConst.UNIVERSE_DAILY) ?? [];
  return Math.max(0, base + perVip * vip - used);
}

/** What the first button sells: as many draws as the draw items pay for, up to ten, or else one for the currency. */
export function onceOffer(terms: LotteryTerms, countOf: (tid: number) => number, left: number): DrawOffer {
  const { itemId, itemPrice, JadeId, costJade1 } = terms;
  const paidFor = Math.floor(countOf(itemId) / itemPrice);
  if (paidFor < 1) {
    const cost = { id: JadeId, count: costJade1 };
    return { kind: CostKind.First, draws: 1, cost, affordable: countOf(JadeId) >= costJade1 };
  }
  const draws = Math.max(1, Math.min(MOST_AT_ONCE, paidFor, left));
  const cost = { id: itemId, count: itemPrice * draws };
  const text = draws === MOST_AT_ONCE ? `${itemPrice * paidFor}/${cost.count}` : String(cost.count);
  return { kind: CostKind.Second, draws, cost, affordable: true, text };
}

export function tenOffer({ JadeId, costJade10 }: LotteryTerms, countOf: (tid: number) => number): DrawOffer {
  const cost = { id: JadeId, count: costJade10 };
  return { draws: MOST_AT_ONCE, kind: CostKind.First, cost, affordable: countOf(JadeId) >= costJade10 };
}
