import { starRates } from "@/advance/shared/rules/curves";
import { numbersOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import { Element, elementOf } from "@/battle/formulas/elements";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { LEGEND_MARK } from "@/core/config/cardTypes";
import type { UpgradeTemp } from "@/core/config/rows";
import { calSkgmArtifactRate, turnSkgmArtifactGrade } from "./formulas";
import { SkgmType } from "./protocol";

const LEVELS_PER_STEP = 20;

/** The dark and the light companion come onto the map only while they are summoned. */
export const isSummonType = (slot: number): boolean => slot === Element.Shadow || slot === Element.Light;

export const cardRow = (card: number): UpgradeTemp | undefined => rowOf(SkgmType.Card, card);

/** The slot of a card, a royal skill, an artifact piece or a treasure. */
export const slotOf = (row: UpgradeTemp): number => Number(row.p1);

export const talentsOf = (card: UpgradeTemp): UpgradeTemp[] =>
  numbersOf(card.p8).flatMap((talent) => rowOf(SkgmType.Talent, talent) ?? []);

export const isLegend = (card: UpgradeTemp): boolean => Number(card.p4) === LEGEND_MARK;

/** The row that gives a card its name, quality and skill: for a legend card, that of its life grade. */
export function presentRow(card: UpgradeTemp, lifeGrade: number): UpgradeTemp {
  return (isLegend(card) && rowOf(SkgmType.LifeGrade, card.sonType, lifeGrade || 1)) || card;
}

export function starRate(card: UpgradeTemp, star: number, lifeGrade: number): number {
  if (!isLegend(card)) return starRates.getSkgmRateByStar(star);
  return starRates.getSkgmRateByStar2(star, (card.qua ?? 0) + (lifeGrade || 1) - 1);
}

/** The level of the element skill that an artifact piece has at a grade. */
export function elementLevelOf(piece: UpgradeTemp, grade: number): number {
  const stem = elementOf(slotOf(piece))?.stem;
  if (!stem || !piece.attrid2) return 0;
  const attrs = AttributeUtil.getAttrTempByAttrId(piece.attrid2 + 1, calSkgmArtifactRate(grade));
  return turnSkgmArtifactGrade(slotOf(piece), attrs?.[`${stem}dam`] ?? 0);
}

/** The highest level of a slot at a step; 0 below the first. */
export const levelCapOf = (step: number): number => Math.max(0, step + 1) * LEVELS_PER_STEP;
