import { nSUpExp } from "@/advance/formulas/gradeFormulas";
import type { UpgradeTemp } from "@/core/config/rows";
import { inPercent } from "@/core/utils/shares";
import { expOf, type NewSwordState } from "./NewSwordState";

const FULL = 100;

/** How far an exp is from one grade towards the next, in whole per cent. */
export function progressOf(row: UpgradeTemp, grade: number, exp: number): number {
  if (grade >= row.maxgrade) return FULL;
  const from = nSUpExp(row, grade);
  const span = nSUpExp(row, grade + 1) - from;
  return Math.max(0, Math.floor(inPercent(exp - from, span)));
}

/** The items that one hold takes, and the grade that they will bring. They are sent together at its end. */
export class FeedBatch {
  count = 0;
  grade: number;
  exp: number;

  constructor(
    private readonly swords: NewSwordState,
    private readonly row: UpgradeTemp,
    readonly item: number,
    private readonly held: number,
  ) {
    this.grade = swords.getUpBySub(row.sonType);
    this.exp = swords.getTotalExp(row.sonType);
  }

  get sword(): number {
    return this.row.sonType;
  }

  /** What is left of the item. */
  get left(): number {
    return this.held - this.count;
  }

  get isOver(): boolean {
    return this.left <= 0 || expOf(this.item) <= 0 || this.grade >= this.row.maxgrade;
  }

  /** Takes one more, and answers whether that reaches a grade. */
  take(): boolean {
    if (this.isOver) return false;
    const before = this.grade;
    this.count++;
    this.exp += expOf(this.item);
    this.grade = this.swords.getGradeByExp(this.row, this.exp);
    return this.grade > before;
  }
}
