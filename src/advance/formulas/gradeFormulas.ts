/** The grade curves of single systems: practice, child skills, shikigami slots, new swords and the fire. */
import { gradeCurves } from "@/advance/shared/rules/curves";
import { numberGroupsOf, numbersOf } from "@/advance/shared/rules/upgradeRows";
import type { UpgradeTemp } from "@/core/config/rows";
import { growthSum, roundTo } from "./growthSum";

const PRACTICE = {
  scale: 18581,
  restartAt: 98,
  early: { a: 0.005, q: 1.080741, b: 0.005 },
  late: { a: 134.932865, q: 1.001035, b: 0.005 },
};

/** The points from a practice grade to the next. */
export function getPracticeUpNeedGp(grade: number): number {
  const { scale, restartAt, early, late } = PRACTICE;
  const [growth, from] = grade > restartAt ? [late, grade - restartAt] : [early, grade];
  const total = (terms: number) => Math.floor(scale * growthSum(growth, terms));
  return total(from + 1) - total(from);
}

const CHILD_SKILL = { growth: { a: 0.020833, q: 1.015151, b: 0.020833 }, exponent: 0.809715, scale: 1000 };
const CHILD_SKILL_BY_QUALITY: Partial<Record<number, { base: number; slope: number }>> = {
  4: { base: 0.976629, slope: 0.001999 },
  5: { base: 0.985972, slope: 0.0012 },
  6: { base: 0.989479, slope: 0.0009 },
};

export function getChildSkillAttr(value: number, grade: number, quality: number): number {
  const line = CHILD_SKILL_BY_QUALITY[quality];
  if (!line || grade === 0) return 0;
  const { growth, exponent, scale } = CHILD_SKILL;
  return Math.round(value * (line.base + line.slope * (growthSum(growth, grade) * scale) ** exponent));
}

const SLOT_PARAMETER_SCALE = 100_000;

function slotGrowth(row: UpgradeTemp, topGrade: number): number {
  const [a = 0, q = 0, b = 0] = numbersOf(row.p5).map((value) => value / SLOT_PARAMETER_SCALE);
  return growthSum({ a, q, b }, topGrade);
}

/** Rounds to a multiple of 5 in the second digit, or in a given place if that is higher. */
function roundCost(cost: number, leastPlace = Number.NEGATIVE_INFINITY): number {
  return roundTo(5 * 10 ** Math.max(leastPlace, String(cost).length - 2), cost);
}

/** The first cost of a shikigami slot's next step. `topGrade` is the highest grade of the present step. */
export function getSkgPosUpStepCost1(step: number, row: UpgradeTemp, topGrade: number): number {
  if (!row.p8 || !row.p5) return 0;
  const fixed = numberGroupsOf(row.p6).find(([ofStep]) => ofStep === step)?.[1];
  return fixed ?? roundCost(50 * Math.round(144 * slotGrowth(row, topGrade)), 2);
}

export function getSkgPosUpStepCost2(step: number, row: UpgradeTemp, topGrade: number): number {
  if (!row.p8 || !row.p5) return 0;
  return numberGroupsOf(row.p7)[step]?.[1] ?? roundCost(250 * Math.round(100 * slotGrowth(row, topGrade)));
}

/** A new sword's curves bend after grades 20 and 40, where the growth sum has these values. */
const SWORD_BENDS = { first: { grade: 20, sum: 2.958223 }, second: { grade: 40, sum: 10.189444 } };
const SWORD_EXP_AT_BENDS = { first: 44350, second: 5467750 };
const SWORD_EXP_BY_QUALITY: Partial<Record<number, number>> = { 7: 1, 8: 2, 9: 4 };

/** The total exp at which a grade of a new sword begins. */
export function nSUpExp(row: UpgradeTemp, grade: number): number {
  const { first, second } = SWORD_BENDS;
  const [a = 0, b = 0, q = 0] = numbersOf(row.fp);
  const [low = 0, middle = 0, high = 0] = numbersOf(row.p6);
  const sum = growthSum({ a, q, b }, grade);
  let exp = low * sum;
  if (grade > second.grade) exp = high * (sum - second.sum) + SWORD_EXP_AT_BENDS.second;
  else if (grade > first.grade) exp = middle * (sum - first.sum) + SWORD_EXP_AT_BENDS.first;
  return roundTo(50, exp * (SWORD_EXP_BY_QUALITY[row.qua ?? 0] ?? 0));
}

export function nsUpAttrPower(row: UpgradeTemp | undefined, grade: number): number {
  if (!row) return 0;
  const { first, second } = SWORD_BENDS;
  const [a = 0, b = 0, q = 0, outer = 0, inner = 0, exponent = 0] = numbersOf(row.fp);
  const sum = growthSum({ a, q, b }, grade);
  const pastFirstBend = (value: number) => 5 * (value - first.sum) + first.sum;
  let bent = sum;
  if (grade > second.grade) bent = 25 * (sum - second.sum) + pastFirstBend(second.sum);
  else if (grade > first.grade) bent = pastFirstBend(sum);
  return roundTo(50, outer * (bent * inner) ** exponent * 1000);
}

/** What an attribute of the fire is worth at a grade, with the total exp gathered. */
export function attrAdd(value: number, row: UpgradeTemp | undefined, grade: number, exp: number): number {
  if (!row?.fp || grade === 0) return 0;
  const [, a = 0, b = 0, q = 0, outer = 0, inner = 0, exponent = 0] = numbersOf(row.fp);
  const perMilleAt = (at: number) => roundTo(100, outer * (growthSum({ a, q, b }, at) * inner) ** exponent * 1000);
  const [now, next] = [Math.min(row.maxgrade, grade), Math.min(row.maxgrade, grade + 1)];
  const [from, to] = [gradeCurves.needExp(row, now), gradeCurves.needExp(row, next)];
  const share = (Math.min(exp, to) - from) / to;
  return Math.round((value * (perMilleAt(now) + share * (perMilleAt(next) - perMilleAt(now)))) / 1000);
}
