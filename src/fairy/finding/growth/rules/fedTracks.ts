/*
 * Works out the progress and the attributes of dragons and ten bodies, which grow by being fed
 * exp. Exp is a running total across grades, so progress within a grade comes from subtracting the
 * total at which that grade begins. The record functions return one entry per thing, skill or
 * talent, and an entry may be undefined.
 */
import { gradeCurves } from "@/advance/shared/rules/curves";
import { numbersOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { FairyTrack } from "../../protocol";
import type { FairyGrowthRecord } from "../protocol";
import { levelsAttrs } from "./levels";

/** What one item feeds to a dragon or a body. */
export const FED_EXP = 50;

/** The items that lead to the next grade. */
export const itemsToNext = (row: UpgradeTemp, grade: number, exp: number): number =>
  Math.max(1, Math.ceil((gradeCurves.needExp(row, grade + 1) - exp) / FED_EXP));

/** Exp within a grade, and what the grade takes. */
export function expWithin(row: UpgradeTemp, grade: number, exp: number): { value: number; span: number } {
  // If grade 3 begins at 400 and grade 4 at 700, a total of 550 gives 150 of 300.
  const from = gradeCurves.needExp(row, grade);
  return { value: Math.max(0, exp - from), span: gradeCurves.needExp(row, grade + 1) - from };
}

/**
 * Grade 0 means not yet begun and gives no attributes, whatever the exp.
 */
export const fedAttrs = (row: UpgradeTemp | undefined, grade: number, exp: number): MaybeAttrs =>
  row && grade > 0 ? gradeCurves.calcAttr(row, grade, exp) : undefined;

/**
 * The record's keys arrive as strings and are turned back into numbers for the row lookup. A grade
 * without an exp entry counts as 0 exp.
 */
const allFed = (track: number, { grades = {}, exps = {} }: FairyGrowthRecord): MaybeAttrs[] =>
  Object.entries(grades).map(([sonType, grade]) =>
    fedAttrs(rowOf(track, Number(sonType)), grade, exps[Number(sonType)] ?? 0),
  );

export const dragonAttrs = (record: FairyGrowthRecord): MaybeAttrs[] => [
  ...allFed(FairyTrack.Dragons, record),
  ...levelsAttrs(FairyTrack.DragonSkills, record.skills),
];

export const bodyAttrs = (record: FairyGrowthRecord): MaybeAttrs[] => [
  ...allFed(FairyTrack.TenBodies, record),
  ...levelsAttrs(FairyTrack.BodyTalents, record.skills),
];

/** The talents of a ten body. */
export const talentsOf = (body: UpgradeTemp): UpgradeTemp[] =>
  numbersOf(body.p5).flatMap((talent) => rowOf(FairyTrack.BodyTalents, talent) ?? []);
