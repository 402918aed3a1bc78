import { type CardState, MAIN_TRACK } from "@/advance/shared/rules/CardState";
import { firstOf } from "@/advance/shared/rules/cardAttrs";
import type { TrackCurve } from "@/advance/shared/rules/curves";
import { costOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import {
  AT_THE_TOP,
  allowed,
  type CountOf,
  lacking,
  priced,
  refused,
  type Verdict,
} from "@/advance/shared/rules/Verdict";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { type GoodsAmount, totalCount } from "@/core/goods/goodsList";
import { sumOf } from "@/core/utils/lists";
import { inPercent, PER_MILLE } from "@/core/utils/shares";
import { FaceMaskType } from "./protocol";

const FULL = 100;

/** Every grade has a row, which says at which total of exp it is full. */
export const gradeRow = (grade: number): UpgradeTemp | undefined => rowOf(FaceMaskType.grade, MAIN_TRACK, grade);

const fullAt = (grade: number): number => Number(gradeRow(grade)?.p3 ?? 0);

export const faceMaskCurve: TrackCurve = {
  needExp: (_track, grade) => fullAt(grade - 1),
  addStageCost3: () => 1,
};

/** By how much a grade multiplies what was devoured. */
export const devourRate = (grade: number): number => Number(gradeRow(grade)?.p7 ?? PER_MILLE) / PER_MILLE;

export const gradeRecord = (grade: number): MaybeAttrs => firstOf(gradeRow(grade)?.attrid);

export function devouredAttrs(state: CardState): MaybeAttrs[] {
  const rate = devourRate(state.getGrade());
  return rowsOf(FaceMaskType.devour).map(({ sonType, attrid }) =>
    firstOf(attrid, state.levelOf("devoured", sonType) * rate),
  );
}

export const devourExpOf = (food: readonly GoodsAmount[]): number =>
  sumOf(food, ({ tid, count }) => count * Number(TemplateManager.getGoodsTempsById(tid)?.p1 ?? 0));

/** The rules of the masks' track: it devours whatever it is given, and a full grade waits for a breakthrough. */
export class FaceMaskTrack {
  constructor(
    private readonly state: CardState,
    private readonly countOf: CountOf,
  ) {}

  get isAtTop(): boolean {
    return this.state.getGrade() >= (gradeRow(1)?.maxgrade ?? 0);
  }

  /** How far the grade is filled, from 0 to 100. */
  get progress(): number {
    if (this.isAtTop) return FULL;
    const grade = this.state.getGrade();
    const from = fullAt(grade - 1);
    const done = Math.max(0, this.state.getGradeExp() - from);
    return Math.min(FULL, Math.floor(inPercent(done, fullAt(grade) - from)));
  }

  /** A full grade waits for its breakthrough. */
  get isFull(): boolean {
    return !this.isAtTop && this.progress === FULL;
  }

  /** What is held to devour, by kind. */
  food(kinds?: readonly number[]): GoodsAmount[] {
    return rowsOf(FaceMaskType.devour)
      .filter(({ sonType }) => !kinds || kinds.includes(sonType))
      .map((row) => ({ tid: costOf(row).tid, count: this.countOf(costOf(row).tid) }))
      .filter(({ count }) => count > 0);
  }

  devour(kinds?: readonly number[]): Verdict {
    const food = this.food(kinds);
    const [poorest] = rowsOf(FaceMaskType.devour);
    if (totalCount(food) > 0) return allowed(...food);
    return lacking(poorest && { tid: costOf(poorest).tid, count: 1 });
  }

  breakThrough(): Verdict {
    if (this.isAtTop) return AT_THE_TOP;
    const row = gradeRow(this.state.getGrade());
    if (!row || !this.isFull) return refused("facemask_not_full");
    return priced(costOf(row), this.countOf);
  }
}
