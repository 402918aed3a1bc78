import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { type RowsBySonType, UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { ComConst } from "@/core/utils/ComConst";
import { StringUtil } from "@/core/utils/StringUtil";

declare module "@/core/config/rows" {
  interface UpgradeTemp {
    /** The system that a card came from. */
    preMasType?: number;
  }
}

export function rowOf(masType: number | undefined, sonType: number, grade = 1): UpgradeTemp | undefined {
  return masType === undefined ? undefined : UpgradeTempCate.getTempByParams(masType, sonType, grade);
}

/** By the part of the index that they come from. Every sum of a player's attributes asks for hundreds of these lists. */
const firstRows = new WeakMap<RowsBySonType, readonly UpgradeTemp[]>();

/** The first row of each item of a master type, by rising son type. */
export function rowsOf(masType: number | undefined): UpgradeTemp[] {
  const items = masType === undefined ? undefined : UpgradeTempCate.getSubTempByMasType(masType);
  if (!items) return [];
  const rows = firstRows.get(items) ?? Object.values(items).flatMap((grades) => grades[1] ?? []);
  firstRows.set(items, rows);
  return [...rows];
}

/** The numbers of a comma-separated column. */
export function numbersOf(column: string | number | undefined): number[] {
  return column === undefined || column === "" ? [] : String(column).split(ComConst.SPL1).map(Number);
}

/** The groups of numbers of a column like "1,2|3,4". */
export function numberGroupsOf(column: string | number | undefined): number[][] {
  return column ? String(column).split(ComConst.SPL2).map(numbersOf) : [];
}

/** A row's `cost`; a bare goods id counts once. */
export function costOf(row: Pick<UpgradeTemp, "cost">): GoodsAmount {
  const [tid = 0, count = 1] = numbersOf(row.cost);
  return { tid, count };
}

export interface PillKindOfCard {
  kind: number;
  unlockStar: number;
}

/** The pill kinds in a card's `p5`. Ask `CardState.pillKinds`, since a system without pills may use the column otherwise. */
export function pillKindsOf(card: UpgradeTemp | undefined): PillKindOfCard[] {
  const stars = card?.p5 ? StringUtil.getObjBySplit(String(card.p5)) : {};
  return Object.entries(stars).map(([kind, unlockStar]) => ({ kind: Number(kind), unlockStar }));
}

/** Where a card's item is found. */
export function sourceTextOf(card: UpgradeTemp): string {
  return TemplateManager.getGoodsTempsById(costOf(card).tid)?.outsrc ?? "";
}
