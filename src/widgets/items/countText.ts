/*
 * Decides the text and colour of an item's count. The first field that is set wins: progress
 * towards `showAllCount`, then held against needed, then a bare cost, and last the special text or
 * plain count. The held and cost cases ask `App.goods` at call time, so the result goes stale when
 * holdings change and must be computed again.
 */
import { App } from "@/core/App";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";
import { NumberUtil } from "@/core/utils/NumberUtil";

/** What an item icon writes in its corner. */
export interface CountText {
  /** Rich text; empty for no count. */
  text: string;
  color: number;
}

export interface CountOptions {
  /** Stands in place of a plain count. */
  special?: string;
  /** Writes 0 and 1 too. */
  showZero?: boolean;
}

const SHORTENED_FROM = 100_000;
const TEN_THOUSAND = 10_000;

export function countText(goods: GoodsInfo, { special, showZero }: CountOptions = {}): CountText {
  const { tid, count, showCount = 0, showAllCount, needCount, showOnlyNum } = goods;
  // Progress takes the "enough" colour as soon as it is not 0, so 1 of 5 already has it; the held
  // count below must reach the full need.
  if (showAllCount) return fraction(showCount, showAllCount, showCount !== 0);
  if (needCount) return heldOfNeeded(App.goods.getCountByTId(tid), needCount);
  if (showOnlyNum) {
    const color = App.goods.checkCostEnough(tid, showOnlyNum) ? Color.B : Color.D;
    return { text: NumberUtil.toString(showOnlyNum), color };
  }
  return { text: special || plainCount(count, showZero), color: Color.B };
}

export function heldOfNeeded(held: number, needed: number): CountText {
  return fraction(NumberUtil.toString(held), NumberUtil.toString(needed), held >= needed);
}

function fraction(part: number | string, whole: number | string, enough: boolean): CountText {
  return { text: Language.getString("public022", part, whole), color: enough ? Color.x4eff28 : Color.D };
}

/**
 * Up to 99,999 the count is written in full; from 100,000 it is given in whole ten-thousands,
 * rounded down, so 129,999 passes 12 to the text. A count of 1 or less gives no text unless
 * `showZero` is set.
 */
function plainCount(count: number, showZero = false): string {
  if (count >= SHORTENED_FROM) return Language.getString("public025", Math.trunc(count / TEN_THOUSAND));
  return count > 1 || showZero ? String(count) : "";
}
