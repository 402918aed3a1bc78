import type { LuckTemplate } from "@/core/config/rows";
import { currencyField } from "@/core/goods/currencies";
import { CostKind } from "./protocol";

export interface DrawCost {
  /** The goods that pays. */
  id: number;
  count: number;
}

/** Prices by how many draws they buy. */
export type DrawCostTable = Partial<Record<number, DrawCost>>;

export interface DrawOffer {
  draws: number;
  kind: CostKind;
  cost: DrawCost;
  affordable: boolean;
  /** How the price reads, where that is not the amount. */
  text?: string;
  /** Whether it is lower than for the same draws one by one, where that is not just so in currency. */
  saves?: boolean;
}

/** Rather than in a currency, which the player does not count by the piece. */
export const isInItems = ({ cost }: DrawOffer): boolean => currencyField(cost.id) === undefined;

/** Reads "draws,goods id,amount|…". Of two prices for as many draws, the later holds. */
export function parseCosts(text: string | undefined): DrawCostTable {
  const rows = (text ? text.split("|") : []).map((entry) => entry.split(",").map(Number));
  return Object.fromEntries(rows.map(([draws = 0, id = 0, count = 0]) => [draws, { id, count }]));
}

/**
 * What so many draws cost, or nothing if they are not offered for that kind of price. Page, result view and server all
 * ask here. `reduction` is the share that the player saves on prices in items.
 */
export function drawCost(
  row: Pick<LuckTemplate, "cost1" | "cost2">,
  kind: CostKind,
  draws: number,
  reduction = 0,
): DrawCost | undefined {
  const cost = parseCosts(kind === CostKind.Second ? row.cost2 : row.cost1)[draws];
  if (!cost || currencyField(cost.id)) return cost;
  return { id: cost.id, count: Math.round((1 - reduction) * cost.count) };
}

/** The second price while the player can pay it, and else the first, unless that is in items as well. */
export function drawOffer(
  row: Pick<LuckTemplate, "cost1" | "cost2">,
  draws: number,
  countOf: (tid: number) => number,
  reduction = 0,
): DrawOffer | undefined {
  const offers = [CostKind.Second, CostKind.First].flatMap((kind): DrawOffer[] => {
    const cost = drawCost(row, kind, draws, reduction);
    return cost ? [{ draws, kind, cost, affordable: countOf(cost.id) >= cost.count }] : [];
  });
  return offers.find(({ affordable }) => affordable) ?? offers.find((offer) => !isInItems(offer)) ?? offers[0];
}
