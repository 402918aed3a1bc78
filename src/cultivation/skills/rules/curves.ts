import { costOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import type { UpgradeTemp } from "@/core/config/rows";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { BOOKS, type School } from "../protocol";

const GRADES_PER_STAR = 10;
const FAIRYISM_PER_GRADE = 20;
const GRADES_PER_ITEM = 10;
const FINE_QUALITY = 6;

/** Each star makes room for further grades. */
const gradeCap = (school: School, sonType: number, star: number): number =>
  Math.min(rowOf(school.skill, sonType)?.maxgrade ?? 0, star * GRADES_PER_STAR);

export const skillCurves = {
  gradeCap,
  /** The fairyism that a book takes to reach a grade. */
  getSealedBookUpgradeCost: ({ qua = 0 }: UpgradeTemp, grade: number): number =>
    FAIRYISM_PER_GRADE * grade * (qua >= FINE_QUALITY ? 2 : 1),
};

/** The items that a shentong takes to reach a grade. */
export function shentongCost(row: UpgradeTemp, grade: number): GoodsAmount {
  return { tid: costOf(row).tid, count: 1 + Math.floor((grade - 1) / GRADES_PER_ITEM) };
}

/** Fine books are studied by rows of their own. */
export function studyRow(school: School, sonType: number, level: number): UpgradeTemp | undefined {
  const isFine = school === BOOKS && (rowOf(school.skill, sonType)?.qua ?? 0) >= FINE_QUALITY;
  return rowOf(school.study, isFine ? 2 : 1, level);
}
