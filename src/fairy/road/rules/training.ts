import { EXP_PER_ITEM, GRADES_PER_STEP, gradeAtExp, gradeCurves } from "@/advance/shared/rules/curves";
import { costOf, numberGroupsOf, numbersOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import { AT_THE_TOP, type CountOf, NO_SUCH_THING, priced, refused, type Verdict } from "@/advance/shared/rules/Verdict";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { PrivilegeTemp, SkillTemp, UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { PER_MILLE } from "@/core/utils/shares";
import { RoadGoods, type RoadRecord, RoadTrack, type TrainingRecord } from "../protocol";

/** So many coins for the first step, and as many more for each further one. */
const COINS_PER_STEP = 8;

export const stepRow = (): UpgradeTemp | undefined => rowOf(RoadTrack.Step, 1);
export const trainingRow = (): UpgradeTemp | undefined => rowOf(RoadTrack.Training, 1);
export const roadSkillRow = (type: number): UpgradeTemp | undefined => rowOf(RoadTrack.Skill, type);

/** A step allows ten more grades of training. */
const gradeLimit = (step: number): number => (step + 1) * GRADES_PER_STEP;

/** Whether training has come as far as the present step allows. */
export function isStepDue({ step }: RoadRecord, { grade }: TrainingRecord): boolean {
  return grade >= gradeLimit(step) && step < (stepRow()?.maxgrade ?? 0);
}

export function trainingCost({ grade }: TrainingRecord): GoodsAmount | undefined {
  const row = trainingRow();
  return row && { tid: costOf(row).tid, count: gradeCurves.addStageCost3(row, grade) };
}

export const stepCost = ({ step }: RoadRecord): GoodsAmount => ({
  tid: RoadGoods.coin,
  count: COINS_PER_STEP * (step + 1),
});

/** What the one button of the road does next. */
export function advanceVerdict(road: RoadRecord, training: TrainingRecord, countOf: CountOf): Verdict {
  const cost = trainingCost(training);
  if (!cost) return NO_SUCH_THING;
  if (road.type === 0) return refused("road_join_first");
  if (isStepDue(road, training)) return priced(stepCost(road), countOf);
  return training.grade >= (trainingRow()?.maxgrade ?? 0) ? AT_THE_TOP : priced(cost, countOf);
}

/** Training after so many items. What goes beyond the limit of the step is kept for the next one. */
export function trained({ exp }: TrainingRecord, items: number, step: number): TrainingRecord {
  const row = trainingRow();
  const total = exp + items * EXP_PER_ITEM;
  return { exp: total, grade: row ? Math.min(gradeLimit(step), gradeAtExp(row, total)) : 0 };
}

// What it gives

export function stepAttrs(row: UpgradeTemp | undefined, step: number): MaybeAttrs {
  if (!row || row.attrid === undefined) return undefined;
  return AttributeUtil.getAttrTempByAttrId(row.attrid + 1, gradeCurves.attrAdd(row, step, 1) / PER_MILLE);
}

/** The passive skills of a road: the step that each takes, and its template. */
export const passivesOf = (row: UpgradeTemp | undefined): [step: number, skill: number][] =>
  numberGroupsOf(row?.p5).map(([step = 0, skill = 0]) => [step, skill]);

function passiveAttrs({ type, step }: RoadRecord): MaybeAttrs[] {
  const row = roadSkillRow(type);
  return passivesOf(row).map(([needed], index) =>
    step >= needed && row?.attrid !== undefined ? AttributeUtil.getAttrTempByAttrId(row.attrid + index + 1) : undefined,
  );
}

export function roadAttrs(road: RoadRecord, { grade, exp }: TrainingRecord): MaybeAttrs[] {
  const row = trainingRow();
  const ofTraining = row && grade > 0 ? gradeCurves.calcAttr(row, grade, exp) : undefined;
  return [stepAttrs(stepRow(), road.step), ofTraining, ...passiveAttrs(road)];
}

/** The price of the privilege, in jade. */
export const privilegePrice = (row: PrivilegeTemp | undefined): number => numbersOf(row?.p1)[0] ?? 0;

/** The skill of a road at a step. */
export function roadSkill(type: number, step: number): SkillTemp | undefined {
  const base = roadSkillRow(type)?.skillid;
  return base === undefined ? undefined : TemplateManager.getSkillTempById(base + step);
}

/** How much of the present grade is trained. */
export function trainingSpan({ grade, exp }: TrainingRecord): { passed: number; whole: number } {
  const row = trainingRow();
  if (!row) return { passed: 0, whole: 1 };
  const [from, to] = [gradeCurves.needExp(row, grade), gradeCurves.needExp(row, grade + 1)];
  return { passed: exp - from, whole: to - from };
}
