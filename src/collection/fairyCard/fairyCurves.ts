import type { UpgradeTemp } from "@/core/config/rows";

const GROWTH = 1.075957;
const START = 0.005;
const RISE = 0.001;
const USUAL_BASE = 750;
const EXP_BASES: Partial<Record<number, number>> = { 4: 1125, 5: 1500, 6: 1875, 7: 3000 };
/** Above this, costs are rounded to fives. */
const SMALL_COST = 10;
const COARSE_STEP = 5;
const VALUE = { scale: 30_000, power: 0.9572, perMille: 1000 } as const;

/** How much a grade weighs. */
const weightOf = (grade: number): number => {
  const grown = GROWTH ** (grade - 1);
  return START * grown + (RISE * (grown - 1)) / (GROWTH - 1);
};

/** The same of all grades up to one. */
const totalWeight = (grade: number): number => {
  const series = (1 - GROWTH ** grade) / (1 - GROWTH);
  return START * series + (RISE / (1 - GROWTH)) * (grade - series);
};

/** The exp that a grade costs. */
export function calExpCost(grade: number, { qua = 0 }: Pick<UpgradeTemp, "qua">): number {
  const cost = (EXP_BASES[qua] ?? USUAL_BASE) * weightOf(grade);
  const step = cost > SMALL_COST ? COARSE_STEP : 1;
  return Math.round(cost / step) * step;
}

/** What a card's attributes are worth at a grade, in per mille. */
export function calPrecent(grade: number, { p5, p6 }: Pick<UpgradeTemp, "p5" | "p6">): number {
  const grown = Number(p5) * (VALUE.scale * totalWeight(grade)) ** VALUE.power;
  return Math.round(VALUE.perMille * (Number(p6) + grown)) || VALUE.perMille * grade;
}
