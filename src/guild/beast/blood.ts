/*
 * Holds the rules for raising a blood line: its rows, its price per grade, and whether a raise is
 * possible. `bloodVerdict` combines the row's own limit, the beast's cap and `bloodCost`, so
 * callers get a single answer, while `bloodAttrs` sums the gains of the lines.
 */
import { levelAttrs } from "@/advance/shared/rules/cardAttrs";
import { numbersOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { allowed, type CountOf, lacking, NO_SUCH_THING, refused, type Verdict } from "@/advance/shared/rules/Verdict";
import { type MaybeAttrs, sumAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { beastRow } from "./rules";

const LINES = 127;

export const bloodLines = (): UpgradeTemp[] => rowsOf(LINES);
export const bloodRow = (sonType: number): UpgradeTemp | undefined => rowOf(LINES, sonType);

/** The highest grade of every line. */
export const bloodCap = (): number => Number(beastRow()?.p1 ?? Number.POSITIVE_INFINITY);

/** What a grade takes of one currency. */
export const getFamilyBloodCost = (base: number, grade: number): number => base * grade;

/**
 * Pairs the currencies in `cost` with the bases in `fp` by position. It prices the next grade:
 * base 5 at grade 4 costs 5 * 5 = 25.
 */
export function bloodCost({ cost, fp }: UpgradeTemp, grade: number): GoodsAmount[] {
  const bases = numbersOf(fp);
  return numbersOf(cost).map((tid, index) => ({ tid, count: getFamilyBloodCost(bases[index] ?? 0, grade + 1) }));
}

/**
 * Limits come before price, and only the first currency that falls short is reported, by the
 * missing amount: 25 needed and 10 held gives 15.
 */
export function bloodVerdict(row: UpgradeTemp | undefined, grade: number, countOf: CountOf): Verdict {
  if (!row) return NO_SUCH_THING;
  if (grade >= row.maxgrade) return refused("public091");
  if (grade >= bloodCap()) return refused("family168");
  const cost = bloodCost(row, grade);
  const short = cost.find(({ tid, count }) => countOf(tid) < count);
  return short ? lacking({ tid: short.tid, count: short.count - countOf(short.tid) }) : allowed(...cost);
}

/** What all lines give together, by their grades. */
export const bloodAttrs = (gradeOf: (sonType: number) => number): MaybeAttrs =>
  sumAttrs(bloodLines().map((row) => levelAttrs(row, gradeOf(row.sonType))));
