/** Devouring as both sides reckon it. */
import { numbersOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { type MaybeAttrs, scaleAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { rebirthRow } from "@/core/player/rebirth";
import { sumOf } from "@/core/utils/lists";
import { stageOf } from "../turnup/rules/rebirth";
import { DevourTrack } from "./protocol";

/** By food, how many were eaten. */
export type Eaten = Readonly<Record<number, number>>;

export const kindRow = (kind: number): UpgradeTemp | undefined => rowOf(DevourTrack.Kind, kind);
export const foodRow = (food: number): UpgradeTemp | undefined => rowOf(DevourTrack.Food, food);
export const foodsOf = (kind: number): UpgradeTemp[] =>
  rowsOf(DevourTrack.Food).filter(({ p4 }) => Number(p4) === kind);

/** How many of a food can be eaten in all at a stage of rebirth: more with each stage after the one that unlocks it. */
export function maxCount(food: UpgradeTemp | undefined, stage: number): number {
  const unlocking = rebirthRow(Number(food?.p3 ?? 0));
  if (!food?.fp || !unlocking) return 0;
  const [base = 0, growth = 0] = numbersOf(food.fp);
  const stages = stage - stageOf(unlocking);
  return stages < 0 ? 0 : base + (growth * stages * (stages + 1)) / 2;
}

export const yearsOf = (kind: number, eaten: Eaten): number =>
  sumOf(foodsOf(kind), ({ sonType, p1 = 1 }) => Number(p1) * (eaten[sonType] ?? 0));

/** The step that a kind has reached by its years. */
export function stepOf(kind: number, eaten: Eaten): number {
  const years = yearsOf(kind, eaten);
  return numbersOf(kindRow(kind)?.p6).filter((needed) => years >= needed).length;
}

export const foodAttrs = ({ attrid = 0 }: UpgradeTemp, count: number): MaybeAttrs =>
  AttributeUtil.getAttrTempByAttrId(attrid + 1, count);

/** How many different foods of a kind were eaten. */
export const varietyOf = (kind: number, eaten: Eaten): number =>
  foodsOf(kind).filter(({ sonType }) => (eaten[sonType] ?? 0) > 0).length;

/** What a kind gives at a step. Some give it once for each different food that was eaten. */
export function stepAttrs(kind: UpgradeTemp | undefined, step: number, variety = 0): MaybeAttrs {
  if (!kind || step === 0) return undefined;
  const growing = kind.attrext ? TemplateManager.getAttriTempsById(kind.attrext + step) : undefined;
  return growing ? scaleAttrs(growing, variety) : AttributeUtil.getAttrByTemp(kind, step);
}
