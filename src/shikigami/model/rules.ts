import { numbersOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import { Element } from "@/battle/formulas/elements";
import { LEGEND_MARK } from "@/core/config/cardTypes";
import type { UpgradeTemp } from "@/core/config/rows";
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

/** The highest level of a slot at a step; 0 below the first. */
export const levelCapOf = (step: number): number => Math.max(0, step + 1) * LEVELS_PER_STEP;
