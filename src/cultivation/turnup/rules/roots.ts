import { numberGroupsOf, numbersOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { ConditionTest, RowCondition } from "@/core/conditions/rules";
import type { UpgradeTemp } from "@/core/config/rows";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { type SpiritRoot, TurnupTrack } from "../protocol";

/** At this step a root grows no further until it has broken through. */
export const LAST_STEP = 10;
export const SLEEPING_ROOT: SpiritRoot = { grade: 0, step: 0, star: 0 };

export const gradeRow = (root: number): UpgradeTemp | undefined => rowOf(TurnupTrack.RootGrade, root);
export const starRow = (root: number): UpgradeTemp | undefined => rowOf(TurnupTrack.RootStar, root);

export const isGrown = (root: number, { grade }: SpiritRoot): boolean => grade >= (gradeRow(root)?.maxgrade ?? 0);
/** A sleeping root is opened by its first break-through. */
export const mustBreak = ({ grade, step }: SpiritRoot): boolean => grade === 0 || step >= LAST_STEP;

export const calLinggenXiuLianCost = (_row: UpgradeTemp, grade: number): number => 40 + 8 * grade;
export const calLinggenBreakCost = (_row: UpgradeTemp, star: number): number => star + 1;
export const calLinggenXiuLianRate = (_row: UpgradeTemp, grade: number): number => grade;

/** What a step costs; nothing while the root must break through, or is full-grown. */
export function cultivationCost(root: number, state: SpiritRoot): GoodsAmount | undefined {
  const row = gradeRow(root);
  if (!row || isGrown(root, state) || mustBreak(state)) return undefined;
  return { tid: Number(row.cost), count: calLinggenXiuLianCost(row, state.grade) };
}

export function breakCost(root: number, state: SpiritRoot): GoodsAmount | undefined {
  const row = starRow(root);
  if (!row || isGrown(root, state) || !mustBreak(state)) return undefined;
  return { tid: Number(row.cost), count: calLinggenBreakCost(row, state.star) };
}

/** What the next break-through asks of the player. */
export function breakConditions(root: number, { star }: SpiritRoot): RowCondition[] {
  const next = rowOf(TurnupTrack.RootStar, root, star + 1);
  return numberGroupsOf(next?.p6).flatMap(([type, value = 0]) => (type ? { type, value } : []));
}

export const isBreakAllowed = (root: number, state: SpiritRoot, test: ConditionTest): boolean =>
  breakConditions(root, state).every(({ type, value }) => test(type, value));

export const cultivated = ({ grade, step, star }: SpiritRoot): SpiritRoot => ({
  grade: grade + 1,
  step: step + 1,
  star,
});
export const brokenThrough = ({ grade, star }: SpiritRoot): SpiritRoot => ({
  grade: Math.max(1, grade),
  step: 0,
  star: star + 1,
});

/** The next star that opens something, or else the last. */
export function nextMilestone(row: UpgradeTemp, star: number): number {
  const milestone = numbersOf(row.p5).find((candidate) => candidate > star);
  return Math.max(star, milestone ?? row.maxgrade);
}

/** What a root gives: its growth, and each star that it has reached. */
export function rootAttributes(root: number, { grade, star }: SpiritRoot): MaybeAttrs[] {
  const [growth, stars] = [gradeRow(root), starRow(root)];
  const reached = Array.from({ length: star }, (_, index) =>
    AttributeUtil.getAttrTempByAttrId((stars?.attrid ?? 0) + index + 1),
  );
  const grown =
    growth && AttributeUtil.getAttrTempByAttrId((growth.attrid ?? 0) + 1, calLinggenXiuLianRate(growth, grade));
  return [grown, ...reached];
}
